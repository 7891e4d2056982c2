namespace Game.Ui;

/// <summary>Shows a text in the player's language; a template holds only its key.</summary>
public class LocaleConvert : Component
{
    [Filled] private Label? uiLabel;
    /// <summary>A member of <see cref="UI_MESSAGE"/>; in the tutorial the code of one of its texts.</summary>
    public string key = "";
    public bool useConvert = true;
    public bool isUseTutorial;
    public bool isSettingFont = true;

    public Label? setUiLabel { set => uiLabel = value; }

    public void Convert()
    {
        if (!IsOn || uiLabel == null) return;
        if (useConvert && key != "" && Text() is { } text) uiLabel.Text = text;
        if (isSettingFont) SetFont();
    }

    public void SetFont()
    {
        if (uiLabel) OptionInfo.I.SetFont(uiLabel);
    }

    protected override void OnCreated()
    {
        uiLabel = uiLabel.OrNull() ?? this.Get<Label>();
        Convert();
        UIManager.I.AddLanguageChangeList(Convert);
    }

    protected override void OnDestroyed() => UIManager.I.RemoveLanguageChangeList(Convert);

    /// <summary>None for an unknown key: the label keeps what the template says.</summary>
    private string? Text() =>
        isUseTutorial ? l_TutorialMessageKo.List.Find(row => row.CodeDesc == key) is { } row ? LocalSwitch.GetLocalTutorialMessage(row.Id).Text : null
        : Enum.TryParse<UI_MESSAGE>(key, out var id) ? LocalSwitch.GetLocalUIString(id)
        : null;
}
