namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        Stage.ChooseLanguage();
        yield return Wait.Until(() => Scenes.Find("Gleam") is var gleam && gleam && gleam.Require<AlphaTween>().Factor > 0.35f);
    }
}
