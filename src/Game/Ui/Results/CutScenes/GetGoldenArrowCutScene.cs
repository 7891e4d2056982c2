namespace Game.Ui;

public sealed class GetGoldenArrowCutScene : RewardCutScene
{
    private const int UsualMaximum = 30;

    public Label RewardCountLabel, CurrentCountLabel;

    /// <param name="count">Arrows that the cache does not have yet.</param>
    public void SetInfo(int count, Action? onClose)
    {
        Begin(onClose);
        if (count == 0) return;
        var max = int.TryParse(l_SystemVariable.Find((int)SystemVariable.GoldenArrowMax)?.Data, out var set) ? set : UsualMaximum;
        RewardCountLabel.Text = $"+{count}";
        CurrentCountLabel.Text = $"{count + Cache.Me.SelectedPlayer!.GoldenArrow}/{max}";
    }
}
