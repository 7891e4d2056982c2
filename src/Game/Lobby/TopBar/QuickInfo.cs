/*
 * Shows an entry as usable or greyed out, switching colours and clickability together in
 * SetDimmed.
 */
namespace Game.Lobby;

/// <summary>An entry of the top bar's quick menu.</summary>
public sealed class QuickInfo : Component
{
    private static readonly Colour Grey = new(0.5f, 0.5f, 0.5f, 1);

    public Sprite IconSprite;
    public Label MenuName;
    public BoxCollider Collider;
    /// <summary>
    /// Reaches the icon when SetDimmed(false) runs, so a change shows from that call on.
    /// </summary>
    public Colour Tint = Colour.White;

    public void SetDimmed(bool isDimmed)
    {
        (IconSprite.Colour, MenuName.Colour) = isDimmed ? (Grey, Grey) : (Tint, Colour.White);
        Collider.IsOn = this.Require<Button>().IsOn = !isDimmed;
    }
}
