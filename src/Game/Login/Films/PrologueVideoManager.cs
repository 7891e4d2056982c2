namespace Game.Login;

/// <summary>The opening film once more, before the lobby, whose music and Back key wait meanwhile. It begins and goes by itself.</summary>
public sealed class PrologueVideoManager : OpeningFilm
{
    public const string s_PrologueVideoPanel_PATH = "Prefab/UI/PrologueVideoPanel";

    private BaseFormScene? covered;

    protected override void OnStarted()
    {
        covered = UIManager.BaseScene;
        if (covered) covered.IsBackBlocked = true;
        BGMPlayer.I.Hush(true);
        OnVideoPlayed();
    }

    protected override void OnPlayEnd() => Owner.Destroy();

    protected override void OnDisabled()
    {
        if (covered) covered.IsBackBlocked = false;
        BGMPlayer.I.Hush(false);
    }
}
