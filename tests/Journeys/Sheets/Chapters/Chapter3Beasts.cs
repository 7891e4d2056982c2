namespace Journeys;

public sealed class OldRamAttacksSheet() : AttacksSheet(29);
public sealed class WalledSpringAttacksSheet() : AttacksSheet(30);
