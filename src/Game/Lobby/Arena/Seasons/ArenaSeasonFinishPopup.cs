namespace Game.Lobby;

using static ArenaShowUtil;

/// <summary>Fetches the reward of the season that has ended, and tells how far the player came; what he earned follows.</summary>
public sealed class ArenaSeasonFinishPopup : BasePopupForm
{
    public Picture ArenaIcon;
    public Label ArenaLevelLabel, ArenaNameLabel, ArenaOrRankLabel;

    private Action? OnCloseCallback;
    private int arenaRank, localRanking;

    public override EFormType Type => EFormType.ArenaSeasonFinishPopup;

    /// <param name="closed">Runs after the rewards, where there are any.</param>
    public void Init(Action closed) => OnCloseCallback = closed;

    public override void Show()
    {
        base.Show();
        ArenaIcon.Owner.IsActive = ArenaNameLabel.Owner.IsActive = false;
        ArenaRpcHelper.RequestRankReward((reward, failure) =>
        {
            if (failure is not null) return;
            if (this) ShowReached(reward!);
            ArenaRpcHelper.GetArenaInfo(TakeNewRank);
        });
    }

    public override void OnClose()
    {
        base.OnClose();
        var (rank, closed) = (arenaRank, OnCloseCallback);
        (arenaRank, OnCloseCallback) = (0, null);
        var rewards = GetArenaId(rank) > 1 ? rootMain!.ShowPopUpType<ArenaRewardPopup>(EPopUpType.ArenaRewardPopup) : null;
        if (rewards) rewards.SetArenaRewardData(rank, localRanking, closed);
        else closed?.Invoke();
    }

    /// <summary>A new season may begin some ranks lower.</summary>
    private static void TakeNewRank(vArenaInfo? info, Exception? failure)
    {
        if (failure is not null) return;
        Cache.Me.SelectedPlayer?.ArenaRank = GetArenaRank(info!.ArenaPoint);
        UIManager.BaseScene.OrNull()?.topHud.OrNull()?.UpdateFrameOrPic();
        Live<LobbyMainForm>.Instance.OrNull()?.RequestArenaInfo();
    }

    private void ShowReached(vRewardArenaRanking reward)
    {
        (arenaRank, localRanking) = (GetArenaRank(reward.ArenaPoint), reward.LocalRanking);
        ArenaIcon.Owner.IsActive = ArenaNameLabel.Owner.IsActive = true;
        SetArenaIcon(arenaRank, 0, ArenaIcon, ArenaLevelLabel, ArenaNameLabel);
        var isTop = arenaRank >= TopRank;
        ArenaOrRankLabel.Text = UIHelper.GetLocalSwitchUI(isTop ? UI_MESSAGE.SeasonPlaceHead : UI_MESSAGE.SeasonArenaHead);
        if (isTop) ArenaNameLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SeasonPlace, localRanking);
    }
}
