namespace Game.Lobby;

/// <summary>The start or the end of a season in figures, beside the banner of the player's arena.</summary>
public sealed class ArenaSeasonStartFinishPopup : BasePopupForm
{
    public SceneObject StartObj, FinishObj;
    /// <summary>The places in the world and among the nations, which a regional season has not.</summary>
    public SceneObject GlobalRewardObj;
    public Label ArenaNameLabel, ArenaPointLabel, LocalRankLabel, GlobalRankLabel, NationRankLabel;
    public Transform FlagPositionOb;
    public Action? OnCloseCallback;

    public override EFormType Type => EFormType.ArenaSeasonStartFinishPopup;

    public void SetData(bool isStart)
    {
        if (!isStart) ArenaRpcHelper.RequestRankReward(this.Then<vRewardArenaRanking>(SetFinishGlobalData));
        else if (Cache.Me.ArenaInfo is { } info) Reveal(StartObj, info.ArenaPoint, "UI_Arena_Start");
    }

    public void SetFinishGlobalData(vRewardArenaRanking season)
    {
        SetFinishChinaData(season);
        GlobalRewardObj.IsActive = true;
        (GlobalRankLabel.Text, NationRankLabel.Text) = (Place(season.GlobalRanking), Place(season.NationRanking));
    }

    /// <summary>For a season that is ridden in one region only.</summary>
    public void SetFinishChinaData(vRewardArenaRanking season)
    {
        Reveal(FinishObj, season.ArenaPoint, "UI_Arena_End");
        (GlobalRewardObj.IsActive, LocalRankLabel.Text) = (false, Place(season.LocalRanking));
        SimpleToastPopup.Tell(UI_MESSAGE.SeasonIsOver);
    }

    public override void OnClose()
    {
        base.OnClose();
        BaseDialog.RunOnce(ref OnCloseCallback);
    }

    private static string Place(int ranking) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.RankCount_001, ranking);

    private void Reveal(SceneObject view, int points, string sound)
    {
        var rank = Cache.Me.SelectedPlayer!.ArenaRank;
        view.IsActive = true;
        ArenaNameLabel.Text = ArenaShowUtil.TitleOfArena(ArenaShowUtil.GetArenaId(rank));
        ArenaPointLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SeasonPoints, points);
        ArenaShowUtil.RaiseBanner(rank, FlagPositionOb);
        SoundController.I.playOneShot("UI", sound, 0);
    }
}
