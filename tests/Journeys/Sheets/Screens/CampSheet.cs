namespace Journeys;

public class CampSheet : SeasonedSheet
{
    protected override int LastStage => 4;

    protected override IEnumerator ShowNext()
    {
        GameManager.I.SetGotoLobby();
        yield return Wait.Until(() => GameManager.I.GetSceneManager() is CampSceneManager);
        yield return Wait.Seconds(1);
    }
}

/// <summary>The camp where the road ends.</summary>
public sealed class CampEndSheet : CampSheet
{
    protected override int LastStage => 8;
}
