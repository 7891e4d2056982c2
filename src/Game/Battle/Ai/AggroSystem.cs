/// <summary>
/// Whom an opponent goes for: the rider who harms most. It takes clearly more harm than the target has done to draw him away.
/// </summary>
public sealed class AggroSystem
{
    public enum AggroType
    {
        Normal = 1,
        Skill = 2,
    }

    private const float InitAggroPoint = 10;
    private const float Loyalty = 1.3f;

    private readonly List<AggroUserPoint> listAggroPoint = [];
    /// <summary>Health and shield of everybody as last heard of; the battle's own rows have changed before the news comes.</summary>
    private readonly Dictionary<long, int> strengths = [];
    private float curTotalAggroPoint;

    /// <summary>0: nobody is left.</summary>
    public long TargetAggroUserId { get; private set; }

    /// <summary>Begins with a target drawn by lot, whom the first harm of another replaces.</summary>
    public void Initialize(RoomCache room)
    {
        listAggroPoint.Clear();
        listAggroPoint.AddRange(room.BattlePlayerList!.Where(player => !player.isMonster && !player.IsPvpBot)
            .Select(player => new AggroUserPoint(player.playerId)));
        room.BattlePlayerStatusList!.ForEach(Remember);
        var first = listAggroPoint[EngineRandom.Range(0, listAggroPoint.Count)];
        first.Point = InitAggroPoint;
        TargetAggroUserId = first.UserId;
    }

    public void Remember(c_BattlePlayerStatus status) => strengths[status.playerId] = status.health + status.shield;

    /// <summary>Credits someone with the strength that another has lost since the last news of him.</summary>
    public void AddAggroPoint(long userId, AggroType type, c_BattlePlayerStatus status)
    {
        var percent = l_SystemVariable.GetData<int>(
            type == AggroType.Normal ? SystemVariable.AggoPointNormalDamagePercent : SystemVariable.AggoPointSkillDamagePercent);
        var harm = strengths.GetValueOrDefault(status.playerId, status.health + status.shield) - status.health - status.shield;
        Remember(status);
        if (Find(userId) is not { } user) return;
        user.Point += percent / 100f * harm;
        if (userId == TargetAggroUserId || user.Point > curTotalAggroPoint) ChangeTargetAggroUser(user);
    }

    /// <summary>The next in the battle's order follows a dead target.</summary>
    public void OnPlayerDead(long deadPlayerId)
    {
        if (Find(deadPlayerId) is not { } dead) return;
        dead.Applicable = false;
        if (deadPlayerId == TargetAggroUserId) ChangeTargetAggroUser(listAggroPoint.Find(user => user.Applicable));
    }

    private void ChangeTargetAggroUser(AggroUserPoint? user) =>
        (TargetAggroUserId, curTotalAggroPoint) = (user?.UserId ?? 0, (user?.Point ?? 0) * Loyalty);

    private AggroUserPoint? Find(long userId) => listAggroPoint.Find(user => user.UserId == userId);

    private sealed class AggroUserPoint(long userId)
    {
        public long UserId { get; } = userId;
        public float Point { get; set; }
        /// <summary>Alive.</summary>
        public bool Applicable { get; set; } = true;
    }
}
