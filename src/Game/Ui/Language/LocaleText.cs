namespace Game.Ui;

/// <summary>Keeps a label in the player's language: a template holds only a key. Each kind reads another table of texts.</summary>
public abstract class LocaleText : Component
{
    [Filled] private Label? uiLabel;
    public bool useConvert = true;
    public bool isSettingFont = true;

    public Label? setUiLabel { set => uiLabel = value; }

    /// <summary>None for an unknown key: the label keeps what the template says.</summary>
    protected abstract string? Text { get; }

    public virtual void Convert()
    {
        if (!IsOn || uiLabel == null) return;
        if (useConvert && Text is { } text) uiLabel.Text = text;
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
}

/// <summary>A text of the event screens.</summary>
public class LocaleConvertEvent : LocaleText
{
    public int key = -1;

    protected override string? Text => key >= 0 ? LocalSwitch.GetLocalEventUIString(key) : null;
}

/// <summary>A text for the time before the tables are there.</summary>
public class LocaleConvertResourceUI : LocaleText
{
    /// <summary>Its line; the first is 1.</summary>
    public int Id;

    protected override string Text => TextTableSystem.I.uiTextMessageTable.GetUIMessage(Id);
}
