namespace Game.Core;

/// <summary>
/// Shows the game's name as it is written in the player's language; without a title of its own a language has the English one.
/// </summary>
public sealed class IntroTitleController : Component
{
    public SceneObject EnTitle;
    public SceneObject? KoTitle, JpTitle, ThTitle, Ch_CnTitle, Ch_TwTitle;

    /// <summary>Not at its creation: the first scene settles the language when it starts.</summary>
    protected override void OnStarted()
    {
        var own = LocalSwitch.AsLangEnum() switch
        {
            LocalLanguage.KO => KoTitle,
            LocalLanguage.JA => JpTitle,
            LocalLanguage.ZH_CN => Ch_CnTitle,
            LocalLanguage.ZH_TW => Ch_TwTitle,
            LocalLanguage.TH => ThTitle,
            _ => null,
        };
        (own.OrNull() ?? EnTitle).IsActive = true;
    }
}
