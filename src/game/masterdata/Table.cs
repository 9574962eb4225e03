using System.Runtime.CompilerServices;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// A table of the game's content. Its record is the schema, for the game that reads the table and for the content
/// builder that writes it: the fields, in their order, are the columns, and the first one is the key.
/// <code>
/// [Folder("World")]
/// public abstract class CEggData : Table&lt;CEggData.SEggData&gt;
/// {
///     public static TableRows&lt;int, SEggData&gt;? mEggDataStructDic => Rows;
///
///     public struct SEggData
///     {
///         public int mEGG_ID;
///         [KeyOf&lt;CWorldLandData&gt;] public int mLandId;
///         public string mName;
///         public string? mPicturePath;
///     }
/// }
/// </code>
/// With the folder, the game reads the table when it starts, see <see cref="FolderAttribute"/>. A text with a question
/// mark may be absent. Other tables' keys are marked with <see cref="KeyOfAttribute{T}"/>, and the builder proves them.
/// </summary>
public abstract class Table<TRecord> : Table<int, TRecord> where TRecord : struct
{
    public static new TRecord GetData(int id) => Table<int, TRecord>.GetData(id);

    /// <summary>The row of an enum's member.</summary>
    public static TRecord GetData<TEnum>(TEnum id) where TEnum : unmanaged, Enum => GetData(Unsafe.BitCast<TEnum, int>(id));
}

/// <summary>A table whose keys may be texts.</summary>
public abstract class Table<TKey, TRecord> : AnyTable where TKey : notnull where TRecord : struct
{
    static bool mIsSetupEnd;
    static TableFile<TKey>? file;
    static TableRows<TKey, TRecord>? rows;

    /// <summary>Null until the table is read. Each table shows it under its own name.</summary>
    protected static TableRows<TKey, TRecord>? Rows => file is null ? null : rows ??= new((TRecord[])file.Records, file.Places);

    /// <summary>The number of rows when the table was last read whole.</summary>
    public static int Length { get; private set; }
    public static bool IsSetupEnd() => mIsSetupEnd;

    public static bool Has(TKey id) => Rows?.ContainsKey(id) ?? false;

    /// <summary>A copy of the row. A missing one is logged and comes back empty.</summary>
    public static TRecord GetData(TKey id)
    {
        if (Rows is { } known && known.TryGetValue(id, out var row)) return row;
        Log.Error($"Error: ID[{id}] not exist!");
        return default;
    }

    /// <summary>False when there is nothing to read, or when the table is filled already.</summary>
    /// <exception cref="InvalidDataException">When the data is damaged; the rows before the damage stay.</exception>
    public static bool Setup(TextResource? resource)
    {
        if (resource is null || file is not null) return false;
        file = TableFile<TKey>.Read(resource, Columns.Of(typeof(TRecord)));
        if (file.Damage is not null) throw file.Damage;
        Length = file.Places.Count;
        return mIsSetupEnd = true;
    }

    public static void Clear()
    {
        mIsSetupEnd = false;
        file = null;
        rows = null;
    }
}
