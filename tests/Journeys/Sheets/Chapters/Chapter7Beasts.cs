namespace Journeys;

public sealed class RiderlessHorseSheet() : MonstersSheet(7, 9.5f, 110, $"Boss_Horse {OfBeast}");
public sealed class RiderlessHorseAttacksSheet() : AttacksSheet(69);
public sealed class RiderlessHorsePartSheet() : PartBreakSheet(69);
public sealed class RiderlessHorseFilmsSheet() : FilmsSheet(new() { StageId = 69 }, 0.7f);

/// <summary>Its cracks tell how much of it is left, and at the end one sees what it was made of.</summary>
public sealed class RiderlessHorseCracksSheet() : BossMomentSheet(69)
{
    public override Type[] Shows => [typeof(PVEResultForm)];

    protected override IEnumerator Play()
    {
        yield return Tame();
        foreach (var left in new[] { 100, 70, 45, 20 })
        {
            Room.Enemy!.Status!.health = Room.Enemy.Monster!.MaxHP * left / 100;
            yield return Film(0.15f, 1.2f);
        }
        yield return Shoot(HitPoint.Body);
        yield return Film(0, 0.2f);
        yield return Slay();
    }
}

public sealed class DoorkeeperSheet() : MonstersSheet(7, 20, 155, $"Boss_Lion {OfGiant}");
public sealed class DoorkeeperAttacksSheet() : AttacksSheet(70);
public sealed class DoorkeeperPartSheet() : PartBreakSheet(70);
public sealed class DoorkeeperFilmsSheet() : FilmsSheet(new() { StageId = 70 }, 0.7f);

/// <summary>Somebody interrupts it, and it is furious for twenty seconds.</summary>
public sealed class DoorkeeperFurySheet() : GiantScriptSheet(70)
{
    private const int Fury = 31015;

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film(0.5f, 2.5f);
        while (!Wears(Fury))
        {
            if (Room.BattleSkillCancelPointList?.Exists(mark => mark.curCancelCount > 0) == true) yield return Shoot(HitPoint.SkillCancelPoint);
            yield return null;
        }
        yield return Film(0.1f);
        yield return AimAt(HitPoint.Body);
        yield return Film(0.2f, 0.7f, 1.1f, 1.6f, 2.5f, 4, 6, 9, 12, 15, 18, 20.5f);
    }

    private static ClientRoomCache Room => Cache.Room;
}

/// <summary>On its guard it has its door with it; a part that breaks opens that.</summary>
public sealed class DoorkeeperRaidSheet() : RaidScriptSheet(7);
public sealed class DoorkeeperCardSheet() : RaidCardSheet(7);
