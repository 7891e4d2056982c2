namespace Game.Lobby;

/// <summary>The guild screen: asks where the player stands, and holds the view of a member or of one who seeks a guild.</summary>
public sealed partial class GuildForm : BaseForm
{
    public enum JoinType { CantJoin, FreeJoin, RequestJoin }

    public enum MemberGrade { None = -1, Banish, Normal, SubMaster, Master }

    public enum BuffType { None, ArenaBuff, SuppressBuff, SupplyBuff }

    public SceneObject PositionObj, Offline;

    /// <summary>What the view was made for.</summary>
    private (int GuildId, int Grade) standing;
    private bool isEntering, isCounted;

    public override EFormType Type => EFormType.GuildForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.LobbyMainForm_08;
    public BaseTabForm? GuildTabForm { get; private set; }

    private static UserCache Me => Cache.Me;

    /// <summary>The player's place in the guild has changed, or may have: the screen begins anew.</summary>
    public static void Reenter()
    {
        if (Live<GuildForm>.Instance is var screen && screen) screen.ChangeGuildForm();
        else Me.HasGuildNews = true;
    }

    public override void Show()
    {
        base.Show();
        Live<GuildForm>.Set(this);
        Offline.IsActive = NetworkNevlinController.IsOffline;
        if (Offline.IsActive) return;
        if (Me.CachedGuildEnterance is null || Me.HasGuildNews) Init();
        else LoadGuildInfo();
    }

    public void ChangeGuildForm()
    {
        DestoryForm();
        Init();
    }

    public override void OnClose()
    {
        DestoryForm();
        base.OnClose();
    }

    protected override void OnFrame()
    {
        if (!Me.HasGuildNews || isEntering || GuildTabForm == null) return;
        // Nobody has pressed anything, so a failure leaves the screen as it is.
        Enter(_ => { }, entrance =>
        {
            if ((entrance.GuildId, entrance.Grade) != standing) LoadGuildInfo();
            else if (GuildTabForm is GuildForm_AfterJoin view) view.ProcessRpc();
        });
    }

    private void Init() => Enter(failure =>
    {
        if (failure is Orin2Exception refusal) ShowErrorPopup(refusal, Root!.OnBack);
        else RpcExceptionHandling.ShowCommonPopup(failure);
    }, _ => LoadGuildInfo());

    private void Enter(Action<Exception> failed, Action<GuildEntrance> entered)
    {
        isEntering = true;
        GuildRpcHelper.EnterGuild((entrance, failure) =>
        {
            isEntering = false;
            if (!this) return;
            if (failure is null) entered(entrance!);
            else failed(failure);
        });
    }

    private void LoadGuildInfo()
    {
        DestoryForm();
        BgmUtil.PlayLobbySubBgm();
        standing = (Me.CachedGuildEnterance!.GuildId, Me.CachedGuildEnterance.Grade);
        Me.IsGuildVisitor = standing.GuildId <= 0;
        if (Me.IsGuildVisitor) Me.RemoveGuildAllInfo(Cache.SelectedPlayerid);
        ShowGuildFormWithBeforeJoin(Me.IsGuildVisitor);
        if (Me.IsGuildVisitor || isCounted) return;
        isCounted = true;
        AchievementUtil.IncreaseAchievementCount(AchievementCode.AttendanceGuild, 1);
    }

    private void ShowGuildFormWithBeforeJoin(bool isBeforeJoin)
    {
        var template = isBeforeJoin ? nameof(GuildForm_BeforeJoin) : nameof(GuildForm_AfterJoin);
        var made = SceneObjectAllocator.AllocatePool(template, SystemResourcePath.NewUIAssetBundle, PositionObj.Transform);
        GuildTabForm = made!.Require<BaseTabForm>();
        GuildTabForm.Show();
    }

    private void DestoryForm()
    {
        if (GuildTabForm == null) return;
        var view = GuildTabForm;
        GuildTabForm = null;
        // What the view has opened is about a guild that may be the player's no more.
        if (Root!.IsBasePopup() && Root.currentForm is GuildPopup popup) popup.OnClose();
        view.Owner.DestroyNow();
    }
}
