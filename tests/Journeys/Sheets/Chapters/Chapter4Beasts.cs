namespace Journeys;

public sealed class AnchorDogSheet() : MonstersSheet(4, 9.5f, 110, $"Boss_Mastiff {OfBeast}");
public sealed class AnchorDogAttacksSheet() : AttacksSheet(39);
public sealed class AnchorDogPartSheet() : PartBreakSheet(39);
public sealed class AnchorDogFilmsSheet() : FilmsSheet(new() { StageId = 39 }, 0.7f);

public sealed class DriftwoodBirdSheet() : MonstersSheet(4, 20, 155, $"Boss_Bird {OfGiant}");
public sealed class DriftwoodBirdAttacksSheet() : AttacksSheet(40);
