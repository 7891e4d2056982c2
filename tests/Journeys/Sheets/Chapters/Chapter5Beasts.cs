/*
 * Shows the two great beasts of the fifth chapter, the lynx of stage 49 and the mammoth of stage
 * 50, with their attacks, breaking parts, films and raid. Two sheets play scenes of their own:
 * they tame the boss, then give and remove buffs through the AI notify handler instead of waiting
 * for its script to do so.
 */
namespace Journeys;

public sealed class IcicleLynxSheet() : MonstersSheet(5, 9.5f, 110, $"Boss_Lynx {OfBeast}");
public sealed class IcicleLynxAttacksSheet() : AttacksSheet(49);
public sealed class IcicleLynxPartSheet() : PartBreakSheet(49);
public sealed class IcicleLynxFilmsSheet() : FilmsSheet(new() { StageId = 49 }, 0.7f);

public sealed class SlowMammothSheet() : MonstersSheet(5, 20, 155, $"Boss_Mammoth {OfGiant}");
public sealed class SlowMammothAttacksSheet() : AttacksSheet(50);
public sealed class SlowMammothPartSheet() : PartBreakSheet(50);
public sealed class SlowMammothFilmsSheet() : FilmsSheet(new() { StageId = 50 }, 0.7f);

/// <summary>One coat of ice after another, and then none; and she falls in three of them.</summary>
public sealed class SlowMammothIceSheet() : BossMomentSheet(50)
{
    /// <summary>
    /// Play ends by slaying her, which brings up the result form.
    /// </summary>
    public override Type[] Shows => [typeof(PVEResultForm)];

    /// <summary>
    /// The coats have consecutive ids, 31019 to 31023, and the loops below count through them.
    /// </summary>
    private const int FirstCoat = 31019, Coats = 5;

    protected override IEnumerator Play()
    {
        yield return Tame();
        // One picture before there is any ice, to compare the coats with.
        yield return Film(0);
        var (orders, boss) = (Rpc.I.GetAiNotifyHandler!, Room.Enemy!.playerId);
        for (var coat = FirstCoat; coat < FirstCoat + Coats; coat++)
        {
            // Earlier coats stay on, so the third round shows 31019, 31020 and 31021 together.
            PutOn(coat);
            yield return Film(0.5f, 2);
        }
        // All five go without a yield in between, so the pictures that follow show them leaving
        // together.
        for (var coat = FirstCoat; coat < FirstCoat + Coats; coat++) orders.CommandRemoveBuffById(boss, boss, coat);
        yield return Film(0.15f, 0.4f, 0.9f);
        // She is to fall in ice, so 31019 to 31021 go on again and get four seconds before the
        // end.
        for (var coat = FirstCoat; coat < FirstCoat + 3; coat++) PutOn(coat);
        yield return Wait.Seconds(4);
        yield return Slay();

        void PutOn(int coat) => orders.CommandGiveBuff(boss, boss, coat, 100, HitPoint.Body);
    }
}

/// <summary>The ice grows for all, and whoever breaks a part makes all of them stronger.</summary>
public sealed class SlowMammothRaidSheet() : RaidScriptSheet(5);
public sealed class SlowMammothCardSheet() : RaidCardSheet(5);

/// <summary>What frost does to a rider, and a fire arrow to the ice.</summary>
public sealed class SlowMammothFrostSheet() : BossMomentSheet(50)
{
    private const int SecondCoat = 31020, Frost = 32021, Burning = 20003;

    protected override IEnumerator Play()
    {
        yield return Tame();
        var (orders, boss) = (Rpc.I.GetAiNotifyHandler!, Room.Enemy!.playerId);
        // Counts from one below SecondCoat to one above it: 31019, 31020 and 31021.
        for (var coat = SecondCoat - 1; coat <= SecondCoat + 1; coat++) orders.CommandGiveBuff(boss, boss, coat, 100, HitPoint.Body);
        // The giver comes first and the receiver second: frost goes from boss to rider, and the
        // fire below from rider to boss.
        orders.CommandGiveBuff(boss, Room.MyPlayerId, Frost, 100, HitPoint.Body);
        yield return Film(1.5f, 4.5f);
        orders.CommandGiveBuff(Room.MyPlayerId, boss, Burning, 100, HitPoint.Body);
        yield return Film(1.5f, 4);
    }
}
