/*
 * Checks that a key in one table leads to a row in another. The mistakes give the row with the
 * header as 1, the column and the table that lacks the key.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

public class KeyCheckTests
{
    /// <summary>
    /// An empty mNameId is a mistake, but an empty mDropItemId1 isn't. ItemData isn't given at all,
    /// and a key into it is told just like one to a missing row.
    /// </summary>
    [Fact]
    public void Keys_that_are_not_there_are_told()
    {
        var mistakes = Checking.Mistakes<KeyCheck>(
            ("PictureBook/PictureBookData", """
                mPICTURE_BOOK | mNameId
                ITEM          | 1
                MONSTER       | 7
                RECIPE        |
                """),
            ("Text/PictureBookNameText", """
                mPICTURE_BOOK_NAME | mName_jp | mName_en
                1                  | アイテム     | Items
                """),
            ("Field/FieldTreeItemData", """
                mTREE_ITEM_ID | mDropItemId1 | mDropItemId2
                1             |              | 3
                """));

        Assert.Equal([
            "PictureBookData 3: mNameId: PictureBookNameText has no row 7.",
            "PictureBookData 4: mNameId is missing.",
            "FieldTreeItemData 2: mDropItemId2: ItemData has no row 3.",
        ], mistakes);
    }
}
