namespace Journeys;

public sealed class OldRamAttacksSheet() : AttacksSheet(29);
public sealed class WalledSpringAttacksSheet() : AttacksSheet(30);

public sealed class OldRamSheet() : MonstersSheet(3, 9.5f, 110, $"Boss_Ram {OfBeast}");
public sealed class WalledSpringSheet() : MonstersSheet(3, 20, 155, $"Boss_Tortoise {OfGiant} Drink 0 Spent 0.3 Ebb 0.3");
