namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        yield return Wait.Until(() => Scenes.Find("Title") is var title && title && title.Require<AlphaTween>().Factor > 0.4f);
    }
}
