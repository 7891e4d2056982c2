namespace Journeys;

public sealed class IcicleLynxAttacksSheet() : AttacksSheet(49);
public sealed class SlowMammothAttacksSheet() : AttacksSheet(50);
