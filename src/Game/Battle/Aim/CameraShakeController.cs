/// <summary>
/// Plays the shakes of its table: curves that move or turn the view. Where two move the same way at a time, the later one holds; what one has
/// reached at its end stays.
/// </summary>
public sealed class CameraShakeController : Component, CooperativeTransformModifier.IModifier
{
    public List<ShakeInfo> ShakeCurves = [];

    private readonly ExclusiveRoutine unstable = new();
    private readonly float[] result = new float[6];

    /// <summary>False while the view is thrown about by a hard blow.</summary>
    private bool canShake = true;

    public enum Direction { X, Y, Z, XAngle, YAngle, ZAngle }

    [Filled]
    public sealed class ShakeInfo
    {
        public ShakeStyle Type;
        public Direction Direction;
        /// <summary>Over its own time, whatever <see cref="Duration"/> says.</summary>
        public Curve Curve = new(new(0, 0), new(0.2f, 1), new(1, 0));
        /// <summary>Paces or degrees.</summary>
        public float Power = 1;
        public float RandomBiasRange;
        /// <summary>Seconds of one pass.</summary>
        public float Duration = 0.3f;
        /// <summary>The curve begins again until <see cref="TimeLimit"/>.</summary>
        public bool Loop;
        /// <summary>Seconds in all; 0 for no end.</summary>
        public float TimeLimit;
        /// <summary>Share of the power at the start and at the time limit.</summary>
        public float InitalPowerScale = 1, LastPowerScale = 1;
        public int SubIndex;
    }

    public bool IsActive => true;
    public Vec3 LocalPosition => new(result[0], result[1], result[2]);
    public Vec3 LocalRotation => new(result[3], result[4], 0);

    /// <param name="subIndex">Which of the shakes of this kind; none for all of them.</param>
    /// <param name="timeLimit">Seconds that replace the table's; 0 keeps them.</param>
    public void Shake(ShakeStyle type, int? subIndex, float powerScale = 1, float timeScale = 1, float timeLimitScale = 1,
        int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0)
    {
        if (!canShake) return;
        var found = ShakeCurves.FindAll(shake => shake.Type == type && (subIndex is null || shake.SubIndex == subIndex));
        if (found.Count == 0) BattleLog.LogError("ShakeType({0}) Not Found. SubIndex:{1}", type, subIndex ?? 0);
        foreach (var shake in found)
        {
            var (power, duration) = (shake.Power, shake.Duration);
            if (type == ShakeStyle.KnockBack)
            {
                // The weapon of whoever struck says how far and how long the aim is thrown up.
                if (shake.Direction == Direction.XAngle) (power, duration) = (-aimCancelAngle, aimCancelTime * 0.001f);
                else if (aimCancelTime == 0 && shake.Direction == Direction.YAngle) (power, duration) = (0, 0);
                StartRoutine(Block(found.Max(static one => one.Duration)));
            }
            var steps = Play(shake, power * powerScale, duration * timeScale, shake.TimeLimit * timeLimitScale, timeLimit, powerScale);
            if (type == ShakeStyle.UnstableAim) unstable.Start(this, steps);
            else StartRoutine(steps);
        }
    }

    public void StopUnstable()
    {
        unstable.Stop();
        canShake = true;
    }

    /// <summary>Whatever shakes gives way to the player's own shot.</summary>
    public void Recover()
    {
        StopRoutines();
        canShake = true;
        Shake(ShakeStyle.Attack, 0);
    }

    private IEnumerator Block(float seconds)
    {
        canShake = false;
        yield return Wait.Seconds(seconds);
        canShake = true;
    }

    private IEnumerator Play(ShakeInfo shake, float power, float duration, float limit, float ownLimit, float powerScale)
    {
        var bias = shake.RandomBiasRange * BRRandom.Random.Range(-1, 2) * powerScale;
        if (ownLimit != 0) limit = duration = ownLimit;
        float elapsed = 0, total = 0;
        while (duration > 0)
        {
            elapsed += Clock.FrameTime;
            total += Clock.FrameTime;
            if (elapsed >= duration)
            {
                if (!shake.Loop) yield break;
                elapsed %= duration;
            }
            if (limit != 0 && total >= limit) yield break;
            var scale = Maths.Lerp(shake.InitalPowerScale, shake.LastPowerScale, limit == 0 ? 1 : total / limit);
            result[(int)shake.Direction] = scale * shake.Curve.At(shake.Curve.Duration * elapsed / duration) * (power + bias);
            yield return null;
        }
    }
}
