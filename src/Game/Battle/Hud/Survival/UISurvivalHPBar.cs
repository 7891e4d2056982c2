namespace Game.Battle;

/// <summary>Another rider of a survival, with the bar that an ally has.</summary>
public sealed class UISurvivalHPBar : UIAllyPlayerHPBar;
