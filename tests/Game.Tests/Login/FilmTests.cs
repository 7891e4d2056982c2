using Game.Tests.Battle;

namespace Game.Tests.Login;

public sealed class FilmTests() : GameTest(WholeContent.Folder)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_opening_film_comes_once_whether_watched_or_skipped(bool isSkipped)
    {
        Scenes.Load("Main");
        Host.Until(() => Scenes.Find("m_caption").Alive(), "the first caption");
        var film = Scenes.First<Movie>()!;
        Assert.Single(Mixer.InstancesOf(Mixer.FindEvent("event:/BGM_Title/Intro")));
        var captions = new HashSet<string?>();
        if (isSkipped) Host.Press("m_skipBtn");
        Host.Until(() =>
        {
            captions.Add(Scenes.Find("m_caption").OrNull()?.Require<Label>().Text);
            return GameManager.I.GetCurrentScene() != SceneType.CI;
        }, "the sign-in", isSkipped ? 1 : film.Length);
        Assert.Equal(isSkipped ? 0 : 4, captions.OfType<string>().Count());

        GameManager.I.SetNextScene(SceneType.CI);
        Host.Run(2);
        Host.Until(() => GameManager.I.GetCurrentScene() != SceneType.CI, "the sign-in without the film", 2);
    }

    [Fact]
    public void A_film_on_a_surface_blends_in_and_can_be_skipped()
    {
        var (logo, ends) = (Player<LogoVideoManager>("Intro"), 0);
        (logo.m_useBlend, logo.m_skipBtn, logo._afterAction) = (true, new("Skip") { IsActive = false }, () => ends++);
        Host.Run(31);
        Assert.Equal(0.5, logo.screenMaterial!.Colour(ShaderPropertyIDs._Color).R, 0.05);
        Assert.True(logo.m_skipBtn.IsActive);
        logo.OnPlaySkip();
        logo.OnPlaySkip();
        Host.Run();
        Assert.Equal((1, false), (ends, logo.Alive()));
    }

    [Fact]
    public void A_missing_film_ends_at_once()
    {
        var (splash, ends) = (Player<DunmarSplashVideoManager>("Missing"), 0);
        splash.EndCallback = () => ends++;
        Host.Run(3);
        Assert.Equal((1, false), (ends, splash.videoPanel.IsActive));
    }

    [Fact]
    public void The_title_can_play_a_bare_film()
    {
        Scenes.Load("Main");
        Host.Until(() => Scenes.First<SplashController>().Alive(), "the title");
        var (splash, begin, end) = (Scenes.First<SplashController>()!, Clock.RealNow, 0.0);
        splash.StartRoutine(splash.playMovie(OpeningFilm.PathOf("Intro"), Colour.Black, () => end = Clock.RealNow));
        Host.Until(() => end > 0, "its end", 12);
        Assert.InRange(end - begin, 10, 11);
    }

    private static T Player<T>(string film) where T : VideoManager, new()
    {
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        var screen = new SceneObject("Screen");
        var player = new SceneObject("Player").Add<T>();
        (player.Film, player.videoPanel, player.mediaPlayerCtrler) = (film, screen, screen.Add<Movie>());
        player.screenRenderer = screen.Add<MeshRenderer>();
        player.screenRenderer.SharedMaterial = new(Shader.Find("Flat")!);
        return player;
    }
}
