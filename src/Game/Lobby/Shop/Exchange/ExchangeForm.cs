namespace Game.Lobby;

/// <summary>Where the fragments of sold gear buy a piece of the player's own choice.</summary>
public sealed class ExchangeForm : BaseTabForm
{
    public override EFormType Type => EFormType.ExchangeForm;
}
