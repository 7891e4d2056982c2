namespace Game.Ui;

/// <summary>The player's row of the rival ranking passes that of the rival whom he has overtaken.</summary>
public sealed class RivalRankingCutSceen : ResultCutScene
{
    public AnimationWrapper anim;
    public SceneObject rivalListItem;
    public Transform myTransform, enemyTransform;
    public Label timerLabel;

    /// <summary>Also writes his new place into the cached ranking. One that lacks him shows the rival alone.</summary>
    public void SetRivalRankingInfo(vRivalRankingStateInfo state, Action? closeCallback)
    {
        OnCloseCallback = closeCallback;
        timerLabel.Text = TimeLeft(state.RemainTime - UIHelper.GetNowServerTime());
        var rivals = Cache.Me.CachedRivalRankings;
        if (rivals.Find(rival => rival.Profile.PlayerId == Cache.SelectedPlayerid) is { } mine)
        {
            (mine.Rank, mine.TotalArenaPoint) = (state.CurMyRank, state.CurMyPoint);
            Place(mine, myTransform);
        }
        if (rivals.Where(rival => rival.Rank > state.CurMyRank).MinBy(rival => rival.Rank) is { } passed) Place(passed, enemyTransform);
        anim.PlayForMode();
        StartRoutine(CloseAtTheEnd());
    }

    public void ClosePopup() => OnClose();

    private static string TimeLeft(TimeSpan left) => StringUtilEx.Replace(LocalSwitch.GetLocalUIString(UI_MESSAGE.RivalRanking_MidTitle2),
        left > TimeSpan.Zero
            ? new { HH = $"{(long)left.TotalHours}", MM = $"{left.Minutes:00}", SS = $"{left.Seconds:00}" }
            : new { HH = "", MM = "", SS = "" });

    private void Place(vRivalRanking rival, Transform anchor) => SceneObjectAllocator.Allocate(rivalListItem, anchor)!.Require<RivalRow>()
        .Show(new() { Profile = rival.Profile, Ranking = rival.Rank, Point = rival.TotalArenaPoint, Level = rival.Profile.Level });

    private IEnumerator CloseAtTheEnd()
    {
        while (anim.IsPlaying) yield return null;
        ClosePopup();
    }
}
