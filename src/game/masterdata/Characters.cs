/*
 * Declares the tables that describe characters, with an abstract class for a table and a struct
 * for its row. Columns takes the public fields of a struct in the order of declaration and treats
 * the first as the key, so moving or inserting a field changes the layout of the record. A
 * character row is the hub: it leads by key to names, skills, models and gifts, and by enum value
 * to a type and a species. CCharacterDefine goes the other way, from a role in code to a
 * character.
 */
namespace Mossbell.Game;

/// <summary>Everybody who lives in the game, in the order in which they are considered for town and lists.</summary>
[Folder("Character")]
public abstract class CCharacterData : Table<CCharacterData.SCharacterData>
{
    /// <summary>
    /// The type admits null, so callers have to allow for a table that holds no rows. The same goes
    /// for the other dictionaries here.
    /// </summary>
    public static TableRows<int, SCharacterData>? mCharacterDataStructDic => Rows;

    public struct SCharacterData
    {
        public int mCHARACTER_ID;
        public int mCharacterVoice; // 0 to 3
        public bool mIsMainCharacter; // a villager proper, not one of the townsfolk
        public CCharacterTypeEnum.CHARACTER_TYPE mCharacterType;
        public CCharacterSpeciesEnum.CHARACTER_SPECIES mCharacterSpecies;
        public float mModelScale, mCharacterHeight, mCharacterDiameter, mModelDisplaceY;
        [KeyOf<CCharacterLocate>] public int mLocateId;
        public int mVitality;
        /// <summary>
        /// An attribute marks all the names in its declaration, so the nineteen columns are keys of
        /// the skill table. Columns count from 1 and levels from 0: SkillAt(4) reads
        /// mVillagersSkillId5, while SkillAt(25) is clamped to 18 and reads mVillagersSkillId19. A
        /// further column needs an arm in SkillAt and a higher clamp.
        /// </summary>
        [KeyOf<CVillagersSkillData>] public int mVillagersSkillId1, mVillagersSkillId2, mVillagersSkillId3, mVillagersSkillId4, mVillagersSkillId5; // at affection level 0, 1 ...
        [KeyOf<CVillagersSkillData>] public int mVillagersSkillId6, mVillagersSkillId7, mVillagersSkillId8, mVillagersSkillId9, mVillagersSkillId10;
        [KeyOf<CVillagersSkillData>] public int mVillagersSkillId11, mVillagersSkillId12, mVillagersSkillId13, mVillagersSkillId14, mVillagersSkillId15;
        [KeyOf<CVillagersSkillData>] public int mVillagersSkillId16, mVillagersSkillId17, mVillagersSkillId18, mVillagersSkillId19;
        [KeyOf<CCharacterFieldMessageText>] public int mCharacterFieldMessageId;
        /// <summary>
        /// Needed forbids leaving this key out, whereas a key without it may be below 0 for none.
        /// </summary>
        [KeyOf<CCommonModelResourceData>, Needed] public int mModelResourceId;
        public string? mIconAtlasName;
        public string? mImageTexturePath, mImageTextureAlphaPath, mImageBodyTexturePath, mImageBodyTextureAlphaPath;
        [KeyOf<CCharacterNameText>, Needed] public int mCharacterNameId;
        [KeyOf<CQuestData>] public int mAddCharacterProfileQuestId; public int mAddCharacterProfileQuestProgress; // past this step the player knows them
        [KeyOf<CCharacterExplainText>] public int mCharacterExplainTextId;
        [KeyOf<CCharacterPlofileText>] public int mCharacterPlofileId;
        [KeyOf<CCharacterProfileReleaseData>] public int mCharacterProfileReleaseId;
        [KeyOf<CCharacterReturnGiftData>] public int mCharacterReturnGiftId; // without one, no presents
        [KeyOf<CCharacterLovelityRewardData>] public int mLovelityRewardId; // the first of their rows
        [KeyOf<CCharacterTalkData>] public int mCharacterTalkId;
        [KeyOf<CTownBuildingSpeciesData>] public int mCharacterLikeHouseId; // -1: the profile tells their hobby instead
        public bool mIsAppearReserved;
        public CChapterEnum.CHAPTER_ID mChapterId;
        [KeyOf<CCharacterFriendGiftData>] public int mFriendGiftId;
        public int mPrefabScale;
        public CChapterEnum.CHAPTER_ID mChapterIdEn;

        /// <summary>The skill at a level of affection. It stays when the affection grows further.</summary>
        public readonly int SkillAt(int level) => Math.Clamp(level, 0, 18) switch
        {
            0 => mVillagersSkillId1, 1 => mVillagersSkillId2, 2 => mVillagersSkillId3, 3 => mVillagersSkillId4, 4 => mVillagersSkillId5,
            5 => mVillagersSkillId6, 6 => mVillagersSkillId7, 7 => mVillagersSkillId8, 8 => mVillagersSkillId9, 9 => mVillagersSkillId10,
            10 => mVillagersSkillId11, 11 => mVillagersSkillId12, 12 => mVillagersSkillId13, 13 => mVillagersSkillId14, 14 => mVillagersSkillId15,
            15 => mVillagersSkillId16, 16 => mVillagersSkillId17, 17 => mVillagersSkillId18, _ => mVillagersSkillId19,
        };
    }
}

/// <summary>Who plays the roles that code names.</summary>
[Folder("Character")]
public abstract class CCharacterDefine : Table<CCharacterDefine.SCharacterDefine>
{
    public static TableRows<int, SCharacterDefine>? mCharacterDefineStructDic => Rows;

    /// <summary>
    /// The roles number from 0 without a gap, so MAX is 14 and equals their count. A role put in
    /// the middle renumbers those after it, and with them the int keys by which their rows are
    /// found.
    /// </summary>
    public enum CHARACTER_ENUM
    {
        HERO, CARPENTER, FURNITURE_SHOP, FURNITURE_COLOR, ITEM_SHOP_01, ITEM_SHOP_02, LOTTERY_SHOP, FARM, MINE, SPIRIT_MENU, REVIEW_01, REVIEW_02,
        MINIGAME_01, MINIGAME_02, MAX,
    }

    public struct SCharacterDefine
    {
        public CHARACTER_ENUM mCHARACTER_ENUM;
        [KeyOf<CCharacterData>, Needed] public int mCharacterId;
    }
}

/// <summary>Whether a character grows fond of the player, and whether they come along to the fields.</summary>
[Folder("Character")]
public abstract class CCharacterTypeEnum : Table<CCharacterTypeEnum.SCharacterTypeEnum>
{
    public static TableRows<int, SCharacterTypeEnum>? mCharacterTypeEnumStructDic => Rows;

    public enum CHARACTER_TYPE { TAKE_FIELD_LOVE, NOT_TAKE_LOVE, NOT_LOVE, MAX }

    public struct SCharacterTypeEnum
    {
        public CHARACTER_TYPE mCHARACTER_TYPE;
        public int mOffset;
    }
}

/// <summary>The folk of the game: their signboards, their rooms and what refreshes them.</summary>
[Folder("Character")]
public abstract class CCharacterSpeciesEnum : Table<CCharacterSpeciesEnum.SCharacterSpeciesEnum>
{
    public static TableRows<int, SCharacterSpeciesEnum>? mCharacterSpeciesEnumStructDic => Rows;

    /// <summary>
    /// The numbers don't follow the order of the names. A name without a value counts on from the
    /// one before it: TONTTU is 14, PHATOM 26, LANTERN 103 and BOGLE 108. Numbers 28 to 100 are
    /// free, and MAX is 109 although there are 36 species, so it is an upper bound and not a count.
    /// </summary>
    public enum CHARACTER_SPECIES
    {
        FAUN, ELF, HOBGOBLIN, DWARF, GNOME, FAIRY, GREMLIN, WORKER, SAHAGIN, PIXIE, GEKKO, ORK, SAGE, FROG, TONTTU,
        GOBLIN = 101,
        /// <summary>
        /// OGRE goes back to 15, one past TONTTU. Without the value it would be 102 and clash with
        /// MOONMAN.
        /// </summary>
        OGRE = 15, SYLPH, MANDRAKE, COBLYN, KING, TORIBITO, RIDDLER, PEANUTS, TRICKSHROOM, BEETLE, KOROPOKKUR, PHATOM,
        MOONMAN = 102, LANTERN, SATYRUS, CANDLE, JABBERWOCKY,
        /// <summary>
        /// Continues from PHATOM at 26. Without the value it would be 107, the number of PUPPET.
        /// </summary>
        HULIJING = 27,
        PUPPET = 107, BOGLE, MAX,
    }

    public struct SCharacterSpeciesEnum
    {
        public CHARACTER_SPECIES mCHARACTER_SPECIES;
        public bool mSettleFlag; // their houses count towards the limit of villager houses
        [Resource] public string? mSignboardResourcePath;
        public string? mSignboardIconName;
        /// <summary>
        /// Only the first key is held, so the layouts of a species need consecutive keys: from 40,
        /// level 3 is at 42.
        /// </summary>
        public int mRoomLayoutId; // the room layout of their house at level 1; the next levels follow
        [KeyOf<CItemData>] public int mChargeVitItem;
        [KeyOf<CCharacterSpeciesNameText>] public int mCaracterSpeciesNameId;
        public float mCharacterListDistance, mSelectionPartyDistance; // moves their picture sideways
    }
}

/// <summary>The furnished rooms of villager houses.</summary>
[Folder("Character")]
public abstract class CCharacterSpeciesRoomLayoutData : Table<CCharacterSpeciesRoomLayoutData.SCharacterSpeciesRoomLayoutData>
{
    public static TableRows<int, SCharacterSpeciesRoomLayoutData>? mCharacterSpeciesRoomLayoutDataStructDic => Rows;

    public struct SCharacterSpeciesRoomLayoutData
    {
        public int mCHARACTER_SPECIES_ROOM_LAYOUT_ID;
        public string? mLayoutDataPath, mLayoutDataPath2F;
    }
}

/// <summary>
/// Names of characters, found through mCharacterNameId. The folder Text without SameInAllLanguages
/// makes HasLanguages true, so the ids have to agree between the files of the languages.
/// </summary>
[Folder("Text")]
public abstract class CCharacterNameText : Table<CCharacterNameText.SCharacterNameText>
{
    public static TableRows<int, SCharacterNameText>? mCharacterNameTextStructDic => Rows;

    public struct SCharacterNameText
    {
        public int mCHARACTER_NAME_ID;
        public string mCharacterName;
    }
}

/// <summary>
/// Names of species, found through mCaracterSpeciesNameId, which isn't marked as Needed and may
/// therefore be below 0.
/// </summary>
[Folder("Text")]
public abstract class CCharacterSpeciesNameText : Table<CCharacterSpeciesNameText.SCharacterSpeciesNameText>
{
    public static TableRows<int, SCharacterSpeciesNameText>? mCharacterSpeciesNameTextStructDic => Rows;

    public struct SCharacterSpeciesNameText
    {
        public int mCHARACTER_SPECIES_NAME_ID;
        public string mCharacterSpeciesName;
    }
}
