using System.Reflection;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A table that the game reads when it starts, found by its <see cref="FolderAttribute"/>.</summary>
sealed class TableClass
{
    public static TableClass[] Texts { get; } = Find(static f => f.Name == "Text");
    public static TableClass[] WithoutTexts { get; } = Find(static f => f.Name != "Text");

    public FolderAttribute Folder { get; }
    public string Path { get; }
    public Func<TextResource?, bool> Setup { get; }
    public Action Clear { get; }

    TableClass(Type type, FolderAttribute folder)
    {
        Folder = folder;
        Path = $"Binary/{folder.Name}/{type.Name[1..]}";
        Setup = Operation<Func<TextResource?, bool>>(type, nameof(Setup));
        Clear = Operation<Action>(type, nameof(Clear));
    }

    static TableClass[] Find(Func<FolderAttribute, bool> isWanted) =>
    [
        .. from type in typeof(AnyTable).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(AnyTable))
           let folder = type.GetCustomAttribute<FolderAttribute>()
           where folder is not null && isWanted(folder)
           select new TableClass(type, folder),
    ];

    static T Operation<T>(Type type, string name) where T : Delegate =>
        type.GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.CreateDelegate<T>();
}
