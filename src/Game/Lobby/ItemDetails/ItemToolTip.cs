namespace Game.Lobby;

/// <summary>A tooltip that stays until it is clicked away. Its opener fills its <see cref="ToolTipInfo_ETC"/>.</summary>
public sealed class ItemToolTip : BaseDialog
{
    public override EPopUpType Type => EPopUpType.ItemToolTip;
}
