namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : Sheet
{
    public override string Scene => "CI";

    public override IEnumerator Show()
    {
        yield return Wait.Until(() => Scenes.Find("Title") is not null);
    }
}
