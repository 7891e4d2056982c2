using static Game.Lobby.LobbyPopupController;

namespace Game.Lobby;

/// <summary>How the last period of the rival ranking ended.</summary>
public sealed class RivalRankingResultPopupState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.RivalRankingStart;

    public override void Run()
    {
        if (Take(ref Me.newRivalRankingResult)) Show(EFormType.RivalRankingViewPopup, EndFromResult);
        else End();
    }

    private void EndFromResult()
    {
        Cache.ControlTower?.TimeStamp_Ranking = cAppControl.LongAgo;
        End();
    }
}

/// <summary>Fetches the rival ranking when it is stale, and tells when a new period has begun.</summary>
public sealed class RivalRankingStartPopupState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    protected override eLobbyPopup? Next => eLobbyPopup.Quest;

    private static RivalRankingState Known => Me.CachedRivalRankingInfo?.State ?? RivalRankingState.Start;

    public override void Run()
    {
        if (Cache.ControlTower is { NeedToRefreshRanking: true })
        {
            ArenaRpcHelper.GetRivalRankingInfo(OnReply);
            return;
        }
        ShowInLobby();
        End();
    }

    private static void ShowInLobby() => MainForm.OrNull()?.RefreshRivalRankingInfo(Known != RivalRankingState.None);

    private void OnReply(vRivalRankingInfo? rivals, Exception? failure)
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        // After the message, which makes everything stale: he would be told again as soon as he has closed it.
        Cache.ControlTower?.TimeStamp_Ranking = Clock.RealNow;
        if (rivals?.StateInfo is not { } period)
        {
            End();
            return;
        }
        var hasBegun = Known is not (RivalRankingState.Start or RivalRankingState.End) && period.State == RivalRankingState.Start;
        (period.BeforeMyRank, Me.BeforeRivalRank) = (Me.BeforeRivalRank, period.CurMyRank);
        (Me.CachedRivalRankingInfo, Me.CachedRivalRankings) = (period, rivals.RivalRankings ?? []);
        ShowInLobby();
        if (!hasBegun || !IsAtHome) End();
        else if (Show(EFormType.RivalRankingStartPopup, AfterStart) is RivalRankingStartPopup popup)
            popup.Init(period.RemainTime, Me.CachedRivalRankings.Count);
    }

    private void AfterStart() => EndOrTeach(TutorialCode.RivalRanking, static main => main.PlayTutorialRivalRanking());
}
