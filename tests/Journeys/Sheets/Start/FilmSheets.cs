namespace Journeys;

/// <summary>The opening film at the first start, a picture of each of its four.</summary>
public sealed class IntroFilmSheet : StartSheet
{
    public override bool IsStepped => true;

    protected override void Prepare() => Preferences.Delete(IntroVideoManager.IntroVideoPlayed);

    protected override IEnumerator Watch()
    {
        yield return Wait.Until(() => Scenes.First<Movie>().Alive());
        var film = Scenes.First<Movie>()!;
        foreach (var time in (float[])[1.5f, 4, 6.5f])
        {
            yield return Wait.Until(() => film.Time > time);
            yield return Wait.FrameEnd;
            Snap();
        }
        yield return Wait.Until(() => film.Time > 9);
    }
}

/// <summary>The same film, asked for in the lobby.</summary>
public sealed class PrologueFilmSheet : PromptSheet<PrologueVideoManager>
{
    public override string[] Meant => ["PrologueVideoPanel/m_skipBtn"];

    protected override void Ask() =>
        SceneObjectAllocator.ResAllocate(PrologueVideoManager.s_PrologueVideoPanel_PATH, Root.UICam!.Transform);
}
