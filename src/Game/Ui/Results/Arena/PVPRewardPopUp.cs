namespace Game.Ui;

/// <summary>Says where the rewards of the arena come from.</summary>
public sealed class PVPRewardPopUp : BaseDialog
{
    public override EPopUpType Type => EPopUpType.PVPRewardPopUp;
}
