/*
 * Fills one prefab with several layouts, for buying, selling, viewing, giving and planting, and
 * reports the player's choice through delegates. Each public setup method goes through Begin,
 * directly or by way of SetItem, which starts the layout's animation and stores the shop type; the
 * layouts with a quantity then end with BeginCount. From there OnClickChangeItemNum keeps the
 * chosen number in range and passes on to ChangeItemNum or ChangeFurnitureNum, which write the
 * price and decide whether the button can be pressed. These steps share mShopType, mIsItem,
 * mStockNum and mItemNum, so a setup method must set them before counting begins. The manager
 * shows a message window alongside.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.CUiCommonAtlasData.ICON_COMMON;
using static Mossbell.Game.DefineSanctuary;
using static Mossbell.Game.UIItemShoppingController;

namespace Mossbell.Game;

/// <summary>The last look at a thing before it changes hands or is planted, with its description.</summary>
public sealed class UIConfirmationManager() : UIMenuScreen<UIConfirmationController>()
{
    const string MESSAGE = DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_System";

    SceneObject? mMessageSystem;

    public UIConfirmationController? GetConfirmationController() => Controller;
    /// <summary>
    /// Gives null until Open has fetched the message window.
    /// </summary>
    public UIMessageSystemController? GetMessageSystemController() => mMessageSystem.Alive()?.Get<UIMessageSystemController>();

    public override void Load()
    {
        // The message window is a prefab of its own, so it is loaded along with the one that
        // belongs to this screen.
        ResourceLoader.Load(MESSAGE, DefineResource.RESOURCE_CATEGORY.UI);
        base.Load();
    }

    public override void Open()
    {
        base.Open();
        GetWindowMenuController()?.SetReturnButton(true);
        mMessageSystem = UIManager.GetMessageSystem();
        mMessageSystem.SetActive(true);
    }

    public override void Close()
    {
        base.Close();
        // The window is switched off but the reference is kept; the next Open fetches it again.
        mMessageSystem.Alive()?.SetActive(false);
    }
}

/// <summary>Changes nothing itself, and stays open: whoever opened it hears of the choice and of how many.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Confirmation")]
public sealed class UIConfirmationController : UIPart
{
    public delegate void DecideDelegate(int item_num);
    public delegate void ItemHintDelegate(int item_id);

    /// <summary>Seconds until a held button counts on, and between its steps.</summary>
    const float HOLD = 0.3f;
    const int STEP_HELD = 10;

    [At] Animator mAnimator = null!;
    [At("Above/ItemName/Text_ItemName")] Text mTextName = null!;
    [At("Above/ItemName/Text_Title")] Text mTextItemTitle = null!;
    [At("Above/ItemName/Sprite_Favorite")] Image mImageFavorite = null!;
    [At("Above/Have/Text_Number")] Text mTextHave = null!;
    [At("Above/Have/Post/Text_Number_Post")] Text mTextHavePost = null!;
    [At("Above/Money/Text_Money")] Text mTextMoney = null!;
    [At("Above/Size/Text_Number")] Text mTextSize = null!;
    [At("Above/ItemPlant/Text_ItemName")] Text mTextFruitName = null!;
    [At("Above/Have_Fruit/Text_Number")] Text mTextFruitHave = null!;
    [At("Above/Time/Text_Time")] Text mTextTime = null!;
    [At("Middle/SmallWindow/Icon_Item")] Image mImageIcon = null!;
    [At("Middle/SmallWindow_Fruit/Icon_Item")] Image mImageIconFruit = null!;
    [At("Above/SeedArrow/Sprite_SeedIcon")] Image mImageIconSeed = null!;
    [At("Below/Button_Hint")] UIButtonController mButtonControllerHint = null!;
    [At("Below/Count/Text_Number")] Text mTextItemNumTitle = null!;
    [At("Below/Count/Text_Volume")] Text mTextItemNum = null!;
    [At("Below/Count/Button_Up")] UIButtonControllerTouch mButtonControllerItemNumUp = null!;
    [At("Below/Count/Button_Down")] UIButtonControllerTouch mButtonControllerItemNumDown = null!;
    [At("Below/Button_Buy/Text_Button")] Text mTextDecide = null!;
    [At("Below/Button_Buy")] UIButtonController mButtonControllerDecide = null!;
    /// <summary>
    /// The colours the prefab came with, needed to undo the warning colour once the player can pay
    /// or carry the goods again.
    /// </summary>
    Color mTextMoneyDefaultColor, mTextItemNumDefaultColor;

    ITEM_SHOP_TYPE mShopType;
    /// <summary>
    /// Which of the two ids is in use depends on mIsItem; the other may still hold the value of an
    /// earlier setup.
    /// </summary>
    int mItemId, mLayoutObjectId;
    /// <summary>How many there are to sell, and how many of them are chosen.</summary>
    int mStockNum, mItemNum = 1;
    /// <summary>
    /// Chooses between item and furniture rules, both for the upper limit of the count and for the
    /// price.
    /// </summary>
    bool mIsItem;
    PlayerDataManager mPlayerDataManager = null!;

    public override void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        (mTextMoneyDefaultColor, mTextItemNumDefaultColor) = (mTextMoney.Color, mTextItemNum.Color);
        SetStep(mButtonControllerItemNumUp, 1);
        SetStep(mButtonControllerItemNumDown, -1);

        // The sign of the step gives the direction: a touch on the lower button changes the count
        // by -1, and holding it by -10 at a time.
        void SetStep(UIButtonControllerTouch button, int step)
        {
            button.SetThreshold(HOLD);
            button.SetInterval(HOLD);
            button.AddListenerOnTouched(() => OnClickChangeItemNum(step));
            button.AddListenerOnTouchedLongUpdate(() => OnClickChangeItemNum(step * STEP_HELD));
        }
    }

    // ---- the layouts ----

    public void SetupItemShop(int item_id, ITEM_SHOP_TYPE shop_type, DecideDelegate? decide_func, ItemHintDelegate? item_hint_func)
    {
        SetItem("Merchant", item_id, shop_type, decide_func, item_hint_func);
        if (shop_type == ITEM_SHOP_TYPE.ITEM_BUY) SetLabels(UI_TEXT_CONFIRMATION_BUY_NUM, ID_UI_TEXT_0000006);
        if (shop_type == ITEM_SHOP_TYPE.ITEM_SELL) SetLabels(UI_TEXT_CONFIRMATION_SELL_NUM, ID_UI_TEXT_0000007);
        // Comes last because the count needs the item, the shop type and the stock that SetItem
        // has stored.
        BeginCount();
    }

    /// <summary>
    /// A plain view of an item: no decision is registered and no counting is started.
    /// </summary>
    public void SetupItemHave(int item_id, ItemHintDelegate? item_hint_func) => SetItem("Have", item_id, ITEM_SHOP_TYPE.ITEM_LIST, null, item_hint_func);

    public void SetupFurniture(int layout_obj_id, int color_num, DecideDelegate? decide_func)
    {
        Begin("Furniture", ITEM_SHOP_TYPE.ITEM_LIST, decide_func);
        // The shop type passed to Begin is ITEM_LIST, so this flag is what makes the count stop at
        // the stock and the price come from the furniture data.
        mIsItem = false;
        mLayoutObjectId = layout_obj_id;
        mTextName.Value = UIManager.GetFurnitureName(layout_obj_id);
        SetFavorite(mPlayerDataManager.IsFavoriteFurniture(layout_obj_id, color_num));
        mImageIcon.SetFurniture(layout_obj_id, color_num);
        mTextHave.Value = Times(mPlayerDataManager.GetLayoutObjectNum(layout_obj_id, color_num));
        // The number shown as owned includes placed pieces, but those can't be sold. With 5 owned
        // and 2 of them placed, the text says 5 and the count stops at 3.
        mStockNum = Math.Max(0, mPlayerDataManager.GetLayoutObjectNumNotIncludedPlaced(layout_obj_id, color_num));
        var furniture = CLayoutObjectData.GetData(layout_obj_id);
        // A piece of 2 by 3 is written as 2, the sign that Times puts in front, and 3.
        mTextSize.Value = furniture.mSizeX + Times(furniture.mSizeZ);
        SetLabels(UI_TEXT_CONFIRMATION_SELL_NUM, ID_UI_TEXT_0000007);
        BeginCount();
    }

    public void SetUpPresent(int item_id, DecideDelegate? decide_func)
    {
        SetItem("Present", item_id, ITEM_SHOP_TYPE.ITEM_LIST, decide_func, null);
        // Replaces the text with a sign that SetItem has just written, so it has to follow that
        // call.
        mTextHave.Value = mStockNum.ToString();
        // The preview assumes that one is given away: with 5 in stock it shows 4.
        mTextHavePost.Value = (mStockNum - 1).ToString();
        mTextDecide.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000019);
        BeginCount();
    }

    /// <param name="sanctuary_district">The farm or the mine.</param>
    public void SetupSeed(int item_id, SANCTUARY_DISTRICT sanctuary_district, DecideDelegate? decide_func)
    {
        SetItem("Seed", item_id, ITEM_SHOP_TYPE.ITEM_LIST, decide_func, null);
        mTextDecide.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000019);
        bool isFarm = sanctuary_district == SANCTUARY_DISTRICT.FARM;
        // Any other district is logged and ends the setup here, with the seed itself already shown
        // but the harvest left unfilled.
        if (!isFarm && sanctuary_district != SANCTUARY_DISTRICT.MINE)
        {
            SystemLog.OutputLogError("聖域の区域指定が不正です.");
            return;
        }
        mTextItemTitle.Value = UIManager.GetCommonUIText(isFarm ? UI_TEXT_CONFIRMATION_ITEM_SEED_01 : UI_TEXT_CONFIRMATION_ITEM_SEED_02);
        mImageIconSeed.Sprite = UIManager.AtlasManager.GetSpriteFromCommonAtlas(isFarm ? SPRITE_SEED_LEAF : SPRITE_SEED_ROCK);
        SetHarvest(CItemGrowthData.GetData(CItemData.GetData(item_id).mItemGrowthId), isFarm);
    }

    /// <summary>What the player hasn't seen yet stays a secret.</summary>
    void SetHarvest(CItemGrowthData.SItemGrowthData growth, bool isFarm)
    {
        // The harvest shown is the first destination item of the growth data.
        int fruit = growth.mDestItemId1;
        var atlases = UIManager.AtlasManager;
        // A random growth never counts as known, even if its first destination item has been
        // discovered, so the name is masked and a random icon is used.
        bool isRandom = growth.mGrowthType == CItemGrowthTypeEnum.GROWTH_TYPE.RANDOM_5, isKnown = !isRandom && mPlayerDataManager.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, fruit);
        var name = UIManager.GetItemName(fruit);
        mTextFruitName.Value = isKnown ? name : UIManager.ConvertTextQuestionMark(name);
        // The owned number is shown even for a fruit not yet discovered; a random growth gets a
        // fixed text in its place.
        mTextFruitHave.Value = isRandom ? UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + UIManager.GetCommonUIText(ID_UI_TEXT_0001010) : Times(mPlayerDataManager.GetItemParamById(fruit).mCount);
        if (isKnown) mImageIconFruit.SetItem(fruit);
        else if (!isRandom) mImageIconFruit.Set(atlases.GetItemIconQuestion(), atlases.GetItemIconQuestionMaterial());
        else if (isFarm) mImageIconFruit.Set(atlases.GetItemIconRandomPotato(), atlases.GetItemIconRandomPotatoMaterial());
        else mImageIconFruit.Set(atlases.GetItemIconRandomJewel(), atlases.GetItemIconRandomJewelMaterial());
        // A growth time of 125 is written as 02, the separator text and 05.
        mTextTime.Value = $"{growth.mGrowthTime / 60:00}{UIManager.GetCommonUIText(ID_UI_TEXT_0001002)}{growth.mGrowthTime % 60:00}";
    }

    void SetItem(string layout, int item_id, ITEM_SHOP_TYPE shop_type, DecideDelegate? decide_func, ItemHintDelegate? item_hint_func)
    {
        Begin(layout, shop_type, decide_func);
        mIsItem = true;
        mItemId = item_id;
        mTextName.Value = UIManager.GetItemName(item_id);
        SetFavorite(mPlayerDataManager.IsFavoriteItem(item_id));
        mImageIcon.SetItem(item_id);
        // Read once for each setup. If the opener changes the stock while the screen stays open,
        // it must call the setup again for the limit and the texts to follow.
        mStockNum = mPlayerDataManager.GetItemParamById(item_id).mCount;
        mTextHave.Value = Times(mStockNum);
        if (item_hint_func is null) return;
        mButtonControllerHint.SetInteractable(true);
        // Reads mItemId at the moment of the click, so the hint concerns the item shown then.
        mButtonControllerHint.SetListenerOnClick(() => item_hint_func(mItemId));
    }

    void Begin(string layout, ITEM_SHOP_TYPE shop_type, DecideDelegate? decide_func)
    {
        mAnimator.Play("UI_Confirmation_Controller_" + layout);
        mShopType = shop_type;
        // The lambda reads mItemNum when the button is pressed, so the opener receives the final
        // count and not the one at setup.
        if (decide_func is not null) mButtonControllerDecide.SetListenerOnClick(() => decide_func(mItemNum));
    }

    void SetLabels(COMMON_UI_TEXT count, COMMON_UI_TEXT decide)
    {
        mTextItemNumTitle.Value = UIManager.GetCommonUIText(count);
        mTextDecide.Value = UIManager.GetCommonUIText(decide);
    }

    void SetFavorite(bool is_favorite) => mImageFavorite.Sprite = UIManager.AtlasManager.GetSpriteFromCommonAtlas(is_favorite ? SPRITE_STAR_ON_02 : SPRITE_STAR_OFF_02);
    static string Times(int num) => UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + num;

    // ---- how many ----

    void BeginCount()
    {
        mItemNum = 1;
        // A variation of 0 plays no sound but still clamps the count and refreshes buttons, texts
        // and price.
        OnClickChangeItemNum(0);
    }

    public void OnClickChangeItemNum(int variation)
    {
        if (variation != 0) UIManager.PlaySE(variation > 0 ? COMMON_SE_SHOP_PLUS : COMMON_SE_SHOP_MINUS);
        // What is given away is limited by the stock, what is bought by ITEM_MAX. Furniture counts
        // as sold whatever the shop type says.
        bool isSold = !mIsItem || mShopType == ITEM_SHOP_TYPE.ITEM_SELL;
        int most = isSold ? mStockNum : DefineCommon.ITEM_MAX;
        // The upper limit is applied last, so with a stock of 7 a step of 10 from 5 gives 7, and
        // with an empty stock the count becomes 0 and not 1. A step of -10 from 5 gives 1.
        mItemNum = Math.Min(Math.Max(mItemNum + variation, 1), most);
        mButtonControllerItemNumDown.SetInteractable(mItemNum > 1);
        mButtonControllerItemNumUp.SetInteractable(mItemNum < most);
        mTextItemNum.Value = Times(mItemNum);
        if (mIsItem) ChangeItemNum(); else ChangeFurnitureNum();
    }

    /// <summary>The player must be able to pay, and to carry them all.</summary>
    public void ChangeItemNum()
    {
        var item = CItemData.GetData(mItemId);
        bool isBuying = mShopType == ITEM_SHOP_TYPE.ITEM_BUY;
        // The cast comes before the multiplication, which is then done in 64 bits: 30,000,000
        // times 99 is 2,970,000,000, more than an int can hold.
        long price = (long)(isBuying ? item.mShopPrice : item.mShopBuyback) * mItemNum;
        if (mShopType != ITEM_SHOP_TYPE.ITEM_LIST) mTextMoney.Value = price.ToString("#,0");
        // The buttons let a buyer count up to ITEM_MAX without regard to what is already owned, so
        // the room is checked here. If ITEM_MAX were 99, an owner of 95 could take 4, and a fifth
        // would block the decision.
        SetDecide(!isBuying || mPlayerDataManager.GetGold() >= price, !isBuying || mStockNum + mItemNum <= DefineCommon.ITEM_MAX);
    }

    public void ChangeFurnitureNum()
    {
        mTextMoney.Value = ((long)CLayoutObjectData.GetData(mLayoutObjectId).mSellMoney * mItemNum).ToString("#,0");
        // Selling needs neither gold nor room, so this puts both texts back to their default
        // colours.
        SetDecide(true, true);
        // Must follow SetDecide, which has just enabled the button; with nothing left to sell it
        // is disabled again.
        mButtonControllerDecide.SetInteractable(mStockNum > 0);
    }

    /// <summary>
    /// Each failed condition colours its own text, so the player sees whether gold or room is
    /// lacking, and either one blocks the button.
    /// </summary>
    void SetDecide(bool hasGold, bool hasRoom)
    {
        mTextMoney.Color = hasGold ? mTextMoneyDefaultColor : DefineColor.COMMON_NOT_ENOUGH;
        mTextItemNum.Color = hasRoom ? mTextItemNumDefaultColor : DefineColor.COMMON_NOT_ENOUGH;
        mButtonControllerDecide.SetInteractable(hasGold && hasRoom);
    }
}
