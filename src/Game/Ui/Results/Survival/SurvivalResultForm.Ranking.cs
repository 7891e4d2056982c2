namespace Game.Ui;

/// <summary>The places of all who took part, and the way out.</summary>
public sealed partial class SurvivalResultForm
{
    /// <summary>Seconds from the result to the ranking, which opens by itself.</summary>
    public int RankingPopupTiming = 2;

    private List<vt_Profile>? listMember;

    /// <summary>The ranking is still to come: nobody leaves before he has seen it.</summary>
    private bool bShowRankingPopup;

    public void OnExitButton()
    {
        if (bShowRankingPopup || IsLeaving) return;
        SurvivalManager.I.LeaveSurvival();
        StartRoutine(GotoLobby());
    }

    public void OnRankingPopupButton()
    {
        if (!bShowRankingPopup) showRankingPopup();
    }

    private IEnumerator TellRanking()
    {
        bShowRankingPopup = true;
        yield return Wait.Seconds(RankingPopupTiming);
        showRankingPopup();
        bShowRankingPopup = false;
    }

    /// <summary>First those who still ride, then the fallen by their places.</summary>
    private void showRankingPopup()
    {
        var run = SurvivalManager.I;
        listMember ??= [.. run.DicMatchUser.Values.OrderBy(rider => run.DicDeadUser.GetValueOrDefault(rider.PlayerName, -1))];
        rootMain!.ShowPopUpType<SurvivalRankPopup>(EPopUpType.SurvivalRankPopup).OrNull()?.Init(listMember);
    }
}
