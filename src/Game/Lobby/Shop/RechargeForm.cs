namespace Game.Lobby;

/// <summary>Gold bars for real money, on a screen of their own.</summary>
public sealed class RechargeForm : BaseTabForm
{
    public override EFormType Type => EFormType.RechargeForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.Shop_Tab_02;
}
