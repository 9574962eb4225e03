/*
 * Describes the rows of four tables for the user interface: tags in texts, sprite names in two
 * atlases, and letter widths. Each class gives its row layout as a struct and hands out the
 * inherited Rows under a name of its own. In the first three an enum gives names to the row
 * numbers, so code can ask for a row by meaning while the table stays keyed by int. Enum and file
 * must therefore change together.
 */
namespace Mossbell.Game;

/// <summary>
/// The words that stand for something else in a text: "[" + word + "]", or "[" + word + "," + a number + "]". The
/// first row whose word begins a tag wins, and keys run from 0 without gaps.
/// </summary>
[Folder("Common")]
public abstract class CMessageTextTagEnum : Table<CMessageTextTagEnum.SMessageTextTagEnum>
{
    /// <summary>
    /// The key is an int, so an enum member has to be cast first: TAG_TOWN is looked up as 1. The
    /// property can be null, which callers have to allow for.
    /// </summary>
    public static TableRows<int, SMessageTextTagEnum>? mMessageTextTagEnumStructDic => Rows;

    /// <summary>
    /// Members count up from 0 without explicit numbers, so TAG_NAME_LOVELITY is 28 and MAX 29.
    /// Inserting one in the middle shifts those after it away from their rows; a new one belongs
    /// just before MAX, with a row of that number.
    /// </summary>
    public enum ID_MESSAGETEXT_TAG
    {
        TAG_PLAYER, TAG_TOWN, TAG_CHARACTER, TAG_ITEM, TAG_MAP, TAG_BUILDING, TAG_EGG, TAG_LAND, TAG_A_AN, TAG_EVENT_TARGET_ITEM,
        TAG_EVENT_TARGET_CHARA, TAG_EVENT_TARGET_BUILDING, TAG_EVENT_TARGET_MONSTER, TAG_EVENT_TARGET_NUM, TAG_EVENT_FOLLOWER, TAG_QUEST_REWARD,
        TAG_QUEST_REWARD_NUM, TAG_REQUEST_TARGET_ITEM, TAG_REQUEST_TARGET_OBJ, TAG_REQUEST_TARGET_OBJ_COLOR, TAG_REQUEST_TARGET_ITEMS,
        TAG_REQUEST_TARGET_OBJS, TAG_REQUEST_TARGET_NUM, TAG_REQUEST_REWARD, TAG_REQUEST_REWARD_NUM, TAG_GIFT_ITEM, TAG_GIFT_RETURN,
        TAG_GIFT_RETURN_NUM, TAG_NAME_LOVELITY, MAX,
    }

    public struct SMessageTextTagEnum
    {
        public ID_MESSAGETEXT_TAG mID_MESSAGETEXT_TAG;
        /// <summary>
        /// Since the first match wins, a word that begins another must come in a later row: with
        /// ITEM ahead of ITEMS, the tag "[ITEMS]" would be taken for ITEM.
        /// </summary>
        public string mSearchWord;
    }
}

/// <summary>Sprites that code names in the common atlas.</summary>
[Folder("Ui")]
public abstract class CUiCommonAtlasData : Table<CUiCommonAtlasData.SUiCommonAtlasData>
{
    public static TableRows<int, SUiCommonAtlasData>? mUiCommonAtlasDataStructDic => Rows;

    /// <summary>
    /// Runs from 0 to 25, with MAX at 26 as the count of sprites rather than a sprite. The file
    /// stores the number, not the member's name, so renaming a member is harmless to it but
    /// reordering is not.
    /// </summary>
    public enum ICON_COMMON
    {
        ITEM_FRAME_NORMAL, ITEM_FRAME_EVENT, ITEM_FRAME_CLEAR, ITEM_FRAME_MISSION, SPRITE_STAR_ON_02, SPRITE_STAR_OFF_02, SPRITE_ICON_TICKET,
        SPRITE_CHECK_MARK, SPRITE_EXCLAMATION_MARK, SPRITE_SEED_LEAF, SPRITE_SEED_ROCK, SPRITE_SEED_LEAF_PICTURE_BOOK, SPRITE_SEED_ROCK_PICTURE_BOOK,
        SPRITE_COIN, EMOTION_HATE, EMOTION_ORDINARILY, EMOTION_LOVE, SPRITE_STAMP_TITLE_QUEST_START, SPRITE_STAMP_TITLE_QUEST_CLEAR,
        SPRITE_STAMP_POPUP_QUEST_OPEN, SPRITE_STAMP_POPUP_QUEST_COMP, SPRITE_STAMP_NEW, BUTTON_ICON_MISSION_ACHIEVED,
        BUTTON_ICON_MISSION_NOT_ACHIEVED, TEXT_WORLD_CLEAR, TEXT_WORLD_NEW, MAX,
    }

    public struct SUiCommonAtlasData
    {
        public ICON_COMMON mICON_COMMON;
        public string mName;
    }
}

/// <summary>Sprites that code names in the atlas of further icons.</summary>
[Folder("Ui")]
public abstract class CUiEtcAtlasData : Table<CUiEtcAtlasData.SUiEtcAtlasData>
{
    public static TableRows<int, SUiEtcAtlasData>? mUiEtcAtlasDataStructDic => Rows;

    /// <summary>
    /// Numbered by position like ICON_COMMON, from 0 to 50 with MAX at 51. The two enums overlap in
    /// their numbers, so a number means nothing without its table.
    /// </summary>
    public enum ICON_ETC
    {
        ICON_STATUS_HP, ICON_STATUS_ATK, ICON_STATUS_DEF, ICON_STATUS_TOTAL, ICON_STATUS_COST, ICON_QUEST_TYPE_BATTLE, ICON_QUEST_TYPE_COLLECT,
        ICON_QUEST_TYPE_DELIVERY, ICON_QUEST_TYPE_EXPLORE, ICON_QUEST_TYPE_TALK, ICON_QUEST_STATUS_RUNNING, ICON_QUEST_STATUS_COMPLETE,
        ICON_QUEST_STATUS_ENABLE, ICON_QUEST_ALL, ICON_BUTTON_MYTOWN, ICON_BUTTON_WORLD, ICON_BUTTON_MAP, ICON_BUTTON_ITEM, ICON_BUTTON_QUEST,
        ICON_BUTTON_STATUS, ICON_BUTTON_SPIRIT, ICON_BUTTON_VILLAGER, ICON_BUTTON_PICUTRE_BOOK, ICON_BUTTON_FRIEND, ICON_BUTTON_NOTICE,
        ICON_BUTTON_HELP, ICON_BUTTON_GUIDE, ICON_HELP_QUESTION, ICON_HELP_BEGINNER, ICON_HELP_HELP, ICON_HELP_CONTACT, ICON_HELP_PASSWORD,
        ICON_HELP_OTHER, ICON_HELP_CREDIT, ICON_PUSH_NOTICE_NOTICE, ICON_PUSH_NOTICE_VITALITY, ICON_PUSH_NOTICE_HARVEST, ICON_PUSH_NOTICE_SPIRIT,
        ICON_PUSH_NOTICE_HOUSE, ICON_PUSH_NOTICE_RACE, ICON_COLLECTION_CARD, ICON_MEDAL_LOVERANKING_MEDAL_GOLD, ICON_MEDAL_LOVERANKING_MEDAL_SILVER,
        ICON_MEDAL_LOVERANKING_MEDAL_COPPER, ICON_MEDAL_LOVERANKING_MEDAL_BRONZE, ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_GOLD,
        ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_SILVER, ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_COPPER, ICON_MEDAL_MINIGAME_01_RANKING_MEDAL_BRONZE,
        ICON_MINIGAME_01_TREASURE, ICON_MINIGAME_01_DICE, MAX,
    }

    public struct SUiEtcAtlasData
    {
        public ICON_ETC mICON_ETC;
        public string mUiEtcIconName;
    }
}

/// <summary>How wide letters are at the size of a list's names, see <see cref="LetterSizeChecker"/>.</summary>
[Folder("Common")]
public abstract class CLetterSizeData : Table<CLetterSizeData.SLetterSizeData>
{
    public static TableRows<int, SLetterSizeData>? mLetterSizeDataStructDic => Rows;

    public struct SLetterSizeData
    {
        public int mLETTER_ID;
        /// <summary>
        /// Null when the file holds a single zero byte as the text, which is how an absent one is
        /// written.
        /// </summary>
        public string? mLetter;
        public float mLength;
    }
}
