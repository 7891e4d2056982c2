namespace Game.Tests;

public sealed class OptionScreenTests : InLobbyTest
{
    private static OptionInfo Options => OptionInfo.I;

    [Theory]
    [InlineData(0.95f, "Music/More", 1)]
    [InlineData(0.15f, "Music/Less", 0)]
    [InlineData(0.6f, "MuteMusic", 0)]
    [InlineData(0, "MuteMusic", 1)]
    public void The_volume_stays_in_its_range_and_is_kept(float before, string button, float after)
    {
        Options.BGMVolume = before;
        Show("Game");
        Host.Press(button);
        Assert.Equal(after > 0 ? "icon_sound" : "icon_mute", Host.Find("MuteMusic/Icon").Require<Sprite>().Picture);
        Host.Key(Key.Escape);
        Options.Load();
        Assert.Equal(after, Options.BGMVolume);
    }

    [Fact]
    public void Music_and_effects_have_volumes_of_their_own()
    {
        (Options.BGMVolume, Options.FXSVolume) = (0.2f, 0.6f);
        Show("Game");
        Host.Press("Effects/More");
        Host.Press("Music/Less");
        Assert.Equal((0f, 0.8f), (Options.BGMVolume, Options.FXSVolume));
    }

    [Fact]
    public void The_aim_cannot_be_made_to_stand_still()
    {
        Options.GyroSpeed = 1;
        Show("Controls");
        Host.Press("Gyro/Less");
        Host.Drag("Gyro/Slider", new(-600, 0));
        Assert.Equal(1, Options.GyroSpeed);
    }

    /// <summary>The shipped speed of the mouse is one of the lowest.</summary>
    [Fact]
    public void The_aims_speed_begins_in_the_middle_of_its_slider_and_is_kept_as_shown()
    {
        Show("Controls");
        var slider = Host.Find("Gyro/Slider").Require<Slider>();
        Assert.Equal((5, 0.5f), (Options.GyroSpeed, MathF.Round(slider.Value, 2)));
        for (var speed = 1; speed <= 100; speed++)
        {
            Scenes.First<OptionPlayTab>()!.Gyro.Set(speed);
            slider.Value += 0.0001f;
            Assert.Equal(speed, Options.GyroSpeed);
        }
    }

    [Fact]
    public void Invitations_are_switched_only_when_the_server_agrees()
    {
        Show("Game");
        Server.Next("SetFriendlyMatchReject").Refuse(ContentsErrorCode.ItemDoesNotExist);
        Host.Press("FriendlyMatch/Off");
        Pass(1);
        Assert.True(Host.Find("FriendlyMatch/On").Require<Toggle>().Value);
        Root.BackDialog();
        Pass(0.5f);
        Host.Press("FriendlyMatch/Off");
        Pass(1);
        Assert.True(Host.Find("FriendlyMatch/Off").Require<Toggle>().Value && Cache.Me.SelectedPlayer!.RejectFriendlyMatch);
    }

    [Fact]
    public void The_riders_number_shows_the_frames_and_hides_them_again()
    {
        Show("Service");
        foreach (var isShown in (bool[])[true, false])
        {
            Host.Press("Number");
            Host.Run(2);
            Assert.Equal(isShown, FrameDisplay.ExistInstance());
        }
    }

    [Theory]
    [InlineData("Helper", true)]
    [InlineData("Copy", false)]
    public void Only_the_whole_gesture_removes_the_downloads(string between, bool isRemoved)
    {
        var tab = Show("Service").Below<OptionServiceTab>()!;
        // The downloads of the tests are a link to the built content, which must stay.
        var folder = Path.TrimEndingDirectorySeparator(PatchManager.GetAssetBundleFolderPath());
        var (built, bundles) = (new DirectoryInfo(folder).LinkTarget!, Directory.GetFiles(folder));
        Directory.Delete(folder);
        Directory.CreateDirectory(folder);
        foreach (var bundle in bundles) File.CreateSymbolicLink(bundle, Path.Combine(built, Path.GetFileName(bundle)));
        for (var i = 0; i < 10; i++) tab.ClickEasterEgg();
        Host.Press(between);
        tab.ClickEasterEgg();
        Assert.Equal(isRemoved, !File.Exists(bundles[0]));
    }

    private OptionForm Show(string page)
    {
        var form = Open<OptionForm>(EFormType.OptionForm);
        Pass(0.5f);
        Host.Press(form.toggles.Single(tab => tab.Owner.Name == page).Owner.Path);
        Pass(0.2f);
        return form;
    }
}
