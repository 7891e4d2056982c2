namespace Journeys;

/// <summary>One press on the title leads into the lobby; a new player makes his rider on the way.</summary>
public class TitleJourney : Journey
{
    public override IEnumerator Play()
    {
        Preferences.Set("IntroVideoPlayed", 1);
        yield return Press("SelectServerUI/Start");
        yield return Until(() => UIManager.I.NowScene == SceneType.LobbyNew && !LoadingViewerUtil.IsBattleLoading, "the lobby's scene");
        yield return Until(() => Scenes.First<LobbyMainForm>(), "the main screen");
    }
}
