public sealed class UIPlayerHPBar : UIHPBar
{
}
