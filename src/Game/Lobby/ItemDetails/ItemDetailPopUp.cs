namespace Game.Lobby;

/// <summary>A dialog around an <see cref="ItemDetailHost"/>, which its opener fills.</summary>
public sealed class ItemDetailPopUp : BaseDialog
{
    public override EPopUpType Type => EPopUpType.ItemDetailPopUp;
}
