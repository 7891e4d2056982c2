namespace Journeys;

public class TitleJourney : Journey
{
    public override IEnumerator Play()
    {
        yield return Until(() => Scenes.Find("Title").Alive(), "the title");
        yield return Until(() => Scenes.Active.Name == "LoginNetTest", "the sign-in");
        Check(!Scenes.Find("Notice").Alive() && Scenes.Find("GameManager").Alive(), "the first scene is gone and the application object is not");
    }
}
