namespace Game.Battle;

/// <summary>
/// Whom an opponent goes for: the rider who harms most. It takes clearly more harm than the target has done to draw him away.
/// </summary>
public sealed class AggroSystem
{
    /// <summary>By a shot, by a buff, or by an item that heals.</summary>
    public enum AggroType { Normal = 1, Skill, Heal }

    private const float InitAggroPoint = 10;
    private const float Loyalty = 1.3f;

    private readonly List<AggroUserPoint> listAggroPoint = [];

    /// <summary>What another must exceed to become the target.</summary>
    private float curTotalAggroPoint;

    /// <summary>0: nobody is left.</summary>
    public long TargetAggroUserId { get; private set; }

    /// <summary>0: nobody.</summary>
    public long RecentHealUserId { get; private set; }

    /// <summary>Begins with a target drawn by lot, whom the first harm of another replaces.</summary>
    public void Initialize(List<c_BattlePlayer> players)
    {
        listAggroPoint.Clear();
        listAggroPoint.AddRange(players
            .Where(player => !player.isMonster && !player.IsPvpBot).Select(player => new AggroUserPoint(player.playerId)));
        var first = listAggroPoint[EngineRandom.Range(0, listAggroPoint.Count)];
        first.Point = InitAggroPoint;
        TargetAggroUserId = first.UserId;
    }

    public void ClearRecentHealUserId() => RecentHealUserId = 0;

    /// <summary>Whoever has done least harm comes first.</summary>
    public List<AggroUserPoint> GetUserAggros() => [.. listAggroPoint.OrderBy(user => user.accumHDam + user.accumSDam)];

    public void AddAggroPointByType(long userId, AggroType type, int hp_dam, int shield_dam)
    {
        if (type == AggroType.Heal && hp_dam + shield_dam != 0) RecentHealUserId = userId;
        if (Find(userId) is not { } user) return;
        if (type != AggroType.Heal) (user.accumHDam, user.accumSDam) = (user.accumHDam + hp_dam, user.accumSDam + shield_dam);
        SetAggroPoint(userId, user.Point + PercentOf(type) / 100f * (hp_dam + shield_dam));
    }

    public void SetAggroPoint(long userId, float point)
    {
        if (Find(userId) is not { } user) return;
        user.Point = point;
        // The poison of a fallen rider works on, but he draws no anger any more.
        if (userId == TargetAggroUserId || user.Applicable && point > curTotalAggroPoint) ChangeTargetAggroUser(userId, point);
    }

    public void ChangeTargetAggroUser(long userid, float point) => (TargetAggroUserId, curTotalAggroPoint) = (userid, point * Loyalty);

    public void OnPlayerDead(long deadPlayerId) => ChangeNextAvailableTarget(deadPlayerId);

    public void OnBattlePlayerDisconnected(long playerId) => ChangeNextAvailableTarget(playerId);

    public void OnPlayerRevival(BattleRevivalResult result)
    {
        if (Find(result.SourceId) is not { } user) return;
        user.Applicable = true;
        if (TargetAggroUserId == 0) ChangeTargetAggroUser(user.UserId, user.Point);
    }

    public void OnPlayerAllDead() => ChangeTargetAggroUser(0, 0);

    private static int PercentOf(AggroType type) => l_SystemVariable.GetData<int>(type switch
    {
        AggroType.Normal => SystemVariable.AggoPointNormalDamagePercent,
        AggroType.Skill => SystemVariable.AggoPointSkillDamagePercent,
        _ => SystemVariable.AggoPointHealPercent,
    });

    /// <summary>The first in the battle's order follows a target who is gone, whatever his points.</summary>
    private void ChangeNextAvailableTarget(long outId)
    {
        if (Find(outId) is not { } gone) return;
        gone.Applicable = false;
        if (outId != TargetAggroUserId) return;
        var next = listAggroPoint.Find(user => user.Applicable);
        ChangeTargetAggroUser(next?.UserId ?? 0, next?.Point ?? 0);
    }

    private AggroUserPoint? Find(long userId) => listAggroPoint.First(userId, static (user, id) => user.UserId == id);
}

public sealed class AggroUserPoint(long userId)
{
    public long UserId { get; } = userId;
    public float Point { get; set; }

    /// <summary>Alive, and still there.</summary>
    public bool Applicable { get; set; } = true;

    /// <summary>Health and shield that he has taken from others.</summary>
    public int accumHDam, accumSDam;
}
