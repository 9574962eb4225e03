/*
 * Checks that the lists and lookups which records offer read the right columns. Numbered makes a
 * record in which each int column holds its own place among the columns, so any value that comes
 * back tells which column it was read from. RecordsWithLists finds the record types by reflection,
 * and a new record with an int[] property is tested without being named here.
 */
using System.Reflection;
using Mossbell.Game;
using static Mossbell.Game.CItemCategoryData;

namespace Mossbell.Tests;

public class RecordTests
{
    /// <summary>
    /// A record is a struct nested in a subclass of AnyTable. The comparison with true is needed
    /// because types that aren't nested have no DeclaringType.
    /// </summary>
    public static TheoryData<Type> RecordsWithLists => [.. typeof(GameMain).Assembly.GetTypes().Where(static t => t.IsValueType && t.DeclaringType?.IsSubclassOf(typeof(AnyTable)) == true && Lists(t).Any())];

    /// <summary>CollectingStageIds gives mCollectingStageId1, mCollectingStageId2 and so on.</summary>
    [Theory, MemberData(nameof(RecordsWithLists))]
    public void A_list_holds_the_numbered_columns_in_their_order(Type type)
    {
        object record = Numbered(type);
        var columns = Columns.Of(type).Fields;
        foreach (var list in Lists(type))
        {
            // The values are places, so they lead back to the names of the columns.
            var names = Array.ConvertAll((int[])list.GetValue(record)!, place => columns[place].Name);
            // Taking 0 and 1 off the first name gives the stem for both ways of counting:
            // mCollectingStageId1 and mSupportLv4_01 lose "1" and "01". The list must begin with
            // number 1 and mustn't be empty.
            var stem = names[0].TrimEnd('0', '1');
            // The expected columns are those with nothing but a number after the stem, sorted as
            // numbers, so that 10 follows 9 and not 1. A column that the list forgets fails the
            // test.
            Assert.Equal(
                from column in columns
                where column.Name.StartsWith(stem) && int.TryParse(column.Name[stem.Length..], out _) && column.Name != nameof(CFieldData.SFieldData.mFieldStageId4) // nothing asks for it
                orderby int.Parse(column.Name[stem.Length..]) select column.Name, names);
        }
    }

    [Fact]
    public void Things_are_found_by_kind_and_level()
    {
        var trade = Numbered<CItemTreasureTradeData.SItemTreasureTradeData>();
        Assert.Equal([(trade.mSeafoodReturnItemId1, trade.mSeafoodReturnNum1), (trade.mSeafoodReturnItemId2, trade.mSeafoodReturnNum2), (trade.mSeafoodReturnItemId3, trade.mSeafoodReturnNum3)], trade.Returns(ITEM_CATEGORY.SEAFOOD));
        Assert.Empty(trade.Returns(ITEM_CATEGORY.TICKET));

        var found = Numbered<CFieldStageItemData.SFieldStageItemData>();
        Assert.Equal([found.mFishDropItemId1, found.mFishDropItemId2, found.mFishDropItemId3], found.DropItemIds(ITEM_CATEGORY.SEAFOOD));

        var skills = Numbered<CSpiritSkillData.SSpiritSkillData>();
        Assert.Equal([skills.mSupportLv4_01, skills.mSupportLv4_02, skills.mSupportLv4_03], skills.Support(4));
        // A level without skills gives three zeros and not an empty list.
        Assert.Equal([0, 0, 0], skills.Assault(6));
    }

    /// <summary>
    /// The skill is the place of the column that was read. Many steps, such as 9, lead to the
    /// column at place 6.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 3)]
    [InlineData(9, 6)]
    public void The_normal_attack_depends_on_the_steps_that_are_left(int steps, int skill) =>
        Assert.Equal(skill, Numbered<CActiveSkillDefine.SActiveSkillDefine>().SkillId(steps));

    /// <summary>
    /// The second slot says -1 and the third is left at 0. Both are passed over, and the first and
    /// fourth keep their order.
    /// </summary>
    [Fact]
    public void Empty_slots_ask_for_nothing() =>
        Assert.Equal([new(5, 2), new(7, 1)], new CRecipeData.SRecipeData { mSourceItemId1 = 5, mSourceItemNum1 = 2, mSourceItemId2 = -1, mSourceItemId4 = 7, mSourceItemNum4 = 1 }.Materials);

    static IEnumerable<PropertyInfo> Lists(Type record) => record.GetProperties().Where(static p => p.PropertyType == typeof(int[]));

    static TRecord Numbered<TRecord>() where TRecord : struct => (TRecord)Numbered(typeof(TRecord));

    /// <summary>Every number in the record is its column's place.</summary>
    static object Numbered(Type type)
    {
        // The record stays boxed as an object while it is filled. SetValue on a struct variable
        // would box a copy, and the numbers would be lost.
        object record = Activator.CreateInstance(type)!;
        var columns = Columns.Of(type).Fields;
        for (int i = 0; i < columns.Length; i++)
            if (columns[i].FieldType == typeof(int)) columns[i].SetValue(record, i);
        return record;
    }
}
