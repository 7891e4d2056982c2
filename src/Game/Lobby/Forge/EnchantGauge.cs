namespace Game.Lobby;

/// <summary>The level of a piece and its way to the next. The bar sweeps once for each level gained or lost, faster and faster.</summary>
public sealed class EnchantGauge : Component
{
    /// <summary>In levels a second, each second.</summary>
    private const float Acceleration = 14;

    public Slider _enchantExpGraph;
    public Label _enchantExpPer;

    /// <summary>The level that the piece has, and the one that the bar has reached; the group shows when they differ.</summary>
    public Label _enchantLevel, _enchantNextLevel;
    public SceneObject _enchantGroup;

    private StepRoutine? sweep;
    private float position;

    /// <param name="sweeps">Else it stands there at once.</param>
    public void Show(vt_PlayerItem piece, EnchantPlan plan, bool sweeps)
    {
        Halt();
        _enchantLevel.Text = LevelText(piece.Elv);
        if (sweeps && plan.Progress != position) sweep = StartRoutine(ExpBarMove(piece.Elv, plan));
        else Draw(piece.Elv, plan.Progress, plan.IsAtTop);
    }

    protected override void OnDisabled() => Halt();

    private IEnumerator ExpBarMove(int level, EnchantPlan plan)
    {
        UISoundPlayer.PlayProgressSound();
        for (var speed = 0f; position != plan.Progress;)
        {
            speed += Acceleration * Clock.FrameTime;
            var (left, step) = (plan.Progress - position, speed * Clock.FrameTime);
            if (Math.Abs(left) <= step) Draw(level, plan.Progress, plan.IsAtTop);
            else Draw(level, position + Math.Sign(left) * step, isFull: false);
            yield return null;
        }
        UISoundPlayer.StopProgressSound();
    }

    private void Draw(int level, float progress, bool isFull)
    {
        position = progress;
        _enchantExpGraph.Value = isFull ? 1 : progress % 1;
        _enchantExpPer.Text = $"{_enchantExpGraph.Value * 100:0.##}%";
        _enchantGroup.IsActive = (int)progress > level;
        _enchantNextLevel.Text = LevelText((int)progress);
    }

    private void Halt()
    {
        if (sweep is null) return;
        StopRoutine(sweep);
        sweep = null;
        UISoundPlayer.StopProgressSound();
    }

    private static string LevelText(int level) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, level);
}
