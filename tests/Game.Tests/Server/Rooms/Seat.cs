namespace Game.Tests.Server;

/// <summary>A rider's place in a <see cref="TestRoom"/>. For one without a client, a test makes the calls that his client would.</summary>
public sealed class Seat(TestRoom room, Member member)
{
    private const float DrawSeconds = 1, FlightSeconds = 0.4f;
    private const int OnHimself = 3;

    public Member Member => member;
    public long PlayerId { get; } = member.PlayerId;
    public c_BattlePlayer Fighter => room.State.GetPlayer(PlayerId)!;
    public c_BattlePlayerStatus Status => Fighter.Status!;
    public BattleMissions Missions { get; } = new();

    /// <summary>None before he has joined, and for a rider without a client.</summary>
    public Connection? Line { get; internal set; }
    /// <summary>A rider without a client is there from the start.</summary>
    public bool HasJoined => Line is not null || member.Line is null;
    public bool IsReady { get; internal set; }
    public bool HasLeft { get; internal set; }

    private long TargetId => room.State.BattlePlayerList!.First(other => other.teamId != Fighter.teamId).playerId;

    /// <summary>For <see cref="TestRoom.Playing"/>: an archer who takes his time, and also misses.</summary>
    public static void Calmly(Seat seat) => seat.KeepShooting(4, HitPoint.Body, HitPoint.HorseBody, HitPoint.None);

    public T Notify<T>() where T : ServiceClient => (T)Connection.Notices(Connection.ServiceOf<T>(), Tell);

    /// <summary>Gives him so much to lose, as his whole.</summary>
    public void SetStrength(int health, int shield = 0) =>
        (Status.health, Status.shield) = (Fighter.Ability!.CalcHealth, Fighter.Ability.CalcShield) = (health, shield);

    public void Ready() => room.Ready(PlayerId);

    /// <summary>Draws now, and lets go a second later.</summary>
    /// <param name="slot">Of the arrow; 0 is the plain one.</param>
    public void Shoot(HitPoint goal = HitPoint.Body, int slot = 0)
    {
        var skill = room.State.BattlePlayerSkillList!.Single(row => row.playerId == PlayerId && row.slotId == slot);
        room.CastSkill(PlayerId, TargetId, skill.skillId, Clock.Local, (int)l_Skill.Find(skill.skillId)!.CastingTime);
        var shot = new c_BattleFiredSkill { skillInstanceId = room.State.BattleCastedSkillList[^1].skillInstanceId };
        room.Scheduler.AddSchedule(DrawSeconds, () => room.FireSkill(PlayerId, TargetId, skill.skillId, Clock.Local, 0, goal, 0, 0, false));
        room.Scheduler.AddSchedule(DrawSeconds + FlightSeconds, () => room.HitTarget(PlayerId, shot, null!));
    }

    /// <summary>One of those that he has taken along.</summary>
    public void UseItem(int itemId)
    {
        var item = room.State.BattlePlayerItemList!.Single(row => row.playerId == PlayerId && row.itemId == itemId);
        room.UseItem(PlayerId, l_Skill.Find(item.skillId)!.Target == OnHimself ? PlayerId : TargetId, item.slotId, Clock.Local, 0);
    }

    /// <summary>At these places in turn, until the end.</summary>
    public void KeepShooting(float everySeconds, params HitPoint[] goals)
    {
        if (room.HasEnded || HasLeft) return;
        Shoot(goals[0]);
        room.Scheduler.AddSchedule(everySeconds, () => KeepShooting(everySeconds, [.. goals[1..], goals[0]]));
    }

    public void Leave()
    {
        if (HasLeft) return;
        HasLeft = true;
        Line?.Dispose();
        if (!room.HasEnded) room.OnLeft(this);
    }

    internal void Tell(byte[] message)
    {
        if (Line is not { } line) return;
        var told = member.World.Novelties?.Tell(message) ?? message;
        room.Outward.Carry(() => line.Tell(told));
    }
}
