namespace Journeys;

/// <summary>A moment with a great beast or a giant, which does nothing but what the sheet orders.</summary>
public abstract class BossMomentSheet(int stageId) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = stageId };

    protected static ClientRoomCache Room => Cache.Room;

    protected IEnumerator Tame()
    {
        yield return AimAt(HitPoint.Body);
        BattleAllEvent.FireEvtDestroyAI();
        yield return Wait.Seconds(3);
    }

    protected IEnumerator Slay()
    {
        Room.Enemy!.Status!.health = 1;
        yield return Shoot(HitPoint.Body);
        yield return Wait.Until(() => !IsFighting);
        yield return Film(0.2f, 0.9f, 1.5f);
        yield return Wait.Until(() => Scenes.First<PVEResultForm>());
        yield return Film(0.7f, 2.7f);
    }
}

/// <summary>The mark opens, takes two arrows, and the skill is broken off.</summary>
public abstract class SkillCancelSheet(int stageId) : BossMomentSheet(stageId)
{
    protected override IEnumerator Play()
    {
        yield return Tame();
        var boss = Room.Enemy!;
        Rpc.I.BattleLocal!.GetAINotifyHandler().CommandCastSkill(boss.playerId, Room.MyPlayerId, boss.Monster!.Skill4, Clock.Local, 5);
        WorldUI.I.InitializeSkillCancelCount(Room.BattleSkillCancelPointList[0].curCancelCount = 2);
        BattleUIManager.BaseScene.SkillCancle_On(2, 5);
        yield return Film(0.6f);
        yield return Shoot(HitPoint.SkillCancelPoint);
        yield return Film(0);
        yield return NumberOf<Tracking3DPanel>();
        yield return Film(0.1f);
        yield return Shoot(HitPoint.SkillCancelPoint);
        yield return Wait.Until(() => WorldUI.I.CurrentSkillCancelCount == 0);
        yield return Film(0.1f, 0.5f, 1.2f);
    }
}

public sealed class BeastCancelSheet() : SkillCancelSheet(9);

public sealed class GiantCancelSheet() : SkillCancelSheet(10);

public sealed class BoarCancelSheet() : SkillCancelSheet(19);

public sealed class BearCancelSheet() : SkillCancelSheet(20);

/// <summary>A part cracks, bursts and flies to its icon; the weak point behind it is hit.</summary>
public abstract class PartBreakSheet(int stageId) : BossMomentSheet(stageId)
{
    protected override IEnumerator Play()
    {
        const HitPoint part = HitPoint.DestroyParts1;
        yield return Tame();
        Room.RandomPveWeakInpartsPoint = part;
        Room.BattleBreakablePartsList![0].curPartsHP /= 3;
        yield return Shoot(part);
        yield return Film(1);
        Room.BattleBreakablePartsList[0].curPartsHP = 1;
        yield return Shoot(part);
        yield return Wait.Until(() => Scenes.First<PlayerPveWeakPoint>()!.AnyActiveWeakPointGO);
        yield return Film(0.15f, 0.5f);
        yield return AimAt(HitPoint.WeakPoint);
        yield return Film(1.2f, 2.1f);
        yield return Shoot(HitPoint.WeakPoint);
        yield return Film(0, 0.6f);
    }
}

public sealed class BeastPartSheet() : PartBreakSheet(9);

public sealed class GiantPartSheet() : PartBreakSheet(10);

public sealed class BoarPartSheet() : PartBreakSheet(19);

public sealed class BearPartSheet() : PartBreakSheet(20);

/// <summary>A great beast dashes up to the player, strikes, and falls back.</summary>
public sealed class BeastDashSheet() : BossMomentSheet(9)
{
    protected override IEnumerator Play()
    {
        yield return Tame();
        var (orders, boss) = (Rpc.I.BattleLocal!.GetAINotifyHandler(), Room.Enemy!);
        orders.CommandCastSkill(boss.playerId, Room.MyPlayerId, boss.Monster!.Skill2, Clock.Local, 2);
        yield return Wait.Seconds(2);
        orders.CommandFireSkill(boss.playerId, Room.MyPlayerId, boss.Monster.Skill2, Clock.Local, HitType.Hit, HitPoint.Body, 0, false);
        yield return Film(0.03f, 0.35f, 0.7f, 1.1f, 1.6f, 2.6f);
    }
}

/// <summary>The last arrow, the fall, and what is left of it behind the result.</summary>
public abstract class BossEndSheet(int stageId) : BossMomentSheet(stageId)
{
    public override Type[] Shows => [typeof(PVEResultForm)];

    protected override IEnumerator Play()
    {
        yield return Tame();
        yield return Slay();
    }
}

public sealed class BeastEndSheet() : BossEndSheet(9);

public sealed class BoarEndSheet() : BossEndSheet(19);

public sealed class BearEndSheet() : BossEndSheet(20);

/// <summary>A giant's wounds close while it speaks, and then those of the rider.</summary>
public sealed class GiantHealsSheet() : BossMomentSheet(20)
{
    private const int OwnHealing = 31053, RidersHealing = 31064;

    public override Type[] Shows => [typeof(BattleMessageBox)];

    protected override IEnumerator Play()
    {
        yield return Tame();
        var (orders, boss) = (Rpc.I.BattleLocal!.GetAINotifyHandler(), Room.Enemy!);
        boss.Status!.health /= 2;
        Room.Me!.Status!.health /= 4;
        // The bar learns of the lost half with the next hit.
        yield return Shoot(HitPoint.Body);
        yield return Wait.Seconds(2);
        orders.CommandGiveBuff(boss.playerId, boss.playerId, OwnHealing, 100, HitPoint.Body);
        foreach (var speech in new[] { 5, 29, 51 }) orders.CommandPlaySpeech(speech);
        yield return Film(0.3f, 1.3f);
        orders.CommandGiveBuff(boss.playerId, Room.MyPlayerId, RidersHealing, 100, HitPoint.Body);
        yield return Film(1.3f, 6.3f);
    }
}

/// <summary>Arrows darken the sky over a giant.</summary>
public sealed class ArrowRainSheet() : BossMomentSheet(10)
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 10, MyItemSlot1 = SkillIds.ArrowRain };

    protected override IEnumerator Play()
    {
        yield return Tame();
        yield return Tap(Key.Q);
        yield return Film(0.3f, 0.9f, 1.6f, 2.3f);
    }
}

/// <summary>A giant goes over to its last phase, falls and burns away.</summary>
public sealed class GiantEndSheet() : BossMomentSheet(10)
{
    public override Type[] Shows => [typeof(PVEResultForm)];

    protected override IEnumerator Play()
    {
        yield return Tame();
        var orders = Rpc.I.BattleLocal!.GetAINotifyHandler();
        orders.CommandPlayAngryAction(Room.Enemy!.playerId);
        orders.CommandPlaySpeech(3);
        orders.CommandChangeSkyBox(4);
        yield return Film(1.2f);
        yield return Slay();
    }
}
