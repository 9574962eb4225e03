using System.Reflection;

namespace Mossbell.Game;

/// <summary>
/// The folder under Binary/ in which a table's file lies: content/Binary/World/EggData.table is read by CEggData. The
/// game reads every table that has one when it starts. Those without are read by who needs them, from files in a
/// folder of the table's name, as content/Binary/EventMessageText/OpenFarm.table.
/// The tables in the folder "Text" have a file for each language.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FolderAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>For texts that every language reads from the same file.</summary>
    public bool SameInAllLanguages { get; init; }

    public bool HasLanguages => Name == "Text" && !SameInAllLanguages;
}

/// <summary>The column holds a key of that table; below 0 it holds none.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeyOfAttribute<TTable> : KeyOfAttribute
{
    public override Type Table => typeof(TTable);
}

public abstract class KeyOfAttribute : Attribute
{
    public abstract Type Table { get; }
}

/// <summary>The column, a key of another table, can't be left out.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NeededAttribute : Attribute;

/// <summary>The column holds the path of a resource. Only where the record allows an absent text it may be left out.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ResourceAttribute : Attribute;

/// <summary>The column names a sprite in an atlas whose name begins so. Only where the record allows an absent text it may be left out.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SpriteInAttribute(string atlas) : Attribute
{
    public string Atlas { get; } = atlas;
}

/// <summary>Code counts through the table's keys: they run from 0 without a gap.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CountedAttribute : Attribute;

/// <summary>The columns of a record, for the reader and the writer alike.</summary>
public sealed class Columns
{
    static readonly Dictionary<Type, Columns> known = [];

    public Type Record { get; }
    public FieldInfo[] Fields { get; }

    Columns(Type record)
    {
        Record = record;
        Fields = record.GetFields(BindingFlags.Instance | BindingFlags.Public);
        Array.Sort(Fields, static (a, b) => a.MetadataToken.CompareTo(b.MetadataToken));
    }

    public static Columns Of(Type record)
    {
        lock (known) return known.TryGetValue(record, out var columns) ? columns : known[record] = new Columns(record);
    }

    public object Key(object record) => Fields[0].GetValue(record)!;
    public object SubKey(object record) => Fields[1].GetValue(record)!;
}
