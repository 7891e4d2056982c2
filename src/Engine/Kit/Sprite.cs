namespace Engine;

public enum SpriteFill { Whole, Horizontal, Vertical, Radial }
public enum SpriteFlip { None, Horizontal, Vertical, Both }

/// <summary>
/// A picture of an atlas. A plain area stands in for one that a template names in vain; one that code names in vain draws nothing.
/// </summary>
public partial class Sprite : Widget
{
    [Filled] private Atlas? atlas;
    [Filled] private string picture = "";
    [Filled] private SpriteFill fill;
    [Filled] private float fillAmount = 1;
    [Filled] private SpriteFlip flip;
    [Filled] private string? notMadeYet;

    public Atlas? Atlas { get => atlas; set => SetLook(ref atlas, value); }
    public string Picture { get => picture; set => SetLook(ref picture, value ?? ""); }
    public SpriteFill Fill { get => fill; set => SetLook(ref fill, value); }
    /// <summary>0 to 1: from the left, from below, or clockwise from the top.</summary>
    public float FillAmount { get => fillAmount; set => SetLook(ref fillAmount, Maths.Clamp01(value)); }
    public SpriteFlip Flip { get => flip; set => SetLook(ref flip, value); }

    public override void ToNativeSize()
    {
        if (atlas.OrNull()?.SizeOf(picture) is { X: > 0 } native) Size = native;
    }

    internal override void CheckFields(TextPlace place)
    {
        base.CheckFields(place);
        if (!atlas || picture == "" || atlas.Has(picture)) return;
        notMadeYet = picture;
        place.Assets.Find<Texture>($"{atlas.Name}/{picture}"); // lists it as missing
    }
}
