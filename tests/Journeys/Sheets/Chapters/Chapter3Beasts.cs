namespace Journeys;

public sealed class OldRamSheet() : MonstersSheet(3, 9.5f, 110, $"Boss_Ram {OfBeast}");
public sealed class OldRamAttacksSheet() : AttacksSheet(29);
public sealed class OldRamPartSheet() : PartBreakSheet(29);
public sealed class OldRamFilmsSheet() : FilmsSheet(new() { StageId = 29 }, 0.7f);

public sealed class WalledSpringSheet() : MonstersSheet(3, 20, 155, $"Boss_Tortoise {OfGiant} Drink 0 Spent 0.3 Ebb 0.3");
public sealed class WalledSpringAttacksSheet() : AttacksSheet(30);
/// <summary>The wall breaks, the spring stands open, and a hit on it sends the tortoise into its shell.</summary>
public sealed class WalledSpringPartSheet() : PartBreakSheet(30);
public sealed class WalledSpringFilmsSheet() : FilmsSheet(new() { StageId = 30 }, 0.5f);

/// <summary>How the party tells what the tortoise is doing: it drinks, grows a crust, boils, and lies open.</summary>
public sealed class WalledSpringPhasesSheet() : BossMomentSheet(30)
{
    private const int Crust = 31052, Healing = 31053, Attacking = 31054;

    protected override OfflineProxyBattleLoader Fight => new() { StageId = 30, Raid = 3 };

    protected override IEnumerator Play()
    {
        yield return Tame();
        var (orders, boss) = (Rpc.I.GetAiNotifyHandler!, Room.Enemy!.playerId);
        // Its script has begun as always: by healing.
        yield return Film(2);
        Give(Crust);
        yield return Film(0.5f);
        orders.CommandRemoveBuffById(boss, boss, Healing);
        orders.CommandCastSkill(boss, Room.MyPlayerId, Room.Enemy.Monster!.Skill4, Clock.Local, 5);
        Give(Attacking);
        yield return Film(2.5f);
        yield return Wait.Seconds(2.5f);
        orders.CommandFireSkill(boss, Room.MyPlayerId, Room.Enemy.Monster.Skill4, Clock.Local, HitType.Hit, HitPoint.Body, 0, false);
        yield return Film(0.6f, 4);
        orders.CommandPlayStunAction(boss, 5);
        yield return Film(1);

        void Give(int buff) => orders.CommandGiveBuff(boss, boss, buff, 100, HitPoint.Body);
    }
}

public sealed class WalledSpringRaidSheet() : RaidScriptSheet(3);
public sealed class WalledSpringCardSheet() : RaidCardSheet(3);
