namespace Journeys;

/// <summary>The map of The Kings' Barrows. A chapter opens to who has won a stage of it.</summary>
public sealed class KingsBarrowsMapSheet : ChapterSheet
{
    protected override int StageId => 61;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 61);
}

public sealed class ADoorInTheHillSheet() : MapSheet(61);
public sealed class NineAuntsSheet() : MapSheet(63);
public sealed class HalfAnArmySheet() : MapSheet(65);
public sealed class LanternsForNobodySheet() : MapSheet(67);
public sealed class KingsBarrowsSheet() : MapSheet(70);
