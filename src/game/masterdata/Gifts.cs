/*
 * Describes what characters give in return for presents, in rows that a character names by
 * mCharacterReturnGiftId. The record keeps its choices as flat, numbered columns, and the
 * properties gather these into arrays in which an index stands for a choice. Columns collects only
 * fields, so the properties don't count as columns.
 */
using static Mossbell.Game.CItemCategoryData;
using static Mossbell.Game.CItemCategoryData.ITEM_CATEGORY;

namespace Mossbell.Game;

/// <summary>
/// What a villager gives back for a present: something of the kinds marked here, more for the favourite item and on
/// their birthday. Chances are in percent; what is left to 100 falls to the first.
/// </summary>
[Folder("Character")]
public abstract class CCharacterReturnGiftData : Table<CCharacterReturnGiftData.SCharacterReturnGiftData>
{
    public static TableRows<int, SCharacterReturnGiftData>? mCharacterReturnGiftDataStructDic => Rows;

    public struct SCharacterReturnGiftData
    {
        public int mCHARACTER_RETURN_GIFT_ID;
        /// <summary>
        /// ReturnKinds pairs these flags with their categories, so a new flag has no part in its
        /// result until it is listed there. With only mVegetable and mMeat set it gives VEGETABLE
        /// and MEAT; with none set it is empty.
        /// </summary>
        public bool mWood, mStone, mFloat, mVegetable, mBud, mSeed, mPotato, mJewel, mSeafood, mMeat;
        /// <summary>
        /// The second and third rates fix the share of the first: with 30 and 20 there, the first
        /// choice gets 50.
        /// </summary>
        public int mGiftItemRate1, mGiftNumRate1, mGiftItemRate2, mGiftNumRate2, mGiftItemRate3, mGiftNumRate3;
        [KeyOf<CItemData>] public int mFavoriteItemId;
        /// <summary>
        /// The attribute marks only the item. The amount and the rate are plain numbers in a
        /// declaration of their own.
        /// </summary>
        [KeyOf<CItemData>] public int mFavoriteReturnItemId1; public int mReturnItemNum1, mFavoriteReturnRate1;
        [KeyOf<CItemData>] public int mFavoriteReturnItemId2; public int mReturnItemNum2, mFavoriteReturnRate2;
        [KeyOf<CItemData>] public int mFavoriteReturnItemId3; public int mReturnItemNum3, mFavoriteReturnRate3;
        [KeyOf<CItemData>] public int mbirthdayReturnItem; public int mbirthdayReturnItemNum;

        /// <summary>What the villager may answer an ordinary present with.</summary>
        public readonly ITEM_CATEGORY[] ReturnKinds =>
        [
            .. from kind in new[] { (mWood, WOOD), (mStone, STONE), (mFloat, FLOAT), (mVegetable, VEGETABLE), (mBud, BUD), (mSeed, SEED), (mPotato, POTATO), (mJewel, JEWEL), (mSeafood, SEAFOOD), (mMeat, MEAT) }
               where kind.Item1 select kind.Item2,
        ];
        /// <summary>
        /// Builds a new array on each read, so a caller that changes it doesn't touch the row.
        /// </summary>
        public readonly int[] GiftItemRates => [mGiftItemRate1, mGiftItemRate2, mGiftItemRate3];
        public readonly int[] GiftNumRates => [mGiftNumRate1, mGiftNumRate2, mGiftNumRate3];
        /// <summary>
        /// An index here belongs to the same index in FavoriteReturnRates, so both have to keep one
        /// order. A choice whose item is below 0 stays in the array, which keeps the two aligned.
        /// </summary>
        public readonly (int Item, int Num)[] FavoriteReturns => [(mFavoriteReturnItemId1, mReturnItemNum1), (mFavoriteReturnItemId2, mReturnItemNum2), (mFavoriteReturnItemId3, mReturnItemNum3)];
        public readonly int[] FavoriteReturnRates => [mFavoriteReturnRate1, mFavoriteReturnRate2, mFavoriteReturnRate3];
    }
}

/// <summary>Read, and asked by nothing.</summary>
[Folder("Character")]
public abstract class CCharacterFriendGiftData : Table<CCharacterFriendGiftData.SCharacterFriendGiftData>
{
    public static TableRows<int, SCharacterFriendGiftData>? mCharacterFriendGiftDataStructDic => Rows;

    public struct SCharacterFriendGiftData
    {
        public int mFRIEND_GIFT_ID;
        public int mFriendGiftItemRate1, mFriendGiftNum1, mFriendGiftItemRate2, mFriendGiftNum2, mFriendGiftItemRate3, mFriendGiftNum3;
        [KeyOf<CItemData>] public int mFriendGiftItemId1, mFriendGiftItemId2, mFriendGiftItemId3;
    }
}
