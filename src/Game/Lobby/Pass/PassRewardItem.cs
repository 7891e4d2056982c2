namespace Game.Lobby;

/// <summary>One level of the track.</summary>
public sealed class PassRewardItem : UIScrollListBase
{
    public PassSlot[] Items = [];
    public Label levelLabel;

    /// <summary>The line that joins it to its neighbours, and its head once it is reached.</summary>
    public SceneObject LineBg, Reached;

    private Action? pressed;

    public void SetData(PassTrack track, int position, Action<l_BattlePass> press, bool showLine)
    {
        var (row, isReached) = (track.Levels[position], position < track.Level);
        pressed = () => press(row);
        levelLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassLevel, row.Level);
        levelLabel.Colour = isReached ? Palette.Gold : Palette.Quiet;
        (LineBg.IsActive, Reached.IsActive) = (showLine, isReached);
        foreach (var (slot, item) in Items.Index()) item.Show(track, position, slot);
    }

    public void ClickItem() => pressed?.Invoke();
}
