namespace Engine;

public enum ButtonLook { Normal, Pressed, Disabled }

/// <summary>
/// Hears clicks. While its <see cref="Component.IsOn"/> is off it looks disabled and hears nothing. A picture NAME of its sprite changes to
/// "NAME_down" and "NAME_off" where the atlas has them, and is shaded where not.
/// </summary>
public class Button : Component, IPress, IClick, IHover, IShowsState
{
    private const float DisabledAlpha = 0.45f;
    private static readonly Colour PressedShade = new(0.8f, 0.8f, 0.85f), DisabledShade = new(0.5f, 0.52f, 0.58f);

    public readonly Handlers Clicked = new(), Pressed = new(), Released = new();
    /// <summary>What changes its look; none: the sprite of this object.</summary>
    public Sprite? Face;
    /// <summary>Fades while the button is disabled: light words on a dark face would look as live as ever.</summary>
    public Widget? Wording;

    private ButtonLook look;
    private string plainPicture = "";
    private Colour plainColour;

    /// <summary>The button that is being clicked, while its handlers run.</summary>
    public static Button? Current { get; private set; }

    public virtual void OnPress(bool down)
    {
        Show(down ? ButtonLook.Pressed : ButtonLook.Normal);
        (down ? Pressed : Released).Call();
    }

    public virtual void OnClick()
    {
        var outer = Current;
        Current = this;
        try
        {
            Clicked.Call();
        }
        finally
        {
            Current = outer;
        }
    }

    public virtual void OnHover(bool over) { }

    /// <summary>Puts on the look of a state. What code sets on the sprite meanwhile stays.</summary>
    protected virtual void ShowLook(ButtonLook next)
    {
        if ((Face.OrNull() ?? this.Get<Sprite>()) is not { } face) return;
        if (look != ButtonLook.Normal)
        {
            if (face.Picture == PictureFor(face, look)) face.Picture = plainPicture;
            if (face.Colour == ShadeFor(face, look)) face.Colour = plainColour;
        }
        (plainPicture, plainColour) = (face.Picture, face.Colour);
        if (next == ButtonLook.Normal) return;
        (face.Picture, face.Colour) = (PictureFor(face, next), ShadeFor(face, next));
    }

    /// <summary>Hidden under the finger, it never hears of the release.</summary>
    internal override void Unregister()
    {
        if (look == ButtonLook.Pressed) Show(ButtonLook.Normal);
    }

    void IShowsState.ShowState()
    {
        if (!IsEnabled) Show(ButtonLook.Disabled);
        else if (look == ButtonLook.Disabled) Show(ButtonLook.Normal);
    }

    private void Show(ButtonLook next)
    {
        if (next == look) return;
        ShowLook(next);
        if (Wording) Wording.Alpha = next == ButtonLook.Disabled ? DisabledAlpha : 1;
        look = next;
    }

    private string PictureFor(Sprite face, ButtonLook state)
    {
        var own = plainPicture + (state == ButtonLook.Pressed ? "_down" : "_off");
        return face.Atlas is { } atlas && atlas.Has(own) ? own : plainPicture;
    }

    private Colour ShadeFor(Sprite face, ButtonLook state) =>
        PictureFor(face, state) != plainPicture ? plainColour : plainColour * (state == ButtonLook.Pressed ? PressedShade : DisabledShade);
}
