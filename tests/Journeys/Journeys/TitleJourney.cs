namespace Journeys;

/// <summary>One press on the title leads into the lobby; a new player makes his rider on the way.</summary>
public class TitleJourney : LobbyJourney
{
    public override IEnumerator Play()
    {
        yield return PassTitle();
        if (Scenes.First<CharSelectForm>()) yield return MakeRider("Sarnai");
    }
}
