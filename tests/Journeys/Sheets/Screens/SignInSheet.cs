namespace Journeys;

public sealed class SignInSheet : Sheet
{
    public override string Scene => "LoginNetTest";

    public override IEnumerator Show()
    {
        yield return Wait.Until(() => Scenes.Find("GameTitle").Alive());
    }
}
