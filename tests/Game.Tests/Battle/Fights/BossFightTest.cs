namespace Game.Tests.Battle.Fights;

using EnemyState = LargeMonsterActor.EnemyState;

/// <summary>A fight against a great beast or a giant that does only what the test orders, and in which nobody falls by chance.</summary>
public abstract class BossFightTest : FightTest
{
    protected const int Beast = 9, Giant = 10;
    private const int Plenty = 100000;

    protected static LargeMonsterActor Boss => (LargeMonsterActor)PlayerManager.I.AnyEnemy!;
    protected static TheMonster Body => (TheMonster)Boss.Creature!;
    protected static Collider Mark => Body.GetPveSkillCancelPointCollider()!;
    protected static IAINotifyHandler Orders => Rpc.I.BattleLocal!.GetAINotifyHandler();
    protected static float Distance => ((Boss.Transform.Position - BattleField.I.Agent.Transform.Position) with { Y = 0 }).Length;

    /// <summary>Every blow that the rules have decided has reached the player.</summary>
    protected static bool IsAllFelt => Room.Me!.Status!.health is var health && (health == Plenty || health == Hand.Bow.NowHP);

    protected void Meet(int stageId, bool isTame = true)
    {
        SetOut(stageId);
        if (isTame) BattleAllEvent.FireEvtDestroyAI();
        (Room.Me!.Status!.health, Room.Me.Status.shield) = (Plenty, 0);
        Room.Enemy!.Status!.health *= 10;
        BattleUIManager.BaseScene.BattleTimer.UpdateTimerData(1000);
        Host.Run(100);
    }

    /// <param name="slot">From 1.</param>
    protected static l_Skill SkillIn(int slot) => l_Skill.Find(Room.Enemy!.Monster!.CancelParts[slot - 1].skill)!;

    protected static void Cast(int slot) =>
        Orders.CommandCastSkill(Boss.PLAYERID, Room.MyPlayerId, SkillIn(slot).Id, Clock.Local, (int)SkillIn(slot).CastingTime);

    protected static void Fire(int slot) =>
        Orders.CommandFireSkill(Boss.PLAYERID, Room.MyPlayerId, SkillIn(slot).Id, Clock.Local, HitType.Hit, HitPoint.Body, 0, false);

    protected static bool Plays(string state) => Body.BossInstance!.Require<StateAnimator>() is var animator
        && Enumerable.Range(0, animator.LayerCount).Any(layer => animator.StateOf(layer).NameHash == Names.Hash(state));

    /// <summary>Nothing stands between the player's eyes and its middle.</summary>
    protected static bool IsInSight(Collider zone)
    {
        var eyes = MainCamera.I.Transform.Position;
        return Physics.Ray(new(eyes, (zone.Bounds.Centre - eyes).Normalised), out var hit, mask: 1u << Layers.Enemy)
            && hit.Collider == zone;
    }

    /// <summary>A boss moves, and may cover a spot for a while: it takes up to four arrows.</summary>
    protected c_BattleFiredSkill Hit(HitPoint goal)
    {
        for (var arrow = 0; arrow < 4; arrow++)
            if (Shoot(goal) is var shot && shot.hitPoint == goal) return shot;
        throw new InvalidOperationException($"Four arrows have missed {goal}");
    }

    protected void AwaitRest(string after) =>
        Host.Until(() => IsAllFelt && Boss.State == EnemyState.ATTACK_READY && Distance > 12, $"its rest after {after}", 12);
}
