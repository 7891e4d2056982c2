namespace Game.Lobby;

/// <summary>Tells why a stage cannot be swept.</summary>
public sealed class PVESkipErrorPopUp : BaseDialog
{
    /// <summary>One for each reason.</summary>
    public SceneObject[] tabControl = [];

    public enum ErrorType { NONE = -1, CLEAR_RANK, MYSTERY_CRYSTAL, HONOR, MAX }

    public override EPopUpType Type => EPopUpType.PVESkipErrorPopUp;

    public void SetType(ErrorType type)
    {
        foreach (var (i, reason) in tabControl.Index()) reason.IsActive = i == (int)type;
    }
}
