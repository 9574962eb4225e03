/*
 * Builds a large, fully filled PlayerData for tests that need a long game's worth of state. The
 * public Make calls its private namesake for lists of numbered records, turns some of them into
 * dictionaries, and adds the rooms and a few single values at the end. Everything comes from fixed
 * numbers and indexes, so two calls give equal contents in separate objects.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>The state of somebody who has played for months.</summary>
public static class LongGame
{
    public static PlayerData Make()
    {
        // Ids follow from the index: items run from 1000 to 1499, and the discovered and checked
        // items use the same range. Furniture is keyed by index / 4 and index % 4, so 2400 records
        // make 600 pieces in four colours, the last being (599, 3). Some values are extreme on
        // purpose of coverage: quotes and Japanese letters in a name, long.MaxValue as a time and
        // a negative quest value.
        var data = new PlayerData
        {
            mIsInitialized = true, mIsStarted = true, mLevel = 97, mGold = 1234567, mPlayerCharacterName = "Fern \"の\" Moss", mPlayerTownName = "Mossbell",
            mListItemParam = Make(500, static i => new PlayerItemParameter { mItemId = 1000 + i, mCount = i, mTimeGetFirst = 1700000000, mTimeGetLast = 1760000000 + i }),
            mListSpiritStock = Make(300, static i => new PlayerSpiritParameter { mSpiritId = i + 1, mLevel = i % 100, mExp = 7 * i, mSkillLevel = 3, mTimeGet = 1750000000 + i }),
            mListQuest = Make(300, static i => new PlayerQuestParameter { mQuestId = i + 1, mStatus = CQuestEnum.QUEST_STATUS.QUEST_COMPLETE, mFirstProgress = 10, mProgress = 50, mLastProgress = 50 }),
            mListRequest = Make(300, static i => new PlayerRequestParameter { mRequestId = i, mNeedItemId = 1000 + i, mNeedNum = 3 }),
            mListCardCollectionParam = Make(40, static i => new PlayerCardCollectionParameter { mCardId = i, mIsOpen = true, mIsHave = [.. Enumerable.Repeat(true, 12)] }),
            mListLocateParam = Make(80, static i => new PlayerCharacterLocateParameter { mCharacterId = 101 + i, mLocateNo = 2 }),
            mListDiscoveredItem = Make(500, static i => 1000 + i), mListPictureBookCheckedItem = Make(500, static i => 1000 + i),
            mListDiscoveredFurniture = Make(600, static i => i), mListPictureBookCheckedFurniture = Make(600, static i => i), mListDiscoveredRecipe = Make(150, static i => i),
            mListFavoriteFurniture = [(12, 0), (12, 3)],
            mDictionaryLoveParam = Make(60, static i => new PlayerLoveParameter { mLevel = 9, mExp = i, mListLevelUp = [8, 9], mVitality = 17, mLastTalkTime = "20260401" }).Index().ToDictionary(static v => 101 + v.Index, static v => v.Item),
            mDictionaryBuildingParam = Make(40, static i => new PlayerTownBuildingParameter(200001 + i, i)).Index().ToDictionary(static b => b.Index, static b => b.Item),
            mDictionaryFurnitureParam = Make(2400, static i => new PlayerFurnitureParameter { mCount = 5, mPlaced = 1, mTimeGetFirst = 1700000000, mTimeGetLast = 1760000000 }).Index().ToDictionary(static f => (f.Index / 4, f.Index % 4), static f => f.Item),
            mDictionaryStageParam = Make(250, static i => new PlayerFieldStageParameter { mIsChallenge = true, mIsAttain = true, mAttainMissionNum01 = i }).Index().ToDictionary(static s => s.Index, static s => s.Item),
            mDictionaryLandParam = Make(40, static i => new PlayerLandParameter { mIsAppear = true, mPointId = 101 * i }).Index().ToDictionary(static l => l.Index, static l => l.Item),
            mDictionaryTutorialComplete = Enum.GetValues<CTutorialData.TUTORIAL_TYPE>().ToDictionary(static type => type, static _ => true),
            mDictionaryDisplayStartTimeFurniture = Make(600, static i => i).ToDictionary(static id => id, static id => 1700000000L + id),
            mDictionaryRecipeCookTimeLast = new() { [3] = long.MaxValue },
            mDictionaryQuestValue = new() { [17] = -4 },
        };
        // Room is called three times so that no two floors share their dictionaries.
        data.mFurnitureLayoutRoom1F = Room();
        data.mFurnitureLayoutRoom2F = Room();
        data.mFurnitureLayoutRoomB1 = Room();
        data.mLastFieldPlayerParam.Initialize();
        // The deck's array already exists in a new PlayerData, so single cells are set here; the
        // others keep their initial values.
        data.mArraySpiritDeck[0, 0] = 3;
        data.mArraySpiritDeck[4, 2] = -1;
        return data;
    }

    /// <summary>
    /// Calls make with 0 to count - 1 and fills the list at once; a count of 0 gives an empty list.
    /// </summary>
    static List<T> Make<T>(int count, Func<int, T> make) => [.. Enumerable.Range(0, count).Select(make)];

    /// <summary>Every tile of a large room is taken.</summary>
    static PlayerFurnitureLayoutParameter Room()
    {
        // The key is 100 * x + z, so x = 3 and z = 5 give 305. With z below 100 no two of the 256
        // tiles share a key, which ToDictionary would refuse. The query is lazy and runs once for
        // each dictionary below, with the same keys both times.
        var tiles = from x in Enumerable.Range(0, 16) from z in Enumerable.Range(0, 16) select 100 * x + z;
        return new()
        {
            mWallPaperFurnitureId = 101, mFloorPaperFurnitureId = 102,
            mLayout = tiles.ToDictionary(static tile => tile, static tile => new PlayerFurnitureLayoutData(tile, 1, 2, 3)),
            mLayoutChip = tiles.ToDictionary(static tile => tile, static tile => new PlayerFurnitureLayoutData(tile)),
        };
    }
}
