namespace Game.Ui;

/// <summary>Which screens and dialogs this version of the game has.</summary>
public static class FormCatalogue
{
    public static bool Has(EFormType type) => ResourceLoader.Has(type.ToString(), BaseFormScene.GetFormResourceUrl(type));

    public static bool Has(EPopUpType type) => ResourceLoader.Has(type.ToString(), BaseFormScene.GetPopupResourceUrl(type));

    /// <summary>Like <see cref="Has(EFormType)"/>, and tells the player when it is not there.</summary>
    public static bool Offers(EFormType type) => Has(type) || Regret();

    /// <inheritdoc cref="Offers(EFormType)"/>
    public static bool Offers(EPopUpType type) => Has(type) || Regret();

    private static bool Regret()
    {
        if (Has(EPopUpType.SimpleToastPopup) && Scenes.First<SimpleToastPopup>() == null)
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.NotOpenYet));
        return false;
    }
}
