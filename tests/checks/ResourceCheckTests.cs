/*
 * Runs the checks of resources and of the town's ground over small made-up content and compares
 * the messages that come back. Each test opens its files with SmallContent.Open before it hands
 * its tables to Checking.Mistakes, because the checks hold the rows against that content. The
 * number after a table's name in a message counts the header as 1, so the first row is 2.
 */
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

        // A value after = in the header fills the empty cells of its column: the first row gets
        // Cards/Hill and Part01 that way. mAtlasName_03 has no such value, so its empty cell in
        // the second row is told as missing.
        var mistakes = Checking.Mistakes<ResourceCheck>(("CardCollection/CardCollectionResourceData", """
            mCARD_RESOURCE_ID | mResourcePath=Cards/Hill | mAtlasName_01=Part01 | mAtlasName_02=Part02 | mAtlasName_03
            1                 |                          |                      | Part09               | Part01
            2                 | Cards/Dale               |                      |                      |
            """));

        // The messages come column by column, not row by row, hence 3, 2, 3. Only the first three
        // are compared, so later ones don't matter.
        Assert.Equal([
            "CardCollectionResourceData 3: mResourcePath: there is no Cards/Dale.",
            "CardCollectionResourceData 2: mAtlasName_02: there is no sprite Part09 in UI_CardParts_Atlas_.",
            "CardCollectionResourceData 3: mAtlasName_03 is missing.",
        ], mistakes[..3]);
    }

    [Fact]
    public void The_towns_ground_has_the_nodes_that_rows_name_and_room_for_its_people()
    {
        // The blank first line starts each group on a new line, so all eight can follow the last
        // place of CharacterAnchors008 directly. Inserted text isn't indented again: the two
        // spaces they bring make them children of Ground.
        var groups = string.Concat(Enumerable.Range(0, 8).Select(static i => $"""

              CharacterAnchors00{i}
                000 pos=3,0,3
                001 pos=3,0,3
                002 pos=3,0,3
            """));
        // The floor is a square from 0 to 10. The places at 3,0,3 lie on it, 20,0,3 lies outside
        // and is told as out of reach.
        SmallContent.Open(("Prefabs/MyTown/Ground.template", $"""
            Ground
              Walks | navigationArea
              > polygon 0,0 10,0 10,10 0,10
              Home pos=0,1,5
              Green pos=0,1,9 rot=350,0,0
              East pos=-3,1,5
              West pos=3,1,4
              BuildingAnchor011
              BuildingAnchor012
              SimbolAnchor
              Signboard
                obj_mytown_000001_008
              CharacterAnchors008
                000 pos=3,0,3
                002 pos=0.1,0,3{groups}
              CharacterAnchors009
                000 pos=20,0,3
            """), ("Prefabs/MyTown/pre_construction.template", "pre_construction\n  effect"));

        // HOME and HOUSE_C both use the node Home, so two stops share one place. Home is turned by
        // 0 and Green by 350: counted as plain numbers that is a turn of 350 degrees, not 10.
        Assert.Equal([
            "pre_construction 1: The site has no obj_mytown_000036_005.",
            "TownResourceData 7: The town's ground has no Nowhere.",
            "TownBuildingAnchorResourceData 2: The town's ground has no Sign.",
            "CharacterLocate 2: The town's ground has no CharacterAnchors020.",
            "Ground 1: The town's ground has no Signboard/obj_mytown_000001_010.",
            "Ground 1: The camera can't reach FURNITURE: CARPENTER, FURNITURE and PARK bound its way.",
            "Ground 1: HOME, HOUSE_C and PARK need places of their own: the camera glides from one to the next.",
            "Ground 1: Between HOME, HOUSE_C and PARK the camera would turn all the way round.",
            "Ground 1: CharacterAnchors008 needs three places: the last is never walked to.",
            "Ground 1: The town's ground has no CharacterAnchors008/001.",
            "Ground 1: Nobody can walk to CharacterAnchors009/000.",
        ], Checking.Mistakes<GroundCheck>(
            ("Town/TownResourceData", """
                mTOWN_RESOURCE_ID | mCameraAnchorName
                1                 | Home
                2                 | Green
                3                 | East
                4                 | West
                5                 | Home
                6                 | Nowhere
                """),
            ("Town/TownData", """
                mTOWN_AREA | mTownResourceId
                HOME       | 1
                PARK       | 2
                CARPENTER  | 3
                FURNITURE  | 4
                HOUSE_C    | 5
                """),
            ("Town/TownBuildingAnchorResourceData", """
                mBUILDING_ANCHOR_RESOURCE_ID | mBuildingAnchorName | mSignboardAnchorName
                1                            | BuildingAnchor011   | Sign
                """),
            ("Character/CharacterLocate", """
                mLOCATEID | mLocateNo | mSetCharacterAnchor
                1         | 1         | CharacterAnchors020
                """)));
    }
}
