namespace Game.Ui;

/// <summary>
/// Freezes the whole battle, so that a developer can look at it: movement, the ride, notices, the clock and the controls. Not to be nested.
/// </summary>
public sealed class GamePauseControl : ComponentSingleton<GamePauseControl>
{
    private readonly Dictionary<Collider, bool> controls = [];

    public bool isPause { get; private set; }

    /// <summary>Asks without making one.</summary>
    public static bool IsPaused => ExistInstance() && I.isPause;

    public void Pause()
    {
        TimeScaleManager.I.Pause();
        Freeze(true);
        if (UIManager.I.GetScene<BattleSceneUI>() is var root && root && controls.Count == 0)
            foreach (var part in new[] { root.HUD.Owner, root.LeftMode, root.RightMode })
                foreach (var control in part.AllBelow<Collider>()) controls[control] = true;
        foreach (var control in controls.Keys) (controls[control], control.IsOn) = (control.IsOn, false);
    }

    public void Resume()
    {
        TimeScaleManager.I.Resume();
        Freeze(false);
        foreach (var (control, wasOn) in controls) control.IsOn = wasOn;
    }

    /// <summary>The next pause looks anew for what it has to stop.</summary>
    public void Clear()
    {
        TimeScaleManager.I.Clear();
        controls.Clear();
    }

    private void Freeze(bool isFrozen)
    {
        isPause = isFrozen;
        if (BattleField.ExistInstance() && BattleField.I.pathController is var ride && ride)
        {
            if (isFrozen) ride.splineInterpolator.Pause();
            else ride.splineInterpolator.Resume();
        }
        Rpc.I.SetBlockGameNoti(isFrozen);
        if (UIManager.I.GetScene<BattleSceneUI>() is var root && root) root.BattleTimer.DoGamePause(isFrozen);
    }
}
