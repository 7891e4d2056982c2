namespace Game.Lobby;

/// <summary>Gold bars for real money, on a screen of their own.</summary>
public sealed class RechargeForm : BaseTabForm
{
    public override EFormType Type => EFormType.RechargeForm;
}
