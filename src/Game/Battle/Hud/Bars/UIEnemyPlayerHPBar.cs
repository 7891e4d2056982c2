public sealed class UIEnemyPlayerHPBar : UIRiderHPBar;
