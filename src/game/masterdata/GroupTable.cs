using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// A table whose keys stand for groups of rows: a record's first column is its group's key, the second its own.
/// <code>
/// public abstract class CMenuText : GroupTable&lt;CMenuText.CMENU_ID, CMenuText.SMenuText&gt;
/// {
///     public static TableRows&lt;int, CMENU_ID&gt;? mMenuTextStructDic => Rows;
///     public sealed class CMENU_ID : TableGroup&lt;SMenuText&gt; { public int mMENU_ID => Key; }
///     public struct SMenuText { public int mMENU_ID; public int mLine; public string mText; }
/// }
/// </code>
/// </summary>
public abstract class GroupTable<TGroup, TRecord> : AnyTable where TGroup : TableGroup<TRecord>, new() where TRecord : struct
{
    static bool mIsSetupEnd;

    protected static TableRows<int, TGroup>? Rows { get; private set; }
    public static int Length { get; private set; }
    public static bool IsSetupEnd() => mIsSetupEnd;

    /// <summary>The group itself, or null after a note in the log.</summary>
    public static TGroup? GetData(int id)
    {
        if (Rows is not null && Rows.TryGetValue(id, out var group)) return group;
        Log.Error($"Error: ID[{id}] not exist!");
        return null;
    }

    /// <summary>False when there is nothing to read, or when the table is filled already.</summary>
    /// <exception cref="InvalidDataException">When the data is damaged; the groups before the damage stay.</exception>
    public static bool Setup(TextResource? resource)
    {
        if (resource is null || Rows is not null) return false;
        Rows = new();
        var reader = new RecordReader(resource);
        var columns = Columns.Of(typeof(TRecord));
        while (reader.TryReadGroup(columns, out int key, out var records))
        {
            var group = new TGroup { Key = key };
            foreach (var record in records) group.SetData((int)columns.SubKey(record), (TRecord)record);
            Rows.Add(key, group);
        }
        Length = Rows.Count;
        return mIsSetupEnd = true;
    }

    public static void Clear()
    {
        mIsSetupEnd = false;
        Rows = null;
    }
}

public abstract class TableGroup<TRecord> where TRecord : struct
{
    public int Key { get; init; }
    public TableRows<int, TRecord> m_data { get; } = new();
    public int Length => m_data.Count;

    public void SetData(int key, TRecord record) => m_data.Add(key, record);

    public TRecord GetData(int key)
    {
        if (m_data.TryGetValue(key, out var record)) return record;
        Log.Error($"Error: ID[{Key}, {key}] not exist!");
        return default;
    }
}
