namespace Game.Battle;

/// <summary>
/// Plays the shakes of its table: curves that move or turn the view. Where two move the same way at a time, the later one holds; what one
/// has reached at its end stays.
/// </summary>
public sealed class CameraShakeController : Component, CooperativeTransformModifier.IModifier
{
    public List<ShakeInfo> _shakeCurves = [];
    /// <summary>Clips that play with a kind of shake, on the <see cref="ClipPlayer"/> beside it.</summary>
    public List<AnimationInfo> _shakeAnimations = [];

    private readonly ExclusiveRoutine unstable = new();
    private readonly float[] result = new float[6];

    /// <summary>False while the view is thrown about by a hard blow.</summary>
    private bool canShake = true;

    public enum Direction { X, Y, Z, XAngle, YAngle, ZAngle }

    [Filled]
    public sealed record ShakeInfo
    {
        public bool Use = true;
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

    [Filled]
    public sealed class AnimationInfo
    {
        public bool Use = true;
        public ShakeStyle Type;
        public Clip AnimationClip;
    }

    public bool IsActive => true;
    public Vec3 LocalPosition => new(result[0], result[1], result[2]);
    public Vec3 LocalRotation => new(result[3], result[4], 0);

    /// <summary>Seconds of the longest one.</summary>
    public float GetShakeDuration(ShakeStyle type) => ShakesOf(type).Select(shake => shake.Duration).DefaultIfEmpty().Max();

    /// <param name="subIndex">Which of the shakes of this kind.</param>
    /// <param name="timeLimit">Seconds that replace the table's; 0 keeps them.</param>
    public void Shake(ShakeStyle type, float powerScale = 1, float timeScale = 1, float timeLimitScale = 1, int subIndex = 0,
        int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0)
    {
        if (!canShake) return;
        var found = ShakesOf(type).FindAll(shake => shake.SubIndex == subIndex).ConvertAll(shake => shake with
        {
            Power = shake.Power * powerScale,
            RandomBiasRange = shake.RandomBiasRange * powerScale,
            Duration = shake.Duration * timeScale,
            TimeLimit = shake.TimeLimit * timeLimitScale,
        });
        if (found.Count == 0) BattleLog.LogError("ShakeType({0}) Not Found. SubIndex:{1}", type, subIndex);
        Begin(type, found, aimCancelAngle, aimCancelTime, timeLimit);
    }

    /// <summary>
    /// All shakes of the kind at once. After a blow that throws the aim for no time, later ones no longer throw it aside.
    /// </summary>
    public void ShakeEx(ShakeStyle type, int aimCancelAngle = 0, int aimCancelTime = 0, float timeLimit = 0)
    {
        if (!canShake) return;
        var found = ShakesOf(type);
        Begin(type, found, aimCancelAngle, aimCancelTime, timeLimit);
        if (type != ShakeStyle.KnockBack || aimCancelTime != 0) return;
        foreach (var shake in found.Where(shake => shake.Direction == Direction.YAngle)) (shake.Power, shake.Duration) = (0, 0);
    }

    public void StopUnstableShake()
    {
        unstable.Stop();
        canShake = true;
    }

    /// <summary>Whatever shakes gives way to the player's own shot.</summary>
    public void RecorverShake()
    {
        StopRoutines();
        canShake = true;
        Shake(ShakeStyle.Attack);
    }

    private List<ShakeInfo> ShakesOf(ShakeStyle type) => _shakeCurves.FindAll(shake => shake.Use && shake.Type == type);

    private void Begin(ShakeStyle type, List<ShakeInfo> shakes, int aimCancelAngle, int aimCancelTime, float timeLimit)
    {
        if (type == ShakeStyle.KnockBack && shakes.Count > 0) StartRoutine(Block(GetShakeDuration(type)));
        foreach (var shake in shakes)
        {
            var steps = Play(type == ShakeStyle.KnockBack ? Knock(shake, aimCancelAngle, aimCancelTime) : shake, timeLimit);
            if (type == ShakeStyle.UnstableAim) unstable.Start(this, steps);
            else StartRoutine(steps);
        }
        foreach (var clip in _shakeAnimations)
            if (clip.Use && clip.Type == type) PlayAnew(clip.AnimationClip);
    }

    /// <summary>The weapon of whoever struck says how far and how long the aim is thrown up.</summary>
    private static ShakeInfo Knock(ShakeInfo shake, int degrees, int milliseconds) => shake.Direction switch
    {
        Direction.XAngle => shake with { Power = -degrees, Duration = milliseconds * 0.001f },
        Direction.YAngle when milliseconds == 0 => shake with { Power = 0, Duration = 0 },
        _ => shake,
    };

    private void PlayAnew(Clip clip)
    {
        var player = this.Require<ClipPlayer>();
        if (player[clip.Name] is null) player.AddClip(clip, clip.Name);
        player.Stop();
        player.Play(clip.Name);
    }

    private IEnumerator Block(float seconds)
    {
        canShake = false;
        yield return Wait.Seconds(seconds);
        canShake = true;
    }

    /// <summary>Draws once in any case: a recorded battle must draw the same numbers.</summary>
    private IEnumerator Play(ShakeInfo shake, float ownLimit)
    {
        var power = shake.Power + shake.RandomBiasRange * BRRandom.Random.Range(-1, 2);
        var (duration, limit) = ownLimit == 0 ? (shake.Duration, shake.TimeLimit) : (ownLimit, ownLimit);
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
            result[(int)shake.Direction] = scale * shake.Curve.At(shake.Curve.Duration * elapsed / duration) * power;
            yield return null;
        }
    }
}
