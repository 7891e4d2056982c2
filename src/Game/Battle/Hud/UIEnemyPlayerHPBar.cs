/// <summary>
/// Takes all its behaviour from UIHPBar and adds none.
/// </summary>
public sealed class UIEnemyPlayerHPBar : UIHPBar
{
}
