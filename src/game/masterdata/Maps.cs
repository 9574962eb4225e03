namespace Mossbell.Game;

/// <summary>The places where events happen: a scene, a district, a house, a floor of a stage.</summary>
[Folder("Common"), Counted]
public abstract class CMapData : Table<CMapData.SMapData>
{
    public static TableRows<int, SMapData>? mMapDataStructDic => Rows;

    public struct SMapData
    {
        public int mMAP_ID;
        public CMapCategoryData.MAP_CATEGORY mCategory;
        [KeyOf<CMapData>] public int mParentMap; // the place around this one
        [KeyOf<CFieldStageData>] public int mFieldStageId;
        [KeyOf<CCharacterSpeciesEnum>] public CCharacterSpeciesEnum.CHARACTER_SPECIES mCharacterSpecies; // whose house it is
        public int mStratum; // the floor of a stage, from 1
    }
}

/// <summary>The kinds of places, with their music and the size of characters there in percent.</summary>
[Folder("Common")]
public abstract class CMapCategoryData : Table<CMapCategoryData.SMapCategoryData>
{
    public static TableRows<int, SMapCategoryData>? mMapCategoryDataStructDic => Rows;

    public enum MAP_CATEGORY
    {
        MAP_TITLE, MAP_TOWN, MAP_FIELD, MAP_WORLD, MAP_MYROOM, MAP_HOUSE, MAP_FARM, MAP_MINE, MAP_HOKORA, MAP_SQUARE, MAP_MOVIE, MAX,
    }

    public struct SMapCategoryData
    {
        public MAP_CATEGORY mMAP_CATEGORY;
        public int mCharacterScale;
        [KeyOf<CSoundBgmResourceData>] public int mSoundBgmResourceId;
    }
}
