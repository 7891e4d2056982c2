namespace Journeys;

public sealed class SignInSheet : StartSheet
{
    protected override IEnumerator Watch()
    {
        yield return Wait.Until(() => LoadingViewerUtil.GetProgressValue() > 0.5f);
    }
}

/// <summary>A start that ends in a message.</summary>
public abstract class FailedStartSheet : StartSheet
{
    protected sealed override IEnumerator Watch()
    {
        yield return Wait.Until(() => Scenes.Find("PermissionButton").Alive());
        yield return Wait.RealSeconds(0.3f);
    }
}

/// <summary>With a content server that is not there.</summary>
public sealed class NoServerSheet : FailedStartSheet
{
    public override string[] Meant => ["cdndata.xml"];

    protected override void Prepare() =>
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), """{ "content": "http://127.0.0.1:9/patch/" }""");
}

/// <summary>With a saved account that cannot be rescued.</summary>
public sealed class DamagedAccountSheet : FailedStartSheet
{
    public override string[] Meant => ["is damaged", "The game cannot start"];

    protected override void Prepare() => Files.WriteWhole(Path.Combine(SavedAccount.Folder, "account.json"), "{}");
}
