namespace Game.Lobby;

/// <summary>Where the fragments of sold gear buy a piece of the player's own choice.</summary>
public sealed class ExchangeForm : BaseTabForm
{
    public override EFormType Type => EFormType.ExchangeForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.Exchange;

    public override void Show()
    {
        base.Show();
        TutorialManager.I.Tell(LessonSignal.ShowForm);
    }
}
