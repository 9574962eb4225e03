/*
 * Replaces the tags in messages, gift talk, land texts and mission texts by names and numbers. The
 * public Convert methods choose which tags count and where their values come from, and ReplaceTags
 * walks the text and puts the values in. A value of null leaves the tag standing in the text,
 * which is how unknown tags and missing data show. Mission texts go another way, with plain
 * replacement of fixed words.
 */
using System.Text;
using System.Text.RegularExpressions;
using Mossbell.Engine;
using static Mossbell.Game.CMessageTextTagEnum.ID_MESSAGETEXT_TAG;
using Tag = Mossbell.Game.CMessageTextTagEnum.ID_MESSAGETEXT_TAG;

namespace Mossbell.Game;

/// <summary>
/// Texts name what changes from player to player by tags: "[" + a word + "]", or "[" + a word + "," + a number + "]".
/// The words themselves are content.
/// </summary>
public static partial class UIManager
{
    /// <summary>
    /// Group 1 is the word and group 2 the optional digits. "[WORD,12]" matches with the number 12,
    /// while "[WORD,-1]" and "[WORD, 12]" don't match and stay as plain text.
    /// </summary>
    [GeneratedRegex(@"\[([^\[\],]+)(?:,(\d+))?\]")] private static partial Regex AnyTag { get; }

    /// <summary>What a tag stands for, or null to leave it. Naming a thing also gives its article to the tag that waits for one.</summary>
    delegate (string? Text, string? Article) TagValue(Tag tag, int? number);

    static string ReplaceTags(string text, TagValue value)
    {
        var result = new StringBuilder();
        // An article place of -1 means that no tag is waiting.
        int from = 0, article = -1, articleLength = 0;
        foreach (Match match in AnyTag.Matches(text))
        {
            result.Append(text, from, match.Index - from);
            from = match.Index + match.Length;
            // Both a missing number and one too large for an int give null, so such a tag is
            // treated as having no number.
            int? number = int.TryParse(match.Groups[2].ValueSpan, out int n) ? n : null;
            var tag = FindTag(match.Groups[1].Value);
            var (name, nameArticle) = tag is { } known ? value(known, number) : default;
            // Must come before the Append below, while the result's length is still the place
            // where the tag will start. The length noted is that of the tag itself, so this tag's
            // own value has to stay null.
            if (tag == TAG_A_AN) (article, articleLength) = (result.Length, match.Length);
            result.Append(name ?? match.Value);
            if (article < 0 || nameArticle is null) continue;
            // Text is only ever added behind the noted place, so the index still points at the
            // article tag.
            result.Remove(article, articleLength).Insert(article, nameArticle);
            article = -1;
        }
        return result.Append(text, from, text.Length - from).ToString();
    }

    /// <summary>
    /// Compares the word exactly, letter case included, and takes the first row that fits.
    /// </summary>
    static Tag? FindTag(string word)
    {
        for (int i = 0; i < CMessageTextTagEnum.Length; i++)
            if (CMessageTextTagEnum.GetData(i) is var row && row.mSearchWord == word) return row.mID_MESSAGETEXT_TAG;
        return null;
    }

    /// <summary>For messages: the player's names, things by their ids, and whatever the running quest or request is about.</summary>
    public static string ConvertTagText(string convert_text)
    {
        if (string.IsNullOrEmpty(convert_text)) return convert_text;
        var player = PlayerManager.GetPlayerDataManager()!;
        // An id below 1 means that nothing is running, and the tags about it are then left alone.
        int quest = player.GetEventParam().mQuestId, request = player.GetRequestEventParam().mRequestId;
        // The arms are tried from the top, so the general one for numbered tags has to stay below
        // the quest range. The ranges rest on the order of the enum: a member added between their
        // ends falls into them. Quest tags need a number and request tags must have none;
        // otherwise they stay in the text.
        return ReplaceTags(convert_text, (tag, number) => (tag, number) switch
        {
            (TAG_PLAYER, null) => (TextLayout.Escape(player.GetPlayerCharacterName()), null),
            (TAG_TOWN, null) => (TextLayout.Escape(player.GetPlayerTownName()), null),
            ( >= TAG_EVENT_TARGET_ITEM and <= TAG_QUEST_REWARD_NUM, { } n) => (quest < 1 ? null : OfQuest(CQuestData.GetData(quest), tag, n), null),
            ( >= TAG_REQUEST_TARGET_ITEM and <= TAG_REQUEST_REWARD_NUM, null) => request < 1 ? default : OfRequest(CRequestData.GetData(request), tag),
            (_, { } n) => (ById(tag, n), null),
            _ => default,
        });
    }

    /// <summary>
    /// The number is an id of a different kind for each tag: a building category for TAG_BUILDING,
    /// and a land for both TAG_EGG and TAG_LAND.
    /// </summary>
    static string? ById(Tag tag, int id) => tag switch
    {
        TAG_CHARACTER => CharacterName(id),
        TAG_ITEM => ItemName(id).mItemName,
        TAG_MAP => MapName(CMapData.GetData(id)),
        TAG_BUILDING => BuildingName((CTownBuildingCategoryData.BUILDING_CATEGORY)id),
        TAG_EGG => CWorldEggNameText.GetData(CWorldLandData.GetData(id).mEggNameId).mEggName,
        TAG_LAND => CWorldLandNameText.GetData(CWorldLandData.GetData(id).mLandNameId).mLandName,
        TAG_NAME_LOVELITY => CCharacterLovelityNameText.GetData(CCharacterLovelityData.GetData(id).mLovelityNameID).mCharacterLovelityName,
        _ => null,
    };

    /// <param name="number">The step of the quest, or the place of the reward.</param>
    static string? OfQuest(CQuestData.SQuestData quest, Tag tag, int number)
    {
        // Rewards stand in the quest's own row, so they are handled before the event steps are
        // needed.
        if (tag is TAG_QUEST_REWARD or TAG_QUEST_REWARD_NUM)
        {
            if (number is not (1 or 2))
            {
                SystemLog.OutputLogError("指定した報酬番号が表にない番号です");
                return null;
            }
            var (item, furniture, count) = number == 1
                ? (quest.mReward01ItemId, quest.mReward01LayoutObjectID, quest.mReward01Num)
                : (quest.mReward02ItemId, quest.mReward02LayoutObjectID, quest.mReward02Num);
            return tag == TAG_QUEST_REWARD ? RewardName(item, furniture) : count.ToString();
        }
        // The steps are found by the quest's event and then by the tag's number. If the table,
        // event or step is missing, the tag stays.
        if (CQuestEventData.mQuestEventDataStructDic is not { } events || !events.TryGetValue(quest.mEventId, out var steps) || !steps.m_data.TryGetValue(number, out var step)) return null;
        return tag switch
        {
            TAG_EVENT_TARGET_ITEM => ItemName(step.mTargetItem).mItemName,
            TAG_EVENT_TARGET_CHARA => CharacterName(step.mTargetCharacter),
            TAG_EVENT_TARGET_BUILDING => BuildingName(step.mTargetBuildingCategory),
            TAG_EVENT_TARGET_MONSTER => MonsterName(step.mTargetMonster),
            TAG_EVENT_TARGET_NUM => step.mTargetNum.ToString(),
            _ => CharacterName(step.mFollowerId),
        };
    }

    static (string? Text, string? Article) OfRequest(CRequestData.SRequestData request, Tag tag)
    {
        // The singular names bring their article along. The forms for several don't, so a waiting
        // article tag goes on to a later name. They use the plural from 2 up: a need of 1 gives
        // the singular, 2 the plural.
        switch (tag)
        {
            case TAG_REQUEST_TARGET_ITEM: { var name = ItemName(request.mNeedItemId); return (name.mItemName, name.mArticle); }
            case TAG_REQUEST_TARGET_ITEMS: { var name = ItemName(request.mNeedItemId); return (request.mNeedNum >= 2 ? name.mPlural : name.mItemName, null); }
            case TAG_REQUEST_TARGET_OBJ: { var name = FurnitureName(request.mNeedLayoutOBJId); return (name.mLayoutObjectName, name.mArticle); }
            case TAG_REQUEST_TARGET_OBJS: { var name = FurnitureName(request.mNeedLayoutOBJId); return (request.mNeedNum >= 2 ? name.mPlural : name.mLayoutObjectName, null); }
            case TAG_REQUEST_TARGET_OBJ_COLOR:
                // A negative category means that the request names no colour, so the furniture's
                // normal one is used.
                return (ColorName(request.mLayoutOBJColorCategory >= 0 ? request.mLayoutOBJColorCategory
                    : (int)CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(request.mNeedLayoutOBJId).mResourceId).mObjectColorNomal), null);
            case TAG_REQUEST_TARGET_NUM: return (request.mNeedNum.ToString(), null);
            case TAG_REQUEST_REWARD: return (RewardName(request.mRewardItemId, request.mRewardLayoutObjId), null);
            default: return (request.mRewardNum.ToString(), null);
        }
    }

    /// <summary>For what a villager says about a present and about the one that comes back.</summary>
    public static string ConvertReturnGiftText(string convert_text, int gift_item_id, int return_gift_item_id, int return_gift_item_num)
    {
        // Only when all three are -1 is there no gift to speak of, and the text goes back
        // untouched.
        if (gift_item_id == -1 && return_gift_item_id == -1 && return_gift_item_num == -1) return convert_text;
        return ReplaceTags(convert_text, (tag, number) => (tag, number) switch
        {
            (TAG_GIFT_ITEM, null) => Item(gift_item_id),
            (TAG_GIFT_RETURN, null) => Item(return_gift_item_id),
            (TAG_GIFT_RETURN_NUM, null) => (return_gift_item_num.ToString(), null),
            _ => default,
        });

        static (string?, string?) Item(int id) { var name = ItemName(id); return (name.mItemName, name.mArticle); }
    }

    /// <summary>For texts about one land, which need no number.</summary>
    public static string ConvertLandText(string convert_text, int land_id) => land_id == -1 ? convert_text
        : ReplaceTags(convert_text, (tag, number) => (number is null && tag is TAG_LAND or TAG_EGG ? ById(tag, land_id) : null, null));

    /// <summary>The tags of mission texts are fixed words.</summary>
    public static string ConvertMissionText(CFieldMissionData.SFieldMissionData mission_data, string mission_text)
    {
        // The steps run one after another on the same text, so a mark inside an inserted name
        // would be replaced by a later step. Each mark is replaced wherever it occurs, and stays
        // if its value isn't set.
        var text = mission_text;
        // The number counts from 1, unlike the ids below, for which 0 is valid: with 5, "[0]"
        // becomes "5".
        if (mission_data.mNumber > 0) text = text.Replace("[0]", mission_data.mNumber.ToString());
        if (mission_data.mItemId >= 0) text = text.Replace("[ITEM]", ItemName(mission_data.mItemId).mItemName);
        if (mission_data.mCharacterId >= 0) text = text.Replace("[CHARACTER]", CharacterName(mission_data.mCharacterId));
        if (mission_data.mSpiritId >= 0) text = text.Replace("[SPIRIT_ID]", CSpiritNameText.GetData(CSpiritData.GetData(mission_data.mSpiritId).mSpiritNameId).mSpiritName);
        if (mission_data.mMonsterId >= 0) text = text.Replace("[MONSTER]", MonsterName(mission_data.mMonsterId));
        if (mission_data.mElement >= 0) text = text.Replace("[ELEMENT]", CElementNameText.GetData(CElementData.GetData(mission_data.mElement).mNameId).mName);
        if (mission_data.mAddStatus >= 0) text = text.Replace("[STATUS]", CAddStatusNameText.GetData(CAddStatusData.GetData(mission_data.mAddStatus).mAddStatusTextId).mAddStatusName);
        return text;
    }

    /// <summary>Hides the name of something that the player hasn't found yet.</summary>
    public static string ConvertTextQuestionMark(string convert_text)
    {
        if (string.IsNullOrEmpty(convert_text)) return convert_text;
        // English gets a fixed length whatever the name.
        if (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN) return "?????";
        var mask = GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001010);
        // The mask is repeated once per character, so a name of three gives three masks.
        return mask is null ? convert_text : string.Concat(Enumerable.Repeat(mask, convert_text.Length));
    }
}
