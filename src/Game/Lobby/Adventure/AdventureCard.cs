namespace Game.Lobby;

/// <summary>One way out of the camp. All of it is a button, unless it says why the player cannot go.</summary>
public sealed class AdventureCard : Component
{
    private static readonly Colour Dim = new(0.6f, 0.6f, 0.7f, 1);

    public Picture Art;
    public SceneObject Go, Closed;
    public Label Why;

    public bool IsOpen => Go.IsActive;

    /// <param name="hindrance">None: the player may go, if the game has that screen.</param>
    public void Show(EFormType screen, UI_MESSAGE? hindrance)
    {
        if (!FormCatalogue.Has(screen)) hindrance = UI_MESSAGE.AdventureLater;
        Go.IsActive = this.Require<Button>().IsOn = this.Require<BoxCollider>().IsOn = hindrance is null;
        Closed.IsActive = !IsOpen;
        Art.Colour = IsOpen ? Colour.White : Dim;
        if (hindrance is { } why) Why.Text = UIHelper.GetLocalSwitchUI(why);
    }
}
