namespace Journeys;

public sealed class OreBadgerAttacksSheet() : AttacksSheet(59);
public sealed class CrystalSalamanderAttacksSheet() : AttacksSheet(60);
