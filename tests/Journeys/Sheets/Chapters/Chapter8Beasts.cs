namespace Journeys;

public sealed class GlassHornAttacksSheet() : AttacksSheet(79);
public sealed class NoonAttacksSheet() : AttacksSheet(80);
