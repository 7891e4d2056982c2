namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        // Where the first frame takes long, the gleam behind it has come and gone.
        yield return Wait.Until(() => Scenes.Find("Title") is var title && title && title.Below<AlphaTween>() is null or { Factor: 1 });
    }
}
