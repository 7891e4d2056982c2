namespace Journeys;

public sealed class RiderlessHorseAttacksSheet() : AttacksSheet(69);
public sealed class DoorkeeperAttacksSheet() : AttacksSheet(70);
