namespace Game.Battle;

/// <summary>Dashes the opponent's side up to the player, for a blow at close range, and back. It stays on the ground.</summary>
public sealed class EnemyApproach : Component
{
    /// <summary>Paces from the place where the dash began that count as being back.</summary>
    private const float BackDistance = 1;

    /// <summary>Paces over the ground at which the player is reached.</summary>
    public float JudgeDistanceFromEndTarget = 5;
    /// <summary>Seconds that the whole way would take.</summary>
    public float DashDuration = 1;

    private readonly ExclusiveRoutine approaching = new(), returning = new();

    /// <summary>Where the last dash began.</summary>
    public Vec3 OriginStartLocalPos { get; set; }

    /// <param name="done">Not called when the dash is stopped.</param>
    public void DoApproachCoroutine(bool start, Action? done)
    {
        if (start) approaching.Start(this, ApproachLogic(done));
        else approaching.Stop();
    }

    public void DoReturnCoroutine(bool start, Action? done)
    {
        if (start) returning.Start(this, ReturnLogic(done));
        else returning.Stop();
    }

    private IEnumerator ApproachLogic(Action? done)
    {
        OriginStartLocalPos = Transform.LocalPosition;
        var player = BattleField.I.Agent.Transform;
        var speed = Vec3.Distance(Transform.Position, player.Position) / DashDuration;
        while (true)
        {
            Transform.Position =
                Vec3.MoveTowards(Transform.Position, player.Position with { Y = Transform.Position.Y }, speed * Clock.FrameTime);
            if (OverGround(player.Position - Transform.Position) < JudgeDistanceFromEndTarget) break;
            yield return null;
        }
        done?.Invoke();
    }

    private IEnumerator ReturnLogic(Action? done)
    {
        var speed = Vec3.Distance(Transform.LocalPosition, OriginStartLocalPos) / DashDuration;
        while (true)
        {
            Transform.LocalPosition = Vec3.MoveTowards(Transform.LocalPosition, OriginStartLocalPos, speed * Clock.FrameTime);
            if (OverGround(OriginStartLocalPos - Transform.LocalPosition) < BackDistance) break;
            yield return null;
        }
        done?.Invoke();
    }

    private static float OverGround(Vec3 way) => (way with { Y = 0 }).Length;
}
