using Game.Tests.Battle.Fights;

namespace Game.Tests.Battle.Duels;

using SkillState = TheLocalBow.SkillState;

/// <summary>
/// Plays with mouse and Space like somebody new: sees a quarter of a second late, foresees no turn, trembles, and lets go when the
/// opponent's chest seemed near the crosshair, or when patience ends. It uses no skill arrow, item or shield.
/// </summary>
public sealed class BeginnersHand(HeadlessHost host, int seed)
{
    private const int LateFrames = 8, PatientFrames = 45;
    private const float NearDegrees = 1, TremorDegrees = 0.15f, DegreesPerPixel = 0.07f;

    /// <summary>The share of the gap that it closes in a frame, beside keeping pace.</summary>
    private const float Haste = 0.045f;

    private readonly Queue<(Vec2 Gap, Vec2 Pace)> seen = new();
    private readonly Random tremor = new(seed);
    private Vec2? lastBearing;
    private bool isHolding;
    private int drawnFrames;

    /// <summary>What it does before the next frame of a fight.</summary>
    public void Move()
    {
        seen.Enqueue(Look());
        if (seen.Count <= LateFrames) return;
        var (gap, pace) = seen.Dequeue();
        var shake = new Vec2(tremor.NextSingle() * 2 - 1, tremor.NextSingle() * 2 - 1) * TremorDegrees;
        host.Steer((pace + gap * Haste + shake) / (DegreesPerPixel * AccelerometerCamera.I.AccInput.Sensitivity.X));

        var state = Hand.Bow.GetCurState();
        drawnFrames = state is SkillState.MAX_ZOOM or SkillState.UNSTABLE_AIM ? drawnFrames + 1 : 0;
        var holds = drawnFrames > 0
            ? drawnFrames < LateFrames || gap.Length > NearDegrees && drawnFrames < PatientFrames
            : state is SkillState.IDLE or SkillState.PULLING;
        if (holds != isHolding) host.Hold(Key.Space, isHolding = holds);
    }

    /// <returns>Degrees to the right and upwards: from the crosshair to the chest, and his way aside in a frame.</returns>
    private (Vec2 Gap, Vec2 Pace) Look()
    {
        var chest = PlayerManager.I.AnyEnemy!.Creature!.ContainCollider(HitPoint.Body)!.collider.Bounds.Centre;
        var way = MainCamera.I.camera.Transform.ToLocal(chest);
        var gap = new Vec2(MathF.Atan2(way.X, way.Z), MathF.Atan2(way.Y, way.Z)) * float.RadiansToDegrees(1);
        var bearing = new Vec2(gap.X + AccelerometerCamera.I.LocalRotation.Y, 0);
        var pace = bearing - (lastBearing ?? bearing);
        lastBearing = bearing;
        return (gap, pace);
    }
}
