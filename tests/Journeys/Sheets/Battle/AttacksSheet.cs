namespace Journeys;

/// <summary>The four skills of a great beast or a giant from the rider's eyes, four pictures each: the wind-up, then the blow.</summary>
public abstract class AttacksSheet(int stage) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight
    {
        get
        {
            // It does only what it is told here.
            l_Monster.Find(l_Stage.Find(stage)!.MonsterId)!.AIScriptName = "Mon00000";
            return new() { StageId = stage, OverrideMyHealth = 50000 };
        }
    }

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Body);
        var server = Rpc.I.BattleOfflineProxyTool!;
        foreach (var skill in Cache.Room.Enemy!.SkillList!.Select(known => l_Skill.Find(known.skillId)!).ToArray())
        {
            yield return Wait.Seconds(1.5f);
            server.NotifyEnemyCast(skill.Id, Clock.Local);
            yield return Film(1.9f);
            server.NotifyEnemyFire(skill.Id, HitType.Hit, HitPoint.Body, Clock.Local);
            yield return skill.RangeType == RangeType.Close ? Film(0.4f, 0.75f, 1.1f) : Film(0.42f, 0.7f, 0.9f);
        }
    }
}

public sealed class BullAttacksSheet() : AttacksSheet(9);
public sealed class ElkAttacksSheet() : AttacksSheet(10);
public sealed class BoarAttacksSheet() : AttacksSheet(19);
public sealed class BearAttacksSheet() : AttacksSheet(20);
