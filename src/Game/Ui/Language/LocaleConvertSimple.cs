namespace Game.Ui;

/// <summary>Gives a label the letters of the player's language in place of a font of its own. One without a font has them anyway.</summary>
public class LocaleConvertSimple : Component
{
    [Filled] private Label? m_uiLabel;

    public Label? uiLabel => m_uiLabel;

    public void SetFont()
    {
        if (m_uiLabel) OptionInfo.I.SetFont(m_uiLabel);
    }

    protected override void OnCreated()
    {
        m_uiLabel = m_uiLabel.OrNull() ?? OwnLabel;
        SetFont();
        LocaleConvertSimpleFontRefresher.AddLocaleConvertSimple(this);
    }

    protected override void OnDestroyed() => LocaleConvertSimpleFontRefresher.RemoveLocaleConvertSimple(this);

    private protected virtual Label? OwnLabel => this.Get<Label>();
}

/// <summary>The same for what a drop-down list shows as chosen.</summary>
public class LocaleConvertForPopupList : LocaleConvertSimple
{
    [Filled] private DropDown? m_popupList;

    public DropDown? popupList => m_popupList.OrNull() ?? this.Get<DropDown>();

    private protected override Label? OwnLabel => popupList.OrNull()?.Label;
}
