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
        gameOverTimeLabel.Owner.IsActive = curTime > 0;
    }

    public virtual void StopTimer()
    {
        (gameOverTimeLabel.Owner.IsActive, curTime) = (false, 0);
        update.Stop();
    }

    public static void RequestGiveUp() =>
        BattleRevivalRpcHelper.RequestGiveUp(Cache.Room.MyPlayerId, RpcExceptionHandling.ShowBattleException);

    /// <summary>The count goes on while the dialog is hidden.</summary>
    protected void CountDown(float seconds)
    {
        (curTime, gameOverTimeLabel.Text) = (seconds, $"{(int)seconds}");
        update.Start(GameManager.I, CoUpdate());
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
