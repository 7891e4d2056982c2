using static Game.Lobby.LobbyPopupController;

namespace Game.Lobby;

/// <summary>The calendar waits behind its sign on the main screen; here the lobby only hears touches again.</summary>
public sealed class AttendanceState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.ArenaSeason;

    public override void Run()
    {
        EndIgnore();
        End();
    }
}

/// <summary>The end of a season or the start of one; when both are due, the start waits for the next chain.</summary>
public sealed class ArenaSeasonState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    private bool isArenaSeasonStart;

    protected override eLobbyPopup? Next => isArenaSeasonStart ? eLobbyPopup.NationalAthlete : eLobbyPopup.TimeBox;

    public override void Run()
    {
        if (Take(ref Me.newArenaSeasonFinish))
            (Show(EFormType.ArenaSeasonFinishPopup, EndUnlessRewarded) as ArenaSeasonFinishPopup).OrNull()?.Init(End);
        else if (isArenaSeasonStart = Take(ref Me.newArenaSeasonStart))
            (Show(EFormType.ArenaSeasonStartPopup, End) as ArenaSeasonStartPopup).OrNull()?.Init(End);
        else End();
    }

    /// <summary>The rewards hand on themselves, when they have been seen.</summary>
    private void EndUnlessRewarded()
    {
        if (Scenes.First<ArenaRewardPopup>() == null) End();
    }
}

public sealed class LobbyPopupState_NationalAthlete(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.TimeBox;

    public override void Run()
    {
        if (Me.SelectedPlayer is not { NationalAthlete: not 0 }) End();
        else if (Show(EPopUpType.Popup_NationalAthletePopup, End) is Popup_NationalAthletePopup popup) popup.InitNationalAthletePopup(null);
    }
}

/// <summary>A chest that was won, then the star chest.</summary>
public sealed class TimeBoxState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.RivalRankingResult;

    public override void Run()
    {
        // A quest's reward was promised to him first: the chest waits for the next chain.
        if (!IsAtHome || QuestHelper.OwesReward)
        {
            End();
            return;
        }
        // The player may have started or opened it meanwhile.
        var box = Me.newTimeBox is { } won ? LobbyArenaBoxUtil.GetBox(won.Itemuiid) : null;
        Me.newTimeBox = null;
        if (box is { State: TimeBox.cnst_iBoxStateLocked } && !Me.IsAnyOpeningTimeBox()) Announce(ArenaChestOpenPopup.TypeInUse, box, Run);
        else if (Me.GetStarChestBox() is { } starBox && Take(ref Me.newStarBox)) Announce(EPopUpType.ArenaChestOpenPopup, starBox, End);
        else End();
    }

    private static void Announce(EPopUpType type, TimeBox box, Action then) =>
        (Show(type, then) as ArenaChestOpenPopup).OrNull()?.SetBoxInfo(box, false);
}

/// <summary>Where the quest guide has its say.</summary>
public sealed class QuestState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.OpenGuild;

    public override void Run()
    {
        if (TutorialManager.I.SkipsLessons || Cache.ControlTower is not { } control || !(control.NeedToRefreshQuest || QuestHelper.HasNews))
        {
            End();
            return;
        }
        QuestHelper.QuestPopupCloseCallback = End;
        QuestRpcHelper.CheckOngoingQuest(failure =>
        {
            control.TimeStamp_Quest = Clock.RealNow;
            QuestHelper.ComeHome();
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else MainForm.OrNull()?.SetAcitveQuestButton(!Me.isQuestEmpty);
        });
    }
}

public sealed class OpenGuildState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.GuestChecking;

    public override void Run()
    {
        if (!Take(ref Me.OpenGuild) || !FormCatalogue.Has(EFormType.GuildForm) || NetworkNevlinController.IsOffline) End();
        else if (Show(EFormType.ContentsEventPopup, Teach) is ContentsEventPopup popup) popup.Init("Icon_Guild");
    }

    private void Teach() => EndOrTeach(TutorialCode.Guild, static main => main.PlayTutorialGuild());
}

public sealed class GuestLoginState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.EventPopup;

    public override void Run() => new GuestLoginChecker().StartGameCenterLoginChecker(End);
}
