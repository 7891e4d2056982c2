/*
 * Shows the player's currencies in the top bar and animates changes in their sums. FollowGoods
 * compares the cache with the sums last stored in _GoodsValueList and starts MoneyCounting when
 * one differs, or writes at once through UpdateUnLock while hasAnswer is still false. Both ways
 * end in UpdateUnLock, which stores the present sums and writes the labels. ShowGoods chooses the
 * currencies for a screen and clears hasAnswer, so the first change after it appears without
 * counting. Golden arrows go their own way, through shownArrows, and are never counted up or down.
 */
namespace Game.Lobby;

/// <summary>The currencies. Their labels follow the cache by themselves, and count up or down to a new sum.</summary>
public partial class LobbyTopHud
{
    /// <summary>
    /// The order matters: the values index TopObject, lblValues, the stored sums and the locks, and
    /// two of them give array lengths.
    /// </summary>
    public enum E_TYPE { GOLD, GOLDBAR, SILVERARROW, MYSTERYCRYSTAL, ARENASTONE, GOLDARROW, EVENTCOIN, FRAGMENT, CHAT }

    private const float CountingTime = 0.8f;

    /// <summary>
    /// The currencies compared and animated by sum. Golden arrows are left out because
    /// GetGoodsValue gives 0 for them; Arrows reads them instead.
    /// </summary>
    private static readonly E_TYPE[] Counted = [E_TYPE.GOLD, E_TYPE.GOLDBAR, E_TYPE.ARENASTONE, E_TYPE.EVENTCOIN, E_TYPE.FRAGMENT];

    /// <summary>By <see cref="E_TYPE"/>; none for what a bar does not have.</summary>
    public SceneObject?[] TopObject = [];
    /// <inheritdoc cref="TopObject"/>
    public Label?[] lblValues = [];
    public SceneObject GoldPlusBtn, GoldBarPlusBtn, GoldArrowPlusBtn;

    /// <summary>Where the labels stand, or are counting to.</summary>
    private readonly long[] _GoodsValueList = new long[(int)E_TYPE.CHAT];
    /// <summary>
    /// Its length is the value of GOLDARROW, 5, so only the types before it, GOLD to ARENASTONE and
    /// so on by number, can be locked.
    /// </summary>
    private readonly bool[] isUpdateLocks = new bool[(int)E_TYPE.GOLDARROW];
    /// <summary>What the server's first answer changes is no gain or loss of the player's, so it is not counted.</summary>
    private bool hasAnswer;
    /// <summary>
    /// Holds back a second count while one runs, and keeps an unlock from writing over the moving
    /// labels.
    /// </summary>
    private bool isCounting;
    private long shownArrows;

    public static long GetGoodsValue(E_TYPE type) => Cache.Me.SelectedPlayer is not { } player ? 0 : type switch
    {
        E_TYPE.GOLD => player.Gold,
        E_TYPE.GOLDBAR => Cache.Me.TotalCash,
        E_TYPE.ARENASTONE => player.ArenaToken1,
        E_TYPE.EVENTCOIN => player.EventCoin,
        E_TYPE.FRAGMENT => player.FragmentCount,
        _ => 0,
    };

    /// <summary>While gold or gold bars are locked, <see cref="MoneyInfoUpdate"/> writes neither.</summary>
    public void ActiveUpdateLock(E_TYPE type, bool isLocked)
    {
        isUpdateLocks[(int)type] = isLocked;
        // Sums go on being stored during a lock, so unlocking can write the latest ones. During a
        // count this is left to UpdateUnLock at its end.
        if (!isLocked && !isCounting) MoneyInfoUpdate(_GoodsValueList[(int)E_TYPE.GOLD], _GoodsValueList[(int)E_TYPE.GOLDBAR]);
    }

    /// <summary>Shows the present sums at once.</summary>
    public void UpdateUnLock()
    {
        isCounting = false;
        // Stored even while money is locked; otherwise FollowGoods would find the same difference
        // again and again.
        foreach (var type in Counted) _GoodsValueList[(int)type] = GetGoodsValue(type);
        MoneyInfoUpdate(GetGoodsValue(E_TYPE.GOLD), GetGoodsValue(E_TYPE.GOLDBAR));
        foreach (var type in Counted.Where(type => !IsMoney(type))) Write(type, $"{GetGoodsValue(type):N0}");
        GoldenArrowInfoUpdate();
    }

    public void MoneyInfoUpdate(long gold, long cash)
    {
        // One lock holds back both labels, as they are written together.
        if (isUpdateLocks[(int)E_TYPE.GOLD] || isUpdateLocks[(int)E_TYPE.GOLDBAR]) return;
        Write(E_TYPE.GOLD, GameInfoParser.NumberUnitParse(gold));
        Write(E_TYPE.GOLDBAR, GameInfoParser.NumberUnitParse(cash));
    }

    public void GoldenArrowInfoUpdate()
    {
        // Remembered so that FollowGoods rewrites the label only when the number differs.
        shownArrows = Arrows;
        var most = UIHelper.GetSystemVariable(SystemVariable.GoldenArrowMax);
        // With 3 arrows and a maximum of 5 this reads 3/5; with no maximum set, just 3.
        Write(E_TYPE.GOLDARROW, most > 0 ? $"{shownArrows}/{most}" : $"{shownArrows}");
    }

    public void FragmentInfoUpdate() => Write(E_TYPE.FRAGMENT, $"{GetGoodsValue(E_TYPE.FRAGMENT):N0}");

    public void GoldCoinShopOpen() => OpenShop(DirectType.Money);
    public void GoldBarShopOpen() => OpenShop(DirectType.Cash);
    public void EventCoinShopOpen() => OpenShop(DirectType.GoldArrow);

    private static long Arrows => Cache.Me.SelectedPlayer is null ? 0 : UIHelper.GetGoodsValue(ItemSubCategory.GoldenArrow);

    private static bool IsMoney(E_TYPE type) => type is E_TYPE.GOLD or E_TYPE.GOLDBAR;

    private static void OpenShop(DirectType goods)
    {
        if (!SurvivalUtil.HoldsPlayer()) ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(goods));
    }

    /// <summary>
    /// The first arm must stay ahead of the plain GOLD and GOLDBAR arms, which would hide both in
    /// the inventory. With no screen, every currency is hidden.
    /// </summary>
    private static bool IsShownOn(E_TYPE type, EFormType? screen) => type switch
    {
        // There the bag lends outfits.
        E_TYPE.GOLD or E_TYPE.GOLDBAR when screen is EFormType.InventoryForm => SurvivalUtil.bInnerSurvival,
        E_TYPE.GOLD => screen is EFormType.LobbyMainForm2 or EFormType.ItemEnchantForm or EFormType.ItemAdvancementForm
            or EFormType.ShopNewForm,
        E_TYPE.GOLDBAR => screen is EFormType.LobbyMainForm2 or EFormType.RechargeForm or EFormType.PassForm or EFormType.ShopNewForm,
        E_TYPE.GOLDARROW => screen is EFormType.WorldRaidReadyForm2 or EFormType.PVEChapterForm or EFormType.SurvivalForm
            or EFormType.ShopNewForm,
        E_TYPE.EVENTCOIN => screen is EFormType.ShopNewForm && UIHelper.GetSystemVariable(SystemVariable.EventAchievementOnOff) == 1,
        E_TYPE.FRAGMENT => screen is EFormType.ExchangeForm,
        E_TYPE.CHAT => screen is EFormType.WorldRaidReadyForm2,
        _ => false,
    };

    private void ShowGoods(EFormType? screen)
    {
        foreach (var (i, item) in TopObject.Index()) item.OrNull()?.IsActive = IsShownOn((E_TYPE)i, screen);
        GoldPlusBtn.IsActive = GoldArrowPlusBtn.IsActive = screen is not EFormType.ShopNewForm;
        GoldBarPlusBtn.IsActive = screen is EFormType.LobbyMainForm2 or EFormType.PassForm;
        hasAnswer = false;
        UpdateUnLock();
    }

    private void FollowGoods()
    {
        if (Cache.Me.SelectedPlayer is null) return;
        if (Arrows != shownArrows) GoldenArrowInfoUpdate();
        if (isCounting || !HasSumChanged()) return;
        // Before the first answer a difference is only the cache being filled, so it is written
        // without sound or animation.
        if (hasAnswer) StartRoutine(MoneyCounting());
        else UpdateUnLock();
    }

    private bool HasSumChanged()
    {
        foreach (var type in Counted)
            if (GetGoodsValue(type) != _GoodsValueList[(int)type]) return true;
        return false;
    }

    /// <summary>What changes meanwhile is shown when it ends.</summary>
    private IEnumerator MoneyCounting()
    {
        // Set before the first yield, so the next FollowGoods does not start another count.
        isCounting = true;
        foreach (var type in Counted)
        {
            // The stored sum stays at the old value until UpdateUnLock. If gold goes from 1,000 to
            // 1,500 and reaches 1,700 meanwhile, the label counts to 1,500 and then jumps to
            // 1,700.
            var (from, to) = (_GoodsValueList[(int)type], GetGoodsValue(type));
            if (from == to) continue;
            StartRoutine(UILabelAnimation.Instance.LabelCounting(LabelOf(type), from, to, true, "{0}", null, CountingTime));
            if (IsMoney(type)) UISoundPlayer.PlayLadelUpDownSound(from, to);
            // Only a gain makes the currency's object pulse; a loss just counts down.
            if (to > from) TopObject.ElementAtOrDefault((int)type).OrNull()?.Below<ScaleTween>().OrNull()?.Restart();
        }
        yield return Wait.Seconds(CountingTime);
        yield return null;
        UpdateUnLock();
    }

    private Label? LabelOf(E_TYPE type) => lblValues.ElementAtOrDefault((int)type);

    /// <summary>
    /// A bar without a label for this currency is passed over, so callers need not check.
    /// </summary>
    private void Write(E_TYPE type, string text) => LabelOf(type).OrNull()?.Text = text;
}
