namespace Journeys;

/// <summary>The map of The Lamp Mines. A chapter opens to who has won a stage of it.</summary>
public sealed class LampMinesMapSheet : ChapterSheet
{
    protected override int StageId => 51;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 51);
}

public sealed class LiftThatWaitsSheet() : MapSheet(51);
public sealed class RailsToNowhereSheet() : MapSheet(53);
public sealed class MushroomParishSheet() : MapSheet(55);
public sealed class SecondSkySheet() : MapSheet(57);
public sealed class LampMinesSheet() : MapSheet(60);
