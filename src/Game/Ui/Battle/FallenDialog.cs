namespace Game.Ui;

/// <summary>What a rider is asked who has fallen in a raid. When all have fallen, it counts the seconds until the raid is lost.</summary>
public abstract class FallenDialog : BaseDialog
{
    public Label gameOverTimeLabel;

    protected float curTime;

    private readonly ExclusiveRoutine update = new();

    public override void Show()
    {
        base.Show();
        gameOverTimeLabel.Owner.IsActive = false;
    }

    public virtual void StopTimer()
    {
        gameOverTimeLabel.Owner.IsActive = false;
        update.Stop();
    }

    protected static void RequestGiveUp() =>
        BattleRevivalRpcHelper.RequestGiveUp(Cache.Room.MyPlayerId, static failure => RpcExceptionHandling.ShowCommonPopup(failure));

    /// <param name="runner">The count stops when this is hidden.</param>
    protected void CountDown(Component runner, float seconds)
    {
        (curTime, gameOverTimeLabel.Text) = (seconds, $"{(int)seconds}");
        update.Start(runner, CoUpdate());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        update.Stop();
    }

    private IEnumerator CoUpdate()
    {
        while (curTime > 0)
        {
            yield return Wait.FixedStep;
            curTime -= Clock.FrameTime;
            gameOverTimeLabel.Text = $"{(int)Math.Max(curTime, 0)}";
        }
    }
}
