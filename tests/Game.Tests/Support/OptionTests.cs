namespace Game.Tests;

public class OptionTests : GameTest
{
    private static string OptionFile => Path.Combine(Files.Data, "option_android.txt");

    [Fact]
    public void SettingsAreKept()
    {
        OptionInfo.I.BGMVolume = 0.25f;
        OptionInfo.I.Server = "Live";
        OptionInfo.I.Save(false, false);
        OptionInfo.ReleaseInstance();
        Assert.Equal((0.25f, "Live", -0.5f), (OptionInfo.I.BGMVolume, OptionInfo.I.Server, OptionInfo.I.AimBalance));
        Assert.Equal([OptionFile], Directory.GetFiles(Files.Data, "option*"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<OptionData><Version>1</Version><GameInfo><bgm>0.")]
    [InlineData("<OptionData><Version>1</Version></OptionData>")]
    [InlineData("<OptionData><Version>2</Version><GameInfo><bgm>0.5</bgm></GameInfo></OptionData>")]
    [InlineData("<OptionData><Version>1</Version><GameInfo><bgm>loud</bgm></GameInfo></OptionData>")]
    public void ADamagedFileGivesWayToTheDefaults(string text)
    {
        File.WriteAllText(OptionFile, text);
        Assert.Equal((0f, OptionData.CurrentVersion), (OptionInfo.I.BGMVolume, OptionInfo.I.Data.Version));
        OptionInfo.I.Save(true, true);
        OptionInfo.ReleaseInstance();
        Assert.Equal(-0.5f, OptionInfo.I.AimBalance);
    }

    [Fact]
    public void AFileThatCannotBeWrittenStaysAsItWas()
    {
        Directory.CreateDirectory(OptionFile);
        OptionInfo.I.Quality = 1;
        OptionInfo.I.Save(true, false);
        Assert.True(Directory.Exists(OptionFile));
        Assert.Equal(1, OptionInfo.I.Quality);
    }
}
