namespace Journeys;

public sealed class AnchorDogSheet() : MonstersSheet(4, 9.5f, 110, $"Boss_Mastiff {OfBeast}");
public sealed class AnchorDogAttacksSheet() : AttacksSheet(39);
public sealed class AnchorDogPartSheet() : PartBreakSheet(39);
public sealed class AnchorDogFilmsSheet() : FilmsSheet(new() { StageId = 39 }, 0.7f);

public sealed class DriftwoodBirdSheet() : MonstersSheet(4, 20, 155, $"Boss_Bird {OfGiant} Run 0 Run 0.25");
public sealed class DriftwoodBirdAttacksSheet() : AttacksSheet(40);
public sealed class DriftwoodBirdPartSheet() : PartBreakSheet(40);
public sealed class DriftwoodBirdFilmsSheet() : FilmsSheet(new() { StageId = 40 }, 0.8f);

/// <summary>How far the storm is: no sail and no rain, then the white sail, the red ones, and the black one. From the second on it runs.</summary>
public sealed class DriftwoodBirdStormSheet() : BossMomentSheet(40)
{
    protected override IEnumerator Play()
    {
        yield return Tame();
        yield return Film(1);
        var (orders, boss) = (Rpc.I.GetAiNotifyHandler!, Room.Enemy!.playerId);
        foreach (var (buff, sky, speed) in new[] { (31012, 0, 110), (31013, 2, 120), (31014, 4, 140) })
        {
            orders.CommandPlayAngryAction(boss);
            orders.CommandChangeMonsterSpeed(boss, speed);
            orders.CommandGiveBuff(boss, boss, buff, 100, HitPoint.Body);
            orders.CommandChangeSkyBox(sky);
            yield return Film(1, 3.5f, 3.9f);
        }
    }
}

/// <summary>The raid begins in the middle of the storm, and each part that breaks heals the party.</summary>
public sealed class DriftwoodBirdRaidSheet() : BossMomentSheet(40)
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 40, Raid = 4 };

    protected override IEnumerator Play()
    {
        yield return Film(3, 6, 9, 12, 18, 24);
    }
}
