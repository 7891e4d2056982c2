namespace Game.Ui;

/// <summary>Gives the text field of its object, and the sign "Icon" in it, their plain, writing and faulty looks.</summary>
public sealed class InputFieldEventHandle : Component
{
    /// <summary>Pictures of the atlas.</summary>
    public string normalSpriteIcon = "", focusSpriteIcon = "", errorSpriteIcon = "", normalSpriteField = "", errorSpriteField = "";
    public Sprite Icon;

    private bool wasSelected;

    /// <summary>Stays until the player leaves the field.</summary>
    public void OnError() => (Icon.Picture, this.Require<Sprite>().Picture) = (errorSpriteIcon, errorSpriteField);

    protected override void OnFrame()
    {
        if (this.Require<TextInput>().Selected == wasSelected) return;
        wasSelected = !wasSelected;
        Icon.Picture = wasSelected ? focusSpriteIcon : normalSpriteIcon;
        if (!wasSelected) this.Require<Sprite>().Picture = normalSpriteField;
    }
}
