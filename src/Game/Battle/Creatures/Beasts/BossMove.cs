namespace Game.Battle;

/// <summary>
/// Keeps a giant facing the rider who circles it: in steps while it rests, in one swing when it attacks. It also times its stun.
/// </summary>
public sealed class BossMove : Component
{
    /// <summary>How far to the right something must be, as a sine, to count as right.</summary>
    private const float SideThreshold = 0.1f;

    public IdleLookType idleLookType = IdleLookType.TurnAfterAngle;
    /// <summary>Degrees that the rider gets ahead before it steps after him, and of one such step.</summary>
    public int AngleToTurn = 47;
    /// <summary>Degrees within which a swing has arrived, and its radians a second.</summary>
    public int AngleAllowToEndCheck = 1;
    public float LookAtSpeed = 3;
    /// <summary>Degrees from which on a swing is a wide one.</summary>
    public float QuickTurnStartAngle = 20;
    /// <summary>Paces by which a swing leads the rider.</summary>
    public int QuickTurnAdjustValue = 5;

    private readonly ExclusiveRoutine watching = new(), looking = new();
    private Vec3 rotStart;
    private bool isTurn, isHalted;

    public enum IdleLookType { AlwaysLookAt, TurnAfterAngle }

    /// <summary>Degrees between its front and the rider, 0 to 180.</summary>
    public float AngleFromAgent => Vec3.Angle(Towards(Rider), Transform.Forward);

    private static Vec3 Rider => BattleField.I.Agent.Transform.Position;

    /// <returns>1 for a direction to the right, -1 for one to the left or nearly in line.</returns>
    public static int AngleDir(Vec3 forward, Vec3 targetDir, Vec3 up) =>
        Math.Sign(Vec3.Dot(Vec3.Cross(forward, targetDir), up) - SideThreshold);

    public bool CheckNeedToTurnToAttack() => AngleFromAgent > AngleToTurn;

    /// <param name="onDone">Called once, when it is time for a step.</param>
    public void DoIdleLookAt(bool start, Action<IdleLookType>? onDone)
    {
        if (idleLookType == IdleLookType.TurnAfterAngle) DoCheckTurnCoroutine(start, onDone);
    }

    public void DoCheckTurnCoroutine(bool start, Action<IdleLookType>? onDone)
    {
        if (start && !isHalted) watching.Start(this, CheckTurn(onDone));
        else watching.Stop();
    }

    /// <summary>A swing takes over from a step that is under way.</summary>
    public void DoLookAtAgentCoroutine(bool start, Action? onDone)
    {
        isTurn &= !start;
        if (start) looking.Start(this, StartLookAt(onDone));
        else looking.Stop();
    }

    public void DoStunCoroutine(int loopSec, Action onDone) => CallLater(onDone, loopSec);

    public void StartTurn() => (isTurn, rotStart) = (true, Transform.LocalEuler);

    /// <param name="t">The share of the step that is made.</param>
    public void UpdateTurn(float t)
    {
        if (isTurn) Transform.LocalEuler = Vec3.LerpAngle(rotStart, rotStart - Vec3.Up * AngleToTurn, t);
    }

    public void EndTurn()
    {
        UpdateTurn(1);
        isTurn = false;
    }

    /// <summary>It stays as it stands, also in the middle of a step, whose end does not set it watching again.</summary>
    public void Halt()
    {
        watching.Stop();
        looking.Stop();
        (isTurn, isHalted) = (false, true);
    }

    public void ResetAngle() => Transform.Rotation = Quat.None;

    /// <summary>Over the ground: a giant does not lean towards a rider's eyes.</summary>
    private static Vec3 Towards(Vec3 place) => ((place - BattleField.I.EnemyAgent.Transform.Position) with { Y = 0 }).Normalised;

    private IEnumerator CheckTurn(Action<IdleLookType>? onDone)
    {
        while (BattleField.ExistInstance())
        {
            if (AngleDir(Transform.Forward, Towards(Rider), Vec3.Up) < 0 && CheckNeedToTurnToAttack())
            {
                onDone?.Invoke(idleLookType);
                break;
            }
            yield return null;
        }
    }

    private IEnumerator StartLookAt(Action? onDone)
    {
        while (BattleField.ExistInstance())
        {
            var wanted = Towards(Rider + MoveField.I.Transform.Forward * QuickTurnAdjustValue);
            var angle = Vec3.Angle(wanted, Transform.Forward);
            Transform.Rotation = Quat.Look(Vec3.RotateTowards(Transform.Forward, wanted, LookAtSpeed * Clock.FrameTime, 0));
            if (angle < AngleAllowToEndCheck)
            {
                onDone?.Invoke();
                break;
            }
            yield return null;
        }
    }
}
