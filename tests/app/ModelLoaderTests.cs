/*
 * Checks how ids are turned into models, actions and boards, on small tables and content filled in
 * by the constructor. A character id leads to its model resource, that row gives the path and the
 * first action row, and the action's number is added to reach a row of CharacterActionTimeData.
 * The other tests load a model or a board until the loader is done and read the result, or put ids
 * together from their parts.
 */
using Mossbell.Game;
using static Mossbell.Game.ResourceLoader;

namespace Mossbell.Tests;

public class ModelLoaderTests : SceneStage
{
    /// <summary>
    /// Hero has two action rows from 10 on, Baker two from 20 on, and Stone none, which its index
    /// of -1 says.
    /// </summary>
    const int Hero = 1, Baker = 5, Stone = 6;

    public ModelLoaderTests()
    {
        // The board names no mEnemyId, so the test can see what a missing value becomes.
        Open(("Models/Baker.template", "Baker scale=2"), ("Board.bytes", """{ "mStartHexId": 3, "mListHexData": [ { "mHexParam": { "mHexX": 2 }, "mTreeId": 7 } ] }"""));
        GameTables.Fill("Character/CharacterDefine", "mCHARACTER_ENUM | mCharacterId\nHERO | 1");
        GameTables.Fill("Character/CharacterData", "mCHARACTER_ID | mModelResourceId | mCharacterHeight | mCharacterDiameter\n1 | 1 | 1 | 1\n5 | 5 | 1.6 | 0.8\n6 | 6 | 1 | 1");
        GameTables.Fill("Common/CommonModelResourceData", "mCOMMON_MODEL_RESOURCE_ID | mResourcePath | mCharacterActionIndex\n1 | Models/Hero | 10\n5 | Models/Baker | 20\n6 | Models/Stone | -1");
        GameTables.Fill("Common/MapCategoryData", "mMAP_CATEGORY | mCharacterScale\nMAP_TOWN | 50");
        GameTables.Fill("Character/PlayerActionEnum", "mPLAYER_ACTION\nIDLE_01\nIDLE_02");
        GameTables.Fill("Character/CharacterActionEnum", "mCHARACTER_ACTION\nIDLE_01\nIDLE_02");
        GameTables.Fill("Character/CharacterMotionResourceData", "mCHARACTER_MOTION_RESOURCE_ID\n1");
        GameTables.Fill("Monster/MonsterMotionResourceData", "mMONSTER_MOTION_RESOURCE_ID\n1");
        // Baker's row 20 has a second path on purpose: only Hero takes more than the first column.
        GameTables.Fill("Character/CharacterActionTimeData", """
            mCHARACTER_ACTION_TIME_ID | mIsFieldAction | mIsTownAction | mResourcePath1 | mResourcePath2 | mResourcePath3 | mResourcePath4
            10 | no  | yes | HeroIdle  | FrogIdle | GameIdle | LastIdle
            11 | yes | no  | HeroFight | FrogFight | |
            20 | yes | yes | BakerIdle | Unused | |
            21 | yes | no  | BakerFight | | |
            """);
    }

    [Fact]
    public void The_town_loads_the_actions_that_it_needs()
    {
        // The scene decides which rows count: in the town 10 and 20 are taken, while 11 and 21 are
        // left out.
        EnterScene(DefineScene.SCENE.MYTOWN);
        Assert.Equal(["HeroIdle", "FrogIdle", "GameIdle", "LastIdle"], ResourceLoaderCharacter.GetCharacterActionPathByScene(Hero));
        Assert.Equal(["BakerIdle"], ResourceLoaderCharacter.GetCharacterActionPathByScene(Baker));
        Assert.Empty(ResourceLoaderCharacter.GetCharacterActionPathByScene(Stone));
        // Row 10 + 1 = 11, and column index 1 is its second path.
        Assert.Equal("FrogFight", ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(Hero, 1, 1));
        // Row 20 + 1 = 21. Index 3 doesn't matter for Baker, who gets the first path.
        Assert.Equal("BakerFight", ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(Baker, 1, 3));
        // The index counts from the character's own first row: 21 - 20 = 1. A path of another
        // character isn't found, gives -1 and logs the error.
        Assert.Equal(1, ResourceLoaderCharacter.GetCharacterActionIndex(Baker, "BakerFight"));
        Assert.Equal(-1, ResourceLoaderCharacter.GetCharacterActionIndex(Baker, "HeroIdle"));
        Assert.Equal(["Error:指定の Action が見つかりませんでした."], TakeErrors());
    }

    [Fact]
    public void Characters_are_as_large_as_the_place_wants_them()
    {
        EnterScene(DefineScene.SCENE.MYTOWN);
        ResourceLoaderCharacter.LoadCharacterResources(Baker, DefineResource.RESOURCE_CATEGORY.TEMP);
        // The model can only be made once everything has loaded, and ActionManager is updated in
        // each step on the way there.
        StepUntil(static () => { ActionManager.Update(); return ResourceLoader.IsEndAll(); });
        var baker = ResourceLoaderCharacter.InstantiateCharacterModel(Baker)!;
        // The template's scale of 2 and the town's 50 come out as 1, as 50 taken for a percentage
        // would give.
        Assert.Equal(1, baker.Transform.LocalScale.X);
        ResourceLoaderCharacter.SetCharacterCollider(baker, Baker);
        // The radius is half the diameter of 0.8, and the centre lies at half the height of 1.6.
        Assert.Equal((1.6f, 0.4f, 0.8f), (baker.Get<CapsuleCollider>()!.Height, baker.Get<CapsuleCollider>()!.Radius, baker.Get<CapsuleCollider>()!.Centre.Y));
    }

    [Fact]
    public void A_board_is_read_as_it_was_written()
    {
        GameTables.Fill("Field/FieldStageLayoutData", "mSTAGE_LAYOUT_ID | mPath\n102001 | Board");
        ResourceLoaderStage.LoadFieldStageData(102001);
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        var board = ResourceLoaderStage.GetFieldStageData(102001);
        // The values come through from the file; the enemy that it doesn't mention reads as -1,
        // not 0.
        Assert.Equal((3, 2, 7, -1), (board.mStartHexId, board.mListHexData[0].mHexParam.mHexX, board.mListHexData[0].mTreeId, board.mListHexData[0].mEnemyId));
        // An unknown id logs an error and gives a board without a list, so a caller has to look at
        // the list before using it.
        Assert.Null(ResourceLoaderStage.GetFieldStageData(1).mListHexData);
        Assert.Equal(["Error:ステージ配置 ID の指定が不正です."], TakeErrors());
    }

    [Fact]
    public void Numbers_are_put_together_from_their_parts()
    {
        // Characters have two digits for the last part, 12 * 100 + 3, monsters and trees three, 12
        // * 1000 + 3.
        Assert.Equal((1203, 12003, 12003), (ResourceLoaderCharacter.GetCharacterId(12, 3), ResourceLoaderMonster.GetMonsterId(12, 3), ResourceLoaderTree.GetTreeId(12, 3)));
        // The obstacle is 5 * 100000 + 6 * 100 + 7, the stage 1 * 100000 + 2 * 1000 + 3 * 100 + 4.
        Assert.Equal((8009, 500607, 102304), (ResourceLoaderGround.GetGroundId(8, 9), ResourceLoaderObstacle.GetObstacleId(5, 6, 7), ResourceLoaderStage.GetStageLayoutId(1, 2, 3, 4)));
    }
}
