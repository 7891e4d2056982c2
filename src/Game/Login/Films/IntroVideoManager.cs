namespace Game.Login;

/// <summary>The opening film at the first start. Watched or skipped, it does not come again.</summary>
public sealed class IntroVideoManager : OpeningFilm
{
    public const string IntroVideoPlayed = "IntroVideoPlayed";

    public Action? EndCallback;

    protected override void OnPlayEnd()
    {
        Preferences.Set(IntroVideoPlayed, 1);
        Preferences.Save();
        EndCallback?.Invoke();
    }
}
