namespace Journeys;

public sealed class IcicleLynxSheet() : MonstersSheet(5, 9.5f, 110, $"Boss_Lynx {OfBeast}");
public sealed class IcicleLynxAttacksSheet() : AttacksSheet(49);
public sealed class IcicleLynxPartSheet() : PartBreakSheet(49);
public sealed class IcicleLynxFilmsSheet() : FilmsSheet(new() { StageId = 49 }, 0.7f);

public sealed class SlowMammothSheet() : MonstersSheet(5, 20, 155, $"Boss_Mammoth {OfGiant}");
public sealed class SlowMammothAttacksSheet() : AttacksSheet(50);
public sealed class SlowMammothPartSheet() : PartBreakSheet(50);
public sealed class SlowMammothFilmsSheet() : FilmsSheet(new() { StageId = 50 }, 0.7f);

/// <summary>One coat of ice after another, and then none.</summary>
public sealed class SlowMammothIceSheet() : BossMomentSheet(50)
{
    private const int FirstCoat = 31019, Coats = 5;

    protected override IEnumerator Play()
    {
        yield return Tame();
        yield return Film(0);
        var (orders, boss) = (Rpc.I.GetAiNotifyHandler!, Room.Enemy!.playerId);
        for (var coat = FirstCoat; coat < FirstCoat + Coats; coat++)
        {
            orders.CommandGiveBuff(boss, boss, coat, 100, HitPoint.Body);
            yield return Film(0.5f, 2);
        }
        for (var coat = FirstCoat; coat < FirstCoat + Coats; coat++) orders.CommandRemoveBuffById(boss, boss, coat);
        yield return Film(0.15f, 0.4f, 0.9f);
    }
}
