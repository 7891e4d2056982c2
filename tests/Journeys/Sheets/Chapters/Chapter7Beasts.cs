namespace Journeys;

public sealed class RiderlessHorseSheet() : MonstersSheet(7, 9.5f, 110, $"Boss_Horse {OfBeast}");
public sealed class RiderlessHorseAttacksSheet() : AttacksSheet(69);
public sealed class RiderlessHorsePartSheet() : PartBreakSheet(69);
public sealed class RiderlessHorseFilmsSheet() : FilmsSheet(new() { StageId = 69 }, 0.7f);

public sealed class DoorkeeperSheet() : MonstersSheet(7, 20, 155, $"Boss_Lion {OfGiant}");
public sealed class DoorkeeperAttacksSheet() : AttacksSheet(70);
