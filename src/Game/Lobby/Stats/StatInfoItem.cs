namespace Game.Lobby;

/// <summary>A rider's standing in the arena, above his stats.</summary>
public sealed class StatInfoItem : Component
{
    public Label ArenaNameLabel, ArenaPointLabel, ArenaSeasonTotalWinLabel;
    public UIDraggablePanel2 statInfosScrollView;
    public SceneObject CloseObj;

    private Action? OnCallback;

    /// <param name="close">None hides the close button.</param>
    public void UpdateData(CharacterStatList stats, int arenaRank, int arenaPoints, int seasonWins, Action? close = null)
    {
        (OnCallback, CloseObj.IsActive) = (close, close is not null);
        ArenaNameLabel.Text = ArenaShowUtil.GetArenaName(arenaRank);
        ArenaPointLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaScroe, arenaPoints);
        ArenaSeasonTotalWinLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustNumWin, seasonWins);
        statInfosScrollView.Fill<StatInfoListItem>(stats.GetStatCount(), (row, i) => row.UpdateStat(stats.GetStatFromIndex(i)!, i));
    }

    public void OnClose() => OnCallback?.Invoke();
}
