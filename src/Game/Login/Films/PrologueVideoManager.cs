namespace Game.Login;

/// <summary>The opening film once more, before the lobby, whose music is silent meanwhile. It begins and goes by itself.</summary>
public sealed class PrologueVideoManager : OpeningFilm
{
    public const string s_PrologueVideoPanel_PATH = "Prefab/UI/PrologueVideoPanel";

    /// <summary>While it is, Back skips the film and reaches nothing behind it.</summary>
    public static bool IsShown => Live<PrologueVideoManager>.Instance;

    protected override void OnStarted()
    {
        Live<PrologueVideoManager>.Set(this);
        BGMPlayer.I.Hush(true);
        OnVideoPlayed();
    }

    protected override void OnPlayEnd() => Owner.Destroy();

    protected override void OnDisabled()
    {
        Live<PrologueVideoManager>.Set(null);
        BGMPlayer.I.Hush(false);
    }
}
