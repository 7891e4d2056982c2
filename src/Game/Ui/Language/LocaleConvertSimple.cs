namespace Game.Ui;

/// <summary>Gives a label whose text comes from code the letters of the player's language.</summary>
public class LocaleConvertSimple : Component
{
    [Filled] private Label? m_uiLabel;

    public void SetFont()
    {
        if (m_uiLabel) OptionInfo.I.SetFont(m_uiLabel);
    }

    protected override void OnCreated()
    {
        m_uiLabel = m_uiLabel.OrNull() ?? this.Get<Label>();
        SetFont();
        UIManager.I.AddLanguageChangeList(SetFont);
    }

    protected override void OnDestroyed() => UIManager.I.RemoveLanguageChangeList(SetFont);
}
