namespace Game.Ui;

/// <summary>
/// What every row of a list carries. One object shows many entries in turn, so filling it must set everything that can differ.
/// </summary>
public class UIScrollListBase : Component
{
    /// <summary>None for a row that stands outside a list.</summary>
    public UIListItem? ListItem { get; set; }
    public BoxCollider? ScrollBoxCollider => this.Get<BoxCollider>();

    public void SetActiveCollider(bool isOn) => ScrollBoxCollider.OrNull()?.IsOn = isOn;

    /// <summary>Brings the fixed texts to the player's language.</summary>
    public void LocaleConvert() => BaseFormScene.LanguageConvert(Transform);
}
