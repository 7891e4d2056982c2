namespace Game.Ui;

/// <summary>A screen before a duel's result that runs the arena points from before to now, and offers the result's ways out.</summary>
public abstract class ArenaGaugeForm : BasePopupForm
{
    private const float GaugeSeconds = 1;

    public Slider ArenaGaugeSlider;

    private readonly ExclusiveRoutine gauge = new();
    private bool isRunning;

    protected PVPResultForm ParentResultForm { get; private set; } = null!;
    protected ArenaBands Bands { get; private set; } = null!;
    protected BattleArenaResult ArenaResult => ParentResultForm.battleResult;
    protected int Change => ArenaResult.CurrentArenaPoint - ArenaResult.BeforeArenaPoint;

    /// <summary>Follows the gauge.</summary>
    protected abstract Label GaugeLabel { get; }
    protected abstract bool IsLabelPercent { get; }

    /// <summary>Skips the gauge's run.</summary>
    public void OnTouchScreen()
    {
        if (!isRunning) return;
        UISoundPlayer.StopProgressSound();
        gauge.Stop();
        isRunning = false;
    }

    public void OnLobbyButton() => Forward(static form => form.OnLobbyButton());
    public void OnReplayButton() => Forward(static form => form.OnReplayButton());
    public void OnArenaButton() => Forward(static form => form.OnBattleLobbyButton());

    protected static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);

    protected void Follow(PVPResultForm parent)
    {
        ParentResultForm = parent;
        Bands = ArenaBands.Between(ArenaResult.BeforeArenaPoint, ArenaResult.CurrentArenaPoint);
        SetSlider(ArenaResult.BeforeArenaPoint);
    }

    /// <param name="onRank">Gets each rank that the gauge comes into, and at the end the rider's.</param>
    protected IEnumerator RunGauge(Action<int>? onRank)
    {
        isRunning = true;
        gauge.Start(this, UIHelper.AnimationCommonSlider(Bands.MinArenaPoints, Bands.MaxArenaPoints, ArenaResult.BeforeArenaPoint,
            ArenaResult.CurrentArenaPoint, ArenaGaugeSlider, GaugeLabel, IsLabelPercent, GaugeSeconds, Change > 0,
            step => onRank?.Invoke(Bands.RankAt(step)), () => isRunning = false, Change != 0));
        while (isRunning) yield return null;
        SetSlider(ArenaResult.CurrentArenaPoint);
        onRank?.Invoke(ArenaResult.Me.ArenaRank);
    }

    private void SetSlider(int points)
    {
        var (min, max) = ArenaBands.Around(points);
        UIHelper.SetSliderAndLabel(ArenaGaugeSlider, GaugeLabel, points, min, max, IsLabelPercent);
    }

    /// <summary>A message that was shown over this screen may outlast it, and still leads on.</summary>
    private void Forward(Action<PVPResultForm> wish)
    {
        if (ParentResultForm) wish(ParentResultForm);
        if (this) OnClose();
    }
}
