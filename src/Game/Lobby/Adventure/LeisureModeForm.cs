namespace Game.Lobby;

/// <summary>The place of games for fun. None is held yet.</summary>
public class LeisureModeForm : BaseForm
{
    public override EFormType Type => EFormType.LeisureModeForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.LeisureTitle;
}
