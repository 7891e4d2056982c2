namespace Game.Battle;

/// <summary>An opponent's decoy: when it is out, and how the two ride apart and together again.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>Paces by which one rides ahead of the opponent's place and the other behind it.</summary>
    private const float DistOffsetSummonHumanEnemy = 5;

    /// <summary>The share of the way that is made in a second.</summary>
    private const int MoveSpeedAfterSummonCreation = 10, MoveSpeedAfterSummonDelete = 10;

    /// <summary>One at a time, or a decoy that comes out again at once would be pulled two ways.</summary>
    private readonly ExclusiveRoutine parting = new();

    public enum SummonCloneState { None, Start, End }

    public SummonCloneState CurSummonCloneState { get; private set; }

    /// <summary>The player's decoy while it is out: it repeats what he does and what is done to him.</summary>
    public TheSummon? CloneOf(long playerId) =>
        CurSummonCloneState == SummonCloneState.Start && PlayerManager.I.IsSummonCloneExist(playerId)
            ? PlayerManager.I.GetSummonEnemySurely(playerId)
            : null;

    public void CreateSummonClone(long playerId)
    {
        PlayerManager.I.CreateSummonClone(playerId);
        CurSummonCloneState = SummonCloneState.None;
    }

    public void StartSummonClone(long playerId)
    {
        var (owner, clone) = (PlayerManager.I.GetEnemySurely(playerId), PlayerManager.I.GetSummonEnemySurely(playerId));
        CurSummonCloneState = SummonCloneState.Start;
        clone.SetSummoner(owner);
        clone.Creature!.TriggerPlayBattle();
        owner.OnSummonStart();
        clone.OnSummonStart();
        parting.Start(GameManager.I, MoveEnemyAfterSummonCreation(owner.Transform, clone.Transform, RidesAhead(playerId)));
    }

    public void EndSummonClone(long playerId)
    {
        if (CloneOf(playerId) is not { } clone) return;
        var owner = PlayerManager.I.GetEnemySurely(playerId);
        CurSummonCloneState = SummonCloneState.End;
        parting.Start(GameManager.I, MoveEnemyAfterSummonDelete(owner.Transform));
        owner.OnSummonEnd();
        clone.OnSummonEnd();
    }

    /// <summary>Before its time: the buff goes too.</summary>
    public void StopSummonClone(long playerId)
    {
        battleRuleRunner?.RemoveBuffBySkillFunction(playerId, SkillFunction.MirrorImageItemEffect);
        EndSummonClone(playerId);
    }

    /// <summary>For developers: a server's bot uses the item of his first slot on himself.</summary>
    public void SummonTest()
    {
        const long bot = -5;
        battleRuleRunner!.UseItem(0, bot, bot, Clock.Played, out _, out _, out _);
        Rpc.I.BattleRpc.UseItem(bot, bot, 0, Clock.Played, 0);
    }

    private void DestroySummonClone()
    {
        foreach (var clone in PlayerManager.I.GetSumonList()) StopSummonClone(clone.PLAYERID);
        PlayerManager.I.DestroyAllSummonClone();
        CurSummonCloneState = SummonCloneState.None;
    }

    private bool IsTargetMirrorClone(ArrowTargetInfo target) =>
        roomCache.BattleMode == BattleMode.PvP && target.ListTargetPlayer is [TheSummonHumanEnemy];

    /// <summary>The trick is over at once; no server has to confirm that.</summary>
    private void HitSummonClone(c_BattleFiredSkill firedSkill, ArrowArrivalInfo arrival)
    {
        foreach (var option in arrival.targetInfo.ListSpecialOptionID) ShowLanding(option, firedSkill);
        EndSummonClone(firedSkill.targetId);
    }

    /// <summary>Nobody can tell which of the two does. It lies in the number of the item's use, so that a replay shows the same.</summary>
    private bool RidesAhead(long playerId) => roomCache.BattleFiredSkillList
        .FindLast(use => use.sourceId == playerId && use.hitPoint == HitPoint.HitItem)?.skillInstanceId % 2 == 0;

    private static IEnumerator MoveEnemyAfterSummonCreation(Transform owner, Transform clone, bool isOwnerAhead)
    {
        var goal = Vec3.Forward * (isOwnerAhead ? DistOffsetSummonHumanEnemy : -DistOffsetSummonHumanEnemy);
        while (Approach(owner, goal, MoveSpeedAfterSummonCreation) | Approach(clone, -goal, MoveSpeedAfterSummonCreation))
            yield return null;
    }

    private static IEnumerator MoveEnemyAfterSummonDelete(Transform owner)
    {
        while (Approach(owner, Vec3.Zero, MoveSpeedAfterSummonDelete)) yield return null;
    }

    /// <returns>Whether he is still on his way.</returns>
    private static bool Approach(Transform rider, Vec3 goal, float speed)
    {
        // A film may have taken him off the field.
        if (!rider || !CheckIsBattleState()) return false;
        rider.LocalPosition = Vec3.Lerp(rider.LocalPosition, goal, Clock.FrameTime * speed);
        return Vec3.Distance(rider.LocalPosition, goal) > 0.001f;
    }
}
