namespace Journeys;

public sealed class SignInSheet : Sheet
{
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        yield return Wait.Until(() => LoadingViewerUtil.GetProgressValue() > 0.5f);
    }
}

/// <summary>The start with a content server that is not there.</summary>
public sealed class NoServerSheet : Sheet
{
    public override string[] Meant => ["cdndata.xml"];
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), """{ "content": "http://127.0.0.1:9/patch/" }""");
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        yield return Wait.Until(() => Scenes.Find("PermissionButton").Alive());
        yield return Wait.RealSeconds(0.3f);
    }
}

/// <summary>The start with a saved account that cannot be rescued.</summary>
public sealed class DamagedAccountSheet : Sheet
{
    public override string[] Meant => ["is damaged", "The game cannot start"];
    public override string Scene => "Main";

    public override IEnumerator Show()
    {
        Files.WriteWhole(Path.Combine(SavedAccount.Folder, "account.json"), "{}");
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        yield return Wait.Until(() => Scenes.Find("PermissionButton").Alive());
        yield return Wait.RealSeconds(0.3f);
    }
}
