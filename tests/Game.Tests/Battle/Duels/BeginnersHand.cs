using Game.Tests.Battle.Fights;

namespace Game.Tests.Battle.Duels;

using SkillState = TheLocalBow.SkillState;

/// <summary>
/// Plays with mouse and Space like somebody new: sees a quarter of a second late, foresees no turn, trembles, and lets go when the
/// opponent's chest seemed near the crosshair, or when patience ends. It uses no skill arrow, item or shield.
/// </summary>
/// <param name="slip">Degrees by which it may misjudge a shot.</param>
/// <param name="hasty">Of 100 draws of a bow, how many it cuts short.</param>
/// <param name="late">Frames by which it sees late.</param>
public sealed partial class BeginnersHand(HeadlessHost host, int seed, float slip = 0, int hasty = 0, int late = 8)
{
    private const int PatientFrames = 45, HastyFrames = 12;
    private const float NearDegrees = 1, TremorDegrees = 0.15f;

    /// <summary>The share of the gap that it closes in a frame, beside keeping pace.</summary>
    private const float Haste = 0.045f;

    /// <summary>It takes more trouble over a small goal.</summary>
    private const float Care = 0.5f;

    private readonly Queue<(Vec2 Gap, Vec2 Pace)> seen = new();
    private readonly Random tremor = new(seed);
    private Vec2? lastBearing;
    private Vec2 error;
    private bool isHolding, isHasty;
    private int drawnFrames, pullFrames;

    private static float DegreesPerPixel => BattleTutorial.I.AimsByDragging
        ? OptionInfo.I.JoystickSpeed / 1800f
        : 0.07f * AccelerometerCamera.I.AccInput.Sensitivity.X;

    /// <summary>What it goes for, if that can be seen.</summary>
    public HitPoint Goal { get; set; } = HitPoint.Body;

    /// <summary>What it does before the next frame of a fight.</summary>
    public void Move()
    {
        seen.Enqueue(Look());
        if (seen.Count <= late) return;
        var (gap, pace) = seen.Dequeue();
        gap += error;
        host.Steer((pace + gap * Haste + Shake() * TremorDegrees) / DegreesPerPixel);
        var holds = PlayerManager.I.RepPlayer is TheLocalCrossbow crossbow ? Press(crossbow, gap) : Draw(gap);
        if (holds == isHolding) return;
        host.Hold(Key.Space, isHolding = holds);
        if (holds) return;
        // A dragging finger grips anew, or it would leave its half of the picture.
        if (BattleTutorial.I.AimsByDragging) host.EndSteering();
        error = Shake() * (Goal == HitPoint.Body ? slip : slip * Care);
        isHasty = tremor.Next(100) < hasty;
        (drawnFrames, pullFrames) = (0, 0);
    }

    public void Rest()
    {
        if (isHolding) host.Hold(Key.Space, isHolding = false);
        host.EndSteering();
        seen.Clear();
    }

    private Vec2 Shake() => new(tremor.NextSingle() * 2 - 1, tremor.NextSingle() * 2 - 1);

    private bool Draw(Vec2 gap)
    {
        var state = Hand.Bow.GetCurState();
        if (state == SkillState.PULLING && isHasty && ++pullFrames > HastyFrames) return false;
        drawnFrames = state is SkillState.MAX_ZOOM or SkillState.UNSTABLE_AIM ? drawnFrames + 1 : 0;
        return drawnFrames > 0
            ? drawnFrames < late || gap.Length > NearDegrees && drawnFrames < PatientFrames
            : state is SkillState.IDLE or SkillState.PULLING;
    }

    private bool Press(TheLocalCrossbow crossbow, Vec2 gap)
    {
        drawnFrames = crossbow.CanFire ? drawnFrames + 1 : 0;
        return drawnFrames > late && (gap.Length <= NearDegrees || drawnFrames > PatientFrames);
    }

    /// <returns>Degrees to the right and upwards: from the crosshair to the goal, and his way aside in a frame.</returns>
    private (Vec2 Gap, Vec2 Pace) Look()
    {
        var opponent = PlayerManager.I.AnyEnemy!.Creature!;
        var part = opponent.FindColliderByHitpoint(Goal).Find(part => part.IsOn && part.Owner.InScene).OrNull()
            ?? opponent.ContainCollider(HitPoint.Body)!.collider;
        var way = MainCamera.I.camera.Transform.ToLocal(part.Bounds.Centre);
        var gap = new Vec2(MathF.Atan2(way.X, way.Z), MathF.Atan2(way.Y, way.Z)) * float.RadiansToDegrees(1);
        var bearing = new Vec2(gap.X + AccelerometerCamera.I.LocalRotation.Y, 0);
        var pace = bearing - (lastBearing ?? bearing);
        lastBearing = bearing;
        return (gap, pace);
    }
}
