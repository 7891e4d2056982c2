using Events;

namespace Game.Tests.Battle;

public sealed class EnvironmentTests : WholeContent
{
    private const int Lobby = EnvironmentUtil.LOBBY_INDEX, Match = EnvironmentUtil.PVP_INDEX, Matching = EnvironmentUtil.PVPLOBBY_INDEX;
    private const int MistyMatch = 104;

    /// <param name="kept">The place in the lobby's list at which the last visit ended.</param>
    [Theory]
    [InlineData(0, Lobby, false, 2, 1), InlineData(3, Lobby, false, 1, 0), InlineData(70, Lobby, false, 1, 0)]
    [InlineData(2, Lobby, true, 3, 2), InlineData(2, Matching, true, 10003, 2), InlineData(70, Lobby, true, 3, 70)]
    public void The_lobby_goes_on_by_one_hour_each_visit(int kept, int type, bool isRecover, int row, int keptThen)
    {
        Preferences.Set("EnvironmentKey", kept);
        var environment = Begin();
        for (var asked = 0; asked < 2; asked++) EventManager.TriggerEvent(new EnvChangeEvent(0, type, isRecover));
        Assert.Equal((row, keptThen), (environment.curEnvData!.Id, Preferences.Number("EnvironmentKey")));
    }

    [Theory, InlineData(103, 103), InlineData(0, 101), InlineData(7, 104), InlineData(-1, 102)]
    public void A_match_has_one_of_its_hours_whatever_the_server_calls_it(int told, int row) =>
        Assert.Equal(row, EnvironmentUtil.HourOfMatch(told));

    [Theory, InlineData(1), InlineData(15)]
    public void A_reset_leaves_neither_fog_nor_weather_however_soon_it_comes(int frames)
    {
        var (seen, environment) = (Scenes.Active.Surroundings, Begin());
        var (ambient, light, _) = (seen.Ambient, environment.dirLight!.Colour, MoveField.I);
        MapEngine.I.Play();
        EventManager.TriggerEvent(new EnvChangeEvent(MistyMatch, Match));
        Host.Run(frames);
        Assert.Equal((true, 220, "Sky_MorningMist"), (seen.HasFog, seen.FogEnd, seen.Sky!.Name));
        if (frames > 10) Assert.Equal("FX_Weather_MistBanks", Assert.Single(MoveField.I.Transform.Children).Owner.Name);

        EventManager.TriggerEvent(new EnvResetEvent());
        Host.Run(15);
        Assert.Equal((false, ambient, light), (seen.HasFog, seen.Ambient, environment.dirLight.Colour));
        Assert.False(Scenes.Find("FX_Weather_MistBanks").Alive());
    }

    private EnvironmentUtil Begin()
    {
        var environment = new SceneObject("Environment").Add<EnvironmentUtil>();
        environment.dirLight = new SceneObject("Sun").Add<Light>();
        Host.Run();
        return environment;
    }
}
