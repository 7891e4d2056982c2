namespace Game.Battle;

public sealed class UIEnemyPlayerHPBar : UIRiderHPBar;
