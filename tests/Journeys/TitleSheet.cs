namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        yield return Wait.Until(() => Scenes.Find("GameTitle") is not null);
        yield return Wait.RealSeconds(0.5f);
    }
}
