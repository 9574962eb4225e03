using Mossbell.Builder;

namespace Mossbell.Tests;

public class KeyCheckTests
{
    [Fact]
    public void AKeyThatIsNotThereIsTold()
    {
        var mistakes = Checking.Mistakes<KeyCheck>(
            ("Text/ItemNameText", """
                mITEM_NAME_ID | mItemName_jp | mItemName_en
                1             | 木の実        | Nut
                """),
            ("Item/ItemData", """
                mITEM_ID | mItemNameId
                1        | 1
                2        |
                3        | 7
                """));

        Assert.Equal(["ItemData 4: mItemNameId: ItemNameText has no row 7."], mistakes);
    }
}
