namespace Game.Tests.Battle.Duels;

/// <summary>Whole fights: skill arrows in turn, and food when he is hurt.</summary>
public sealed partial class BeginnersHand
{
    private const int FramesOfAnArrow = 200, FramesOfHelp = 300;
    private const float Patience = 400, Hurt = 0.6f;

    /// <summary>It misjudges many a shot, and cuts every second draw short.</summary>
    public static BeginnersHand Weak(HeadlessHost host, int seed) => new(host, seed, 3.6f, 50);

    public static bool CanBeHit(HitPoint zone) =>
        // A mark that was shot keeps its place in the list until the giant's next blow.
        (zone != HitPoint.SkillCancelPoint
            || Cache.Room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 }))
        && PlayerManager.I.AnyEnemy!.Creature!.FindColliderByHitpoint(zone).Exists(part => part.IsOn && part.Owner.InScene);

    /// <param name="aim">Asked in each frame.</param>
    /// <param name="help">What else he does now and then.</param>
    /// <returns>The seconds that it took.</returns>
    public double Fight(Func<HitPoint> aim, Action? help = null)
    {
        var (start, frames) = (Clock.RealNow, 0);
        host.Until(() =>
        {
            if (GameStateManager.I.NowState != GameStateManager.GameState.BATTLE) return true;
            if (!ClientBattleController.CheckIsBattleState()) return false;
            Goal = aim();
            Move();
            // Last: a key takes frames, in which the fight may end.
            UseKeys(++frames, help);
            return false;
        }, "the end of the fight", Patience);
        Rest();
        return Clock.RealNow - start;
    }

    private void UseKeys(int frame, Action? help)
    {
        var (now, most) = (Cache.Room.Me!.Status!, Cache.Room.Me.Ability!);
        if (frame % FramesOfAnArrow == 0) host.Key(frame % (2 * FramesOfAnArrow) == 0 ? Key.D2 : Key.D1);
        if (frame % FramesOfHelp != 0) return;
        help?.Invoke();
        if (now.health < most.CalcHealth * Hurt) host.Key(Key.Q);
        if (now.shield < most.CalcShield * Hurt) host.Key(Key.E);
    }
}
