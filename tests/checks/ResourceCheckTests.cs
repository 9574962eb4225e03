using Mossbell.Builder;

namespace Mossbell.Tests;

public class ResourceCheckTests : Stage
{
    [Fact]
    public void Sprites_and_files_that_nothing_makes_are_told()
    {
        SmallContent.Open(
            ("UI/Atlas/UI_CardParts_Atlas_01.sheet", SmallContent.Sheet("Part01")),
            ("UI/Atlas/UI_CardParts_Atlas_02.sheet", SmallContent.Sheet("Part02")),
            ("Cards/Hill.sheet", SmallContent.Sheet("Hill")));

        var mistakes = Checking.Mistakes<ResourceCheck>(("CardCollection/CardCollectionResourceData", """
            mCARD_RESOURCE_ID | mResourcePath=Cards/Hill | mAtlasName_01=Part01 | mAtlasName_02=Part02 | mAtlasName_03
            1                 |                          |                      | Part09               | Part01
            2                 | Cards/Dale               |                      |                      |
            """));

        Assert.Equal([
            "CardCollectionResourceData 3: mResourcePath: there is no Cards/Dale.",
            "CardCollectionResourceData 2: mAtlasName_02: there is no sprite Part09 in UI_CardParts_Atlas_.",
            "CardCollectionResourceData 3: mAtlasName_03 is missing.",
        ], mistakes[..3]);
    }
}
