namespace Journeys;

public sealed class AnchorDogSheet() : MonstersSheet(4, 9.5f, 110, $"Boss_Mastiff {OfBeast}");
public sealed class AnchorDogAttacksSheet() : AttacksSheet(39);
public sealed class AnchorDogPartSheet() : PartBreakSheet(39);
public sealed class AnchorDogFilmsSheet() : FilmsSheet(new() { StageId = 39 }, 0.7f);

public sealed class DriftwoodBirdSheet() : MonstersSheet(4, 20, 155, $"Boss_Bird {OfGiant} Run 0 Run 0.25");
public sealed class DriftwoodBirdAttacksSheet() : AttacksSheet(40);
public sealed class DriftwoodBirdPartSheet() : PartBreakSheet(40);
public sealed class DriftwoodBirdFilmsSheet() : FilmsSheet(new() { StageId = 40 }, 0.8f);

/// <summary>
/// How far the storm is, as its script has it after 45, 95 and 145 seconds: the white sail, the red ones, the yellow one. From the second on
/// it runs.
/// </summary>
public sealed class DriftwoodBirdStormSheet() : GiantScriptSheet(40)
{
    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film(20, 46, 48, 50, 60, 70, 97, 99, 101, 110, 120, 130, 147, 149, 151, 160);
    }
}

/// <summary>It begins in the middle of the storm, and each part that breaks heals the party.</summary>
public sealed class DriftwoodBirdRaidSheet() : RaidScriptSheet(4);
public sealed class DriftwoodBirdCardSheet() : RaidCardSheet(4);
