/*
 * Checks where UIAtlasManager finds icons and materials, with tiny sheets and tables in place of
 * the game's. Tables are filled first, then Open writes the sheets and starts the loader, and
 * SetUp loads the atlases and makes them ready. Errors that a test provokes are taken with
 * TakeErrors, because those left over fail it in Dispose.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_ATLAS;

namespace Mossbell.Tests;

public class AtlasTests : Stage
{
    readonly SmallTables tables = new();
    readonly UIAtlasManager atlases = new();

    public override void Dispose()
    {
        // Comes before the base, whose Dispose throws when errors are left; the small tables would
        // otherwise stay filled for the next test.
        tables.Dispose();
        base.Dispose();
    }

    void Open(params ReadOnlySpan<(string, object)> files)
    {
        SmallContent.Open(files);
        ResourceLoader.Initialize();
    }

    void SetUp(params DefineUI.UI_ATLAS[] kinds)
    {
        foreach (var kind in kinds) atlases.LoadStart(kind);
        // All kinds are loaded to the end before the first Setup, which needs the finished sheets.
        do ResourceLoader.Update(); while (!ResourceLoader.IsEndAll());
        foreach (var kind in kinds) atlases.Setup(kind);
    }

    [Fact]
    public void An_item_s_icon_comes_from_the_first_atlas_that_has_it_with_that_atlas_s_material()
    {
        // Item 1's icon lies in both atlases, item 2's in the second alone, and item 3's in
        // neither.
        tables.Fill("Item/ItemData", "mITEM_ID | mItemIconId\n1 | 1\n2 | 2\n3 | 3");
        tables.Fill("Item/ItemResourceData", "mITEM_ICON_ID | mAtlasName\n1 | acorn\n2 | berry\n3 | nowhere");
        Open(("UI/Atlas/UI_Icon_Item_Atlas_001.sheet", SmallContent.Sheet("QuestionMark", "acorn")),
            ("UI/Atlas/UI_Icon_Item_Atlas_101.sheet", SmallContent.Sheet("acorn", "berry")),
            ("UI/Atlas/UI_Icon_Item_Atlas_101_m.sheet", SmallContent.Sheet("mask")));

        // Asked before anything is loaded, this gives null and an error, which is taken here so
        // that it counts as expected.
        Assert.Null(atlases.GetItemIconMaterial(1));
        Assert.Equal(["Error:アイテムアイコンのもつアトラス番号の情報が不正です."], TakeErrors());

        SetUp(ICON_ITEM);
        Assert.Equal(["acorn", "berry", null], new[] { 1, 2, 3 }.Select(id => atlases.GetItemIcon(id)?.Name));
        // Item 3 has no icon but still gets a material, that of the first atlas.
        Assert.Equal(["UI_Icon_Item_Atlas_001", "UI_Icon_Item_Atlas_101", "UI_Icon_Item_Atlas_001"], new[] { 1, 2, 3 }.Select(id => atlases.GetItemIconMaterial(id)!.Name));
        // Atlas 001 has no sheet ending in _m and so no mask, while 101 has one.
        Assert.Null(atlases.GetItemIconMaterial(1)!.GetTexture("_MaskTex"));
        Assert.NotNull(atlases.GetItemIconMaterial(2)!.GetTexture("_MaskTex"));

        atlases.Release(); // items stay when a scene is left
        Assert.NotNull(atlases.GetItemIconQuestion());
        // Naming the kind does drop the items, and the loader forgets their sheet as well.
        atlases.Release(ICON_ITEM);
        Assert.Null(atlases.GetItemIconQuestion());
        Assert.Null(ResourceLoader.SearchInfoFromList("UI/Atlas/UI_Icon_Item_Atlas_101"));
    }

    [Fact]
    public void A_hundred_pieces_of_furniture_share_an_atlas_and_a_missing_one_is_passed_over()
    {
        // The id without its last two digits picks the atlas: 0 and 99 give 00_000, 1012399 gives
        // 10_123. Id 100 would need 00_001, which isn't written; passing over it must log no
        // error, or Dispose fails the test.
        tables.Fill("LayoutObject/LayoutObjectData", "mLAYOUT_OBJ_ID | mResourceId\n0 | 1\n99 | 1\n100 | 1\n1012399 | 2");
        tables.Fill("LayoutObject/LayoutObjectResourceData", "mLAYOUT_OBJ_RESOURCE_ID | mIconAtlasNameNomal | mIconAtlasNameChange2\n1 | chair | chair_blue\n2 | lamp | lamp");
        Open(("UI/Atlas/UI_Icon_Furniture_Atlas_00_000.sheet", SmallContent.Sheet("chair", "chair_blue")),
            ("UI/Atlas/UI_Icon_Furniture_Atlas_10_123.sheet", SmallContent.Sheet("lamp")));
        SetUp(ICON_FURNITURE);
        Assert.Equal("chair", atlases.GetFurnitureIcon(99, 0)!.Name);
        // The second argument picks the column: 0 reads the normal name, 2 the one for the second
        // change.
        Assert.Equal("chair_blue", atlases.GetFurnitureIcon(99, 2)!.Name);
        Assert.Equal("UI_Icon_Furniture_Atlas_10_123", atlases.GetFurnitureIconMaterial(1012399)!.Name);
    }

    [Fact]
    public void Spirits_are_found_by_their_element_and_characters_fall_back_on_the_first()
    {
        // Both spirits use the same picture and differ in element. WATER leads to the water atlas,
        // while NORMAL leads to none, hence the null and the error below.
        tables.Fill("Spirit/SpiritData", "mSPIRIT_ID | mElementMain | mSpiritResourceId\n1 | WATER | 1\n2 | NORMAL | 1");
        tables.Fill("Spirit/SpiritResourceData", "mSPIRIT_RESOURCE_ID | mIconAtlasName\n1 | drop");
        tables.Fill("Character/CharacterData", "mCHARACTER_ID | mIconAtlasName\n1 | fern\n2 | unseen");
        Open(("UI/Atlas/UI_Icon_Spirit_Water_Atlas_01.sheet", SmallContent.Sheet("drop")), ("UI/Atlas/UI_Icon_Character_Atlas_01.sheet", SmallContent.Sheet("fern")));
        SetUp(ICON_SPIRIT, ICON_CHARACTER);
        // Character 2 asks for "unseen", which the sheet lacks, and gets its first sprite, "fern".
        Assert.Equal(("drop", "fern"), (atlases.GetSpiritIcon(1)!.Name, atlases.GetCharacterIcon(2)!.Name));
        Assert.Null(atlases.GetSpiritIcon(2));
        Assert.Equal(["Error:顔グラフィックを参照した精霊の属性が不定です."], TakeErrors());
        // Without a kind, Release drops the characters, though it keeps the items.
        atlases.Release();
        Assert.Null(atlases.GetCharacterIcon(2));
    }

    [Fact]
    public void A_kind_that_isn_t_there_is_told()
    {
        atlases.LoadStart(NONE);
        atlases.Setup((DefineUI.UI_ATLAS)13);
        atlases.Release(NONE);
        // Order and number count here: loading and releasing log the same text, so it has to come
        // twice, around that of Setup.
        Assert.Equal(["Error:読み込みアトラスの指定が不正です.", "Error:セットアップするアトラスの指定が不正です.", "Error:読み込みアトラスの指定が不正です."], TakeErrors());
    }
}
