namespace Game.Lobby;

public class CreditPopup : BaseDialog
{
    public override EPopUpType Type => EPopUpType.CreditPopup;
}
