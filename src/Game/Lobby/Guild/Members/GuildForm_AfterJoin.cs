/*
 * Loads one guild and draws it with the page that is open. Show settles whether the player is a
 * member or a visitor, and with that the guild's number and the tabs he gets. OnSelect then draws
 * a member's guild from the cache, or calls ProcessRpc to ask for guild, members and rank. Both
 * ways fill GuildInfo, GuildMembers and GuildRank and end in SetGuildData, which passes them to
 * the card, the buffs and the current page. A failed loading ends in Fail, which leaves the screen
 * if the guild no longer exists.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>A guild from the inside: within <see cref="GuildForm"/> for its members, and as a screen of its own for a visitor.</summary>
public sealed partial class GuildForm_AfterJoin : BaseTabForm
{
    public enum GUILD_TAB { INFO, BOARD, MANAGEMENT }

    private const int MostMembers = 100;

    public GuildCommonInfo GuildCommonInfoObj;
    public GuildBuffInfo BuffInfoObj;
    public SceneObject Bg, NewManageTabObj, NewAttendanceRewardObj;
    /// <summary>The row of a member's daily business, below the pages.</summary>
    public SceneObject Deeds;
    public SceneObject FlagBtnObj, RewardBtnObj, GuildOutBtnObj, JoinBtnObj;
    public Label AttendanceButtonLabel, JoinButtonLabel;

    private BaseTab? curBaseTab;
    private List<vt_GuildMember>? GuildMembers;
    private int GuildId, GuildRank;
    /// <summary>Counts the loadings, so that answers to an older one are dropped.</summary>
    private int loading;

    public override EFormType Type => EFormType.GuildForm_AfterJoin;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.LobbyMainForm_08;
    public bool IsVisitor { get; private set; }
    /// <summary>None until it is loaded.</summary>
    public vt_Guild? GuildInfo { get; private set; }
    public bool IsMaster => !IsVisitor && Me.GetSelectedGuildMemberInfo()?.Grade == (int)GuildForm.MemberGrade.Master;

    private static UserCache Me => Cache.Me;
    /// <summary>
    /// Without a selected player the level is null, which makes the comparison false.
    /// </summary>
    private static bool MayJoinOne =>
        Me.GetSelectedGuildInfo() is null && Me.SelectedPlayer?.Level >= UIHelper.GetSystemVariable(SystemVariable.GuildJoinNeedLevel);
    private static bool IsRewardReady => Me.CachedGuildEnterance?.State == GuildAttendanceRewardState.Ready;
    /// <summary>
    /// It is -1 for a visitor or when nothing is cached. A visitor may hold a grade in his own
    /// guild, which must not count in this one.
    /// </summary>
    private GuildForm.MemberGrade Grade => (GuildForm.MemberGrade)(IsVisitor ? -1 : Me.CachedGuildEnterance?.Grade ?? -1);

    /// <summary>A private guild only says that it is.</summary>
    public static void Visit(vt_Guild guild)
    {
        if (guild.IsPrivateGuild) SayPrivate();
        else Visit(guild.GuildId);
    }

    /// <summary>
    /// The form is opened by type and takes no arguments, so the guild's number is left in the
    /// cache, where Show picks it up. It must be set before the form opens.
    /// </summary>
    public static void Visit(int guildId)
    {
        (Me.IsGuildVisitor, Me.VisitorGuildId) = (true, guildId);
        UIManager.BaseScene!.ShowFormType(EFormType.GuildForm_AfterJoin, false);
    }

    public override void Show()
    {
        // The place in the scene decides: inside a GuildForm the player is a member, anywhere else
        // a visitor.
        IsVisitor = this.Above<GuildForm>() == null;
        // A member without a cached guild gets 0, for which ProcessRpc asks nothing.
        GuildId = IsVisitor ? Me.VisitorGuildId : Me.CachedGuildEnterance?.GuildId ?? 0;
        Bg.IsActive = IsVisitor;
        toggles[(int)GUILD_TAB.BOARD].Owner.IsActive = !IsVisitor;
        toggles[(int)GUILD_TAB.MANAGEMENT].Owner.IsActive = Grade >= GuildForm.MemberGrade.SubMaster;
        base.Show();
    }

    public override void OnSelect()
    {
        curBaseTab = TabControls[ShownTab];
        CheckUIActive();
        // The cache holds the player's own guild, so a visitor has to ask. A member asks only
        // while his guild or its member list is missing there.
        if (!IsVisitor && Me.GuildMemberList is not null && Me.GetSelectedGuildInfo() is not null) SetGuildDataInfo();
        else ProcessRpc();
    }

    /// <summary>Asks for the guild, its members and its rank, and draws when all three have come. The first failure ends it.</summary>
    public void ProcessRpc()
    {
        if (!this || GuildId == 0) return;
        // Each answer lowers missing, 3 to 2 to 1 to 0, in whatever order they come, and only the
        // last one draws.
        var (mine, missing) = (++loading, 3);
        // Answers gather in these locals and reach the fields together, so a loading that fails or
        // is overtaken leaves the guild on screen as it was.
        var (guild, members, rank) = (GuildInfo, GuildMembers, GuildRank);
        GuildRpcHelper.GetGuild(GuildId, IsVisitor, Take<vt_Guild>(answer => guild = answer));
        GuildRpcHelper.GetGuildMembers(GuildId, IsVisitor, 0, MostMembers, Take<List<vt_GuildMember>>(answer => members = answer));
        GuildRpcHelper.GetGuildRankingInfo(GuildId, Take<vGuildRankingInfo>(answer => rank = answer.GlobalRanking));

        Action<T?, Exception?> Take<T>(Action<T> keep) => (answer, failure) =>
        {
            // If ProcessRpc runs again while loading 1 is under way, the counter goes to 2 and the
            // answers that still carry 1 stop here.
            if (!this || mine != loading) return;
            if (failure is not null)
            {
                // Moving the counter on makes the other answers of this loading stale, so Fail
                // runs once even if all three requests fail.
                loading++;
                Fail(failure);
                return;
            }
            keep(answer!);
            if (--missing > 0) return;
            // Who came by a rider's card knew only the guild's number.
            if (IsVisitor && guild!.IsPrivateGuild && GuildId != Me.GetSelectedGuildInfo()?.GuildId)
            {
                // The player's own private guild stays visible to him. One who has no guild
                // compares with null, which differs from every number, and is sent back.
                GoBack(SayPrivate);
                return;
            }
            (GuildInfo, GuildMembers, GuildRank) = (guild, members, rank);
            SetGuildData();
        };
    }

    /// <summary>Draws a member's guild from the cache.</summary>
    public void SetGuildDataInfo()
    {
        // A member list or rank missing from the cache keeps its last loaded value. The guild
        // itself is taken as it is, so when it is missing, SetGuildData draws nothing.
        if (!this) return;
        (GuildInfo, GuildMembers) = (Me.GetSelectedGuildInfo(), Me.GuildMemberList ?? GuildMembers);
        GuildRank = Me.GuildRankingInfo?.GlobalRanking ?? GuildRank;
        SetGuildData();
    }

    public void NewRefresh()
    {
        if (!this) return;
        // Only the master sees this mark, and only when there is a next level and the progress
        // towards it is full, which is 1.
        var mayRise = IsMaster && GuildInfo is { } guild && GuildLevels.Next(guild) is not null && GuildLevels.Progress(guild) >= 1;
        var hasRequests = Me.CachedGuildEnterance?.ExistRequestJoin == true;
        (NewAttendanceRewardObj.IsActive, NewManageTabObj.IsActive) = (IsRewardReady, mayRise || hasRequests);
        AttendanceButtonLabel.Text = Text(IsRewardReady ? UI_MESSAGE.GuildMainAttendenceGet : UI_MESSAGE.GuildMainAttendenceInfo);
        // These two marks sit inside the management page, so they are set only while it is the
        // open one.
        if (curBaseTab is GuildEditTab page) (page.NewLvUpObj.IsActive, page.NewRequestJoinObj.IsActive) = (mayRise, hasRequests);
    }

    private static void SayPrivate() => Say(Text(UI_MESSAGE.GuildMemberOff));

    private void Fail(Exception failure)
    {
        // Only a missing guild closes the screen. After other failures a popup tells of it and the
        // screen stays.
        if (failure is not Orin2Exception { ErrorCode: ContentsErrorCode.GuildNotFound } gone)
        {
            RpcExceptionHandling.ShowCommonPopup(failure);
            return;
        }
        if (!IsVisitor) Me.HasGuildNews = true;
        // Otherwise the list of recommended guilds would go on offering one that is gone.
        Me.RecommendGuildList?.RemoveAll(guild => guild.GuildId == GuildId);
        GoBack(() => GuildForm.ShowErrorPopup(gone));
    }

    /// <param name="tell">Waits until the screen before this one stands, whose opening closes all dialogs.</param>
    private void GoBack(Action tell)
    {
        // The root is held and runs the routine, because this form is closed before the message is
        // due.
        var root = Root!;
        root.ClearDialog();
        if (root.IsBasePopup()) root.OnForceBack();
        root.OnForceBack();
        root.StartRoutine(Tell());

        IEnumerator Tell()
        {
            while (root.IsLoadingUI) yield return null;
            tell();
        }
    }

    private void CheckUIActive()
    {
        // Runs on a change of tab, when the guild may not be loaded yet, and again from
        // SetGuildData once it is. Until then the card and the row of deeds stay hidden.
        var (isKnown, isOnInfo) = (GuildInfo is not null, curBaseTab is GuildInfoTab);
        GuildCommonInfoObj.Owner.IsActive = isKnown && curBaseTab is not GuildEditTab;
        Deeds.IsActive = GuildCommonInfoObj.Owner.IsActive && !IsVisitor;
        RewardBtnObj.IsActive = isOnInfo;
        FlagBtnObj.IsActive = isOnInfo && Grade == GuildForm.MemberGrade.Master;
        GuildOutBtnObj.IsActive = isOnInfo && !IsVisitor && Grade != GuildForm.MemberGrade.Master;
        // A join type that is not loaded yet is null and fails the comparison, so the button waits
        // for the guild.
        JoinBtnObj.IsActive = IsVisitor && MayJoinOne && GuildInfo?.JoinType > (int)GuildForm.JoinType.CantJoin;
        var isOpen = GuildInfo?.JoinType == (int)GuildForm.JoinType.FreeJoin;
        JoinButtonLabel.Text = Text(isOpen ? UI_MESSAGE.GuildInviteMailAcceptButton : UI_MESSAGE.GuildAskToJoin);
    }

    private void SetGuildData()
    {
        // Guild and members are both needed, so nothing is drawn until both are there.
        if (GuildInfo is not { } guild || GuildMembers is null) return;
        CheckUIActive();
        NewRefresh();
        GuildCommonInfoObj.SetGuildCommonInfo(guild, IsVisitor);
        GuildCommonInfoObj.SetGuildRank(GuildRank);
        SetGuildCoin();
        // Members without a profile are left out here, since the rows read it; the list can
        // therefore be shorter than the guild's own member count.
        var members = SortBasic(GuildMembers);
        if (curBaseTab is GuildInfoTab roll) roll.SetGuildMembers(guild, members, IsVisitor);
        else if (curBaseTab is GuildEditTab page) page.SetGuild(guild, members);
        // What follows reads the player's own membership, which has no meaning in a guild that he
        // only visits.
        if (IsVisitor) return;
        BuffInfoObj.SetBuffInfo(guild, Me.GetSelectedGuildMemberInfo());
        GuildForm.CheckPopupMsgs();
    }

    /// <summary>The player himself, then whoever was here last.</summary>
    private static List<vt_GuildMember> SortBasic(List<vt_GuildMember> members) =>
    [
        .. members.Where(member => member.Profile is not null)
            .OrderByDescending(member => (member.Profile.PlayerId == Cache.SelectedPlayerid, member.Profile.LastLoginDt)),
    ];
}
