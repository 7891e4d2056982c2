namespace Journeys;

public sealed class AnchorDogAttacksSheet() : AttacksSheet(39);
public sealed class DriftwoodBirdAttacksSheet() : AttacksSheet(40);
