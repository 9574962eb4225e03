/*
 * Scans the assembly for subclasses of AnyTable that carry a FolderAttribute, and splits them by
 * folder into texts and the rest. Each gets the path of its file and two delegates bound to its
 * public static Setup and Clear, so a caller can run these without knowing the table's row type.
 */
using System.Reflection;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A table that the game reads when it starts, found by its <see cref="FolderAttribute"/>.</summary>
public sealed class TableClass
{
    public static TableClass[] Texts { get; } = Find(static f => f.Name == "Text");
    public static TableClass[] WithoutTexts { get; } = Find(static f => f.Name != "Text");

    public Type Table { get; }
    public FolderAttribute Folder { get; }
    /// <summary>
    /// Drops the first letter of the class name: CTownData in the folder Town gives
    /// Binary/Town/TownData.
    /// </summary>
    public string Path => $"Binary/{Folder.Name}/{Table.Name[1..]}";
    public Func<TextResource?, bool> Setup { get; }
    public Action Clear { get; }

    TableClass(Type table, FolderAttribute folder)
    {
        (Table, Folder) = (table, folder);
        Setup = Operation<Func<TextResource?, bool>>(table, nameof(Setup));
        Clear = Operation<Action>(table, nameof(Clear));
    }

    /// <summary>What every table can do, by its name.</summary>
    public static T Operation<T>(Type table, string name) where T : Delegate =>
        table.GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.CreateDelegate<T>();

    static TableClass[] Find(Func<FolderAttribute, bool> isWanted) =>
    [
        .. from table in typeof(AnyTable).Assembly.GetTypes()
           where table.IsSubclassOf(typeof(AnyTable))
           let folder = table.GetCustomAttribute<FolderAttribute>()
           where folder is not null && isWanted(folder)
           select new TableClass(table, folder),
    ];
}
