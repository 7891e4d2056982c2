namespace Journeys;

public sealed class GlassHornSheet() : MonstersSheet(8, 9.5f, 110, $"Boss_Rhino {OfBeast}");
public sealed class GlassHornAttacksSheet() : AttacksSheet(79);
public sealed class TheNoonSheet() : MonstersSheet(8, 20, 155, $"Boss_Noon {OfGiant}");
public sealed class TheNoonAttacksSheet() : AttacksSheet(80);
