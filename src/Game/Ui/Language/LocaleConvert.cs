namespace Game.Ui;

/// <summary>A text of the interface, or a picture with words in it. Templates write <c>TextId="KEY"</c> on the label.</summary>
public class LocaleConvert : LocaleText
{
    /// <summary>
    /// A member of <see cref="UI_MESSAGE"/> or its number; in the tutorial the code of one of its texts; or a picture's name.
    /// </summary>
    public string key = "";
    public bool isImage, isUseTutorial;

    protected override string? Text =>
        key == "" ? null
        : isUseTutorial ? TutorialText
        : Enum.TryParse<UI_MESSAGE>(key, out var id) ? LocalSwitch.GetLocalUIString(id)
        : null;

    protected override string? FaultInTemplate =>
        key == "" || isImage || isUseTutorial || Enum.TryParse<UI_MESSAGE>(key, out var id) && Enum.IsDefined(id)
            ? null
            : $"'{key}' is no member of UI_MESSAGE";

    private string? TutorialText =>
        l_TutorialMessageKo.List.Find(row => row.CodeDesc == key) is { } row ? LocalSwitch.GetLocalTutorialMessage(row.Id).Text : null;

    public override void Convert()
    {
        if (!isImage) base.Convert();
        else if (IsOn && useConvert && key != "" && this.Get<GameUITexture>() is var picture && picture)
            (picture.Texture, picture.alphaTexture) = (LocalSwitch.GetImage(key), LocalSwitch.GetImage(key + "_a"));
    }
}
