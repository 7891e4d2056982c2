namespace Game.Ui;

/// <summary>
/// What the results of all kinds of battle share. A screen sets the values below from its result, calls <see cref="InitResult"/>,
/// <see cref="SetCommonInfo"/> and <see cref="StartAnimationSlider"/>, and shows <see cref="bottomObj"/> when all is told.
/// </summary>
public abstract partial class BaseResultForm : BaseForm
{
    public enum BattleType { PVP, PVE, RAID, SURVIVAL }

    /// <summary>The panel of the outcome comes below it.</summary>
    public SceneObject resultObj;
    /// <summary>The ways out.</summary>
    public SceneObject bottomObj;
    /// <summary>What might help after a defeat.</summary>
    public SceneObject? LoseProposalObj;

    /// <summary>One decimal digit for each star.</summary>
    protected int rank;
    /// <summary>The rider before the battle; the cache has him as he is now.</summary>
    protected int prevExp, prevLv;
    protected bool isWin;
    /// <summary>Seconds that the battle took.</summary>
    protected long time;
    protected List<Buff> BuffItems = [];
    protected int[] timeRankValue = [];
    protected UserResultInfoTab? resultInfo;

    public BattleType battleType { get; protected set; }
    public UserResultInfoTab? UserResultInfo => resultInfo;

    /// <summary>What the <see cref="BattleResultRewardPopup"/> shows.</summary>
    public List<vt_PlayerItem>? rewardList { get; set; }
    /// <inheritdoc cref="rewardList"/>
    public List<vt_PlayerItem>? DestroyedPartsRewardList { get; set; }

    /// <summary>The battle's deeds were reported, so there may be achievements to tell of.</summary>
    public bool SuccessAchievementList { get; private set; }
    /// <summary>The report has ended, well or badly. A way out waits for this at most, never for its success.</summary>
    public bool IsAchievementSyncOver { get; private set; }

    /// <summary>The seconds that the three ranks of time allow.</summary>
    public abstract int[] GetTimeRankValue();

    public void OnSuccessCallbackAchievementRpc() => SuccessAchievementList = IsAchievementSyncOver = true;

    /// <summary>Makes the panel of the outcome.</summary>
    public void InitResult(bool skipInventorySync)
    {
        resultInfo = UserResultInfoTab.MakeInfoTab(battleType, isWin, resultObj);
        if (!skipInventorySync) SyncInventoryItem();
    }

    public static void SyncInventoryItem() => InventoryRpcHelper.GetInventoryItem(FirstFinds.PutOn);

    public void SetCommonInfo()
    {
        if (Cache.Status.IsPVEEctype) return;
        if (isWin && resultInfo is WinResultInfoTab won) won.WinSetCommonInfo(rank);
        resultInfo!.SetCommonInfo(time, prevLv, prevExp, BuffItems);
    }

    public static bool IsLabelNullorSameValue(Label? label, long oldValue, long newValue) => label == null || oldValue == newValue;

    public override void OnClose()
    {
        base.OnClose();
        UISoundPlayer.StopProgressSound();
    }

    protected override void OnCreated()
    {
        if (LoseProposalObj) LoseProposalObj.IsActive = false;
    }

    protected override void OnStarted() =>
        AchievementUtil.BattleResult(OnSuccessCallbackAchievementRpc, () => IsAchievementSyncOver = true);

    /// <summary>A step that fails is reported under the category and thrown on; the player can still leave.</summary>
    protected void Guarded(string category, Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault)
        {
            bottomObj.IsActive = true;
            HttpLoggingUtil.ReportClientLog(category, Cache.Me.Account.AccountId, fault.Message, fault.ToString());
            throw;
        }
    }

    /// <summary>The widgets that name one rider.</summary>
    [Filled]
    public class UserInfo
    {
        public Label GuildName, ID, Level;
        public ProfileItem profile;

        public void ShowGuild(string? name) =>
            (GuildName.Owner.IsActive, GuildName.Text) = (!string.IsNullOrWhiteSpace(name), ForeignText.Line(name));
    }
}
