namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        yield return Wait.Until(() => Scenes.Find("Gleam") is var gleam && gleam && gleam.Require<AlphaTween>().Factor > 0.35f);
    }
}
