/*
 * Reads byte tables through two small table classes, one flat and one in groups, and checks
 * lookups, repeated setup, cut or damaged input and allocations. The rows live in static state of
 * the table classes, so the constructor clears both before each test. File turns hex text into the
 * resource that Setup reads, and TakeErrors hands over what was reported meanwhile.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class TableTests : Stage
{
    public abstract class CNutData : Table<CNutData.SNutData>
    {
        /// <summary>
        /// Null before the first Setup and again after Clear.
        /// </summary>
        public static TableRows<int, SNutData>? mNutDataStructDic => Rows;

        public struct SNutData
        {
            public int mNUT_ID, mSize;
            public string? mName;
        }
    }

    public abstract class CNutText : GroupTable<CNutText.CNUT_ID, CNutText.SNutText>
    {
        public static TableRows<int, CNUT_ID>? mNutTextStructDic => Rows;

        public sealed class CNUT_ID : TableGroup<SNutText>
        {
            public int mNUT_ID => Key;
        }

        public struct SNutText
        {
            /// <summary>
            /// mNUT_ID repeats the key of the group, and mLine is the key inside it.
            /// </summary>
            public int mNUT_ID, mLine;
            public string? mText;
        }
    }

    /// <summary>
    /// Three gives key 3 with size 10101 and name "ab"; One gives key 1 with size -2 and no name.
    /// Joined, they make a table of two rows.
    /// </summary>
    const string
        Three = "04 00 03 00 00 00 04 00 75 27 00 00 02 00 61 62",
        One = "04 00 01 00 00 00 04 00 FE FF FF FF 01 00 00";

    /// <summary>
    /// xUnit makes a new instance for each test. Without clearing, rows of an earlier test would
    /// remain and Setup would refuse the new ones.
    /// </summary>
    public TableTests()
    {
        CNutData.Clear();
        CNutText.Clear();
    }

    /// <summary>
    /// Spaces only help reading and must go, since FromHexString accepts nothing but hex digits.
    /// The name "Nuts" turns up in the messages.
    /// </summary>
    static TextResource File(string bytes) => new("Nuts", Convert.FromHexString(bytes.Replace(" ", "")));

    [Fact]
    public void Rows_are_found_by_key_and_counted_in_the_order_of_the_file()
    {
        Assert.True(CNutData.Setup(File(Three + One)));

        // Key 3 stands first in the input, so the keys are not sorted.
        Assert.Equal([3, 1], CNutData.mNutDataStructDic!.Keys);
        Assert.Equal([10101, -2], CNutData.mNutDataStructDic.Values.Select(static n => n.mSize));
        Assert.Equal((2, true), (CNutData.Length, CNutData.IsSetupEnd()));
        Assert.Equal(("ab", null), (CNutData.GetData(3).mName, CNutData.GetData(1).mName));

        // An unknown key gives an empty row and one reported error, not an exception.
        Assert.Equal(0, CNutData.GetData(99999).mNUT_ID);
        Assert.Equal(["Error: ID[99999] not exist!"], TakeErrors());
    }

    [Fact]
    public void A_table_is_read_once_until_it_is_cleared()
    {
        // A refused null leaves the table unread, so the next Setup still works.
        Assert.False(CNutData.Setup(null));
        Assert.True(CNutData.Setup(File(Three + One)));
        Assert.False(CNutData.Setup(File(One)));
        Assert.Equal(2, CNutData.mNutDataStructDic!.Count);

        CNutData.Clear();
        // Clear drops the rows, but Length keeps the old count until the next Setup.
        Assert.Equal((null, false, 2), (CNutData.mNutDataStructDic, CNutData.IsSetupEnd(), CNutData.Length));
        Assert.True(CNutData.Setup(File(One)));
        Assert.Equal(1, CNutData.Length);
    }

    [Theory]
    [InlineData("", 0, false)]
    [InlineData("04", 0, true)]
    [InlineData("08 00 03 00 00 00 FF FF FF FF 04 00 00 00 00 00 00 00", 1, false)] // a longer number than needed, a text without letters
    [InlineData(One + "04 00 03 00 00 00", 1, true)]
    [InlineData(One + "04 00 03 00 00 00 04 00 00 00 00 00 05 00 61", 2, true)] // a text cut short is better than none
    public void What_ends_early_keeps_its_whole_rows(string bytes, int rows, bool isCut)
    {
        Assert.True(CNutData.Setup(File(bytes)));
        Assert.Equal(rows, CNutData.Length);
        // An input that stops between rows, even an empty one, is complete and reports nothing.
        Assert.Equal(isCut ? ["Nuts ends inside a row."] : [], TakeErrors());
    }

    [Theory]
    [InlineData(One)] // the same key again
    [InlineData("02 00 03 00")]
    [InlineData("FF FF")]
    [InlineData("04 00 03 00 00 00 04 00 01")]
    public void A_damaged_table_keeps_the_rows_before_the_damage(string damage)
    {
        Assert.Throws<InvalidDataException>(() => CNutData.Setup(File(One + damage)));
        // Setup has thrown, so it does not count as ended, yet the first row can be found and a
        // further Setup is refused.
        Assert.Equal((-2, false), (CNutData.GetData(1).mSize, CNutData.IsSetupEnd()));
        Assert.False(CNutData.Setup(File(Three)));
        TakeErrors();
    }

    [Fact]
    public void Groups_hold_rows_of_their_own()
    {
        const string Empty = "04 00 05 00 00 00 00 00", BelowZero = "04 00 06 00 00 00 FF FF";
        CNutText.Setup(File("04 00 64 00 00 00 02 00 04 00 00 00 00 00 03 00 61 62 63 04 00 01 00 00 00 01 00 00" + Empty + BelowZero));

        var group = CNutText.GetData(100)!;
        Assert.Equal((100, 2, "abc", null), (group.mNUT_ID, group.Length, group.GetData(0).mText, group.GetData(1).mText));
        Assert.All(group.m_data.Values, static row => Assert.Equal(100, row.mNUT_ID));
        // A row count of zero and one below zero both give a group that exists but is empty.
        Assert.Equal((0, 0), (CNutText.GetData(5)!.Length, CNutText.GetData(6)!.Length));
        // An unknown group is null, where a flat table gives an empty row.
        Assert.Null(CNutText.GetData(7));
        Assert.Equal(["Error: ID[7] not exist!"], TakeErrors());
    }

    [Fact]
    public void A_lookup_allocates_nothing()
    {
        CNutData.Setup(File(Three));
        // One round beforehand keeps one-time costs, such as compiling the method, out of the
        // measurement.
        Look();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Look();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // Covers an int key, an enum key, which must not be boxed, and a key that is missing.
        static void Look() => _ = CNutData.GetData(3).mSize + CNutData.GetData((DayOfWeek)3).mSize + (CNutData.mNutDataStructDic!.TryGetValue(4, out _) ? 1 : 0);
    }
}
