namespace Journeys;

/// <summary>The opening film at the first start, a picture of each of its four.</summary>
public sealed class IntroFilmSheet : Sheet
{
    public override string Scene => "Main";
    public override bool IsStepped => true;

    public override IEnumerator Show()
    {
        Preferences.Delete(IntroVideoManager.IntroVideoPlayed);
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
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
public sealed class PrologueFilmSheet : ScreenSheet<PrologueVideoManager>
{
    public override string[] Meant => ["PrologueVideoPanel/m_skipBtn"];

    public override IEnumerator Open()
    {
        SceneObjectAllocator.ResAllocate(PrologueVideoManager.s_PrologueVideoPanel_PATH, Root.UICam!.Transform);
        yield break;
    }
}
