using Game.Tests.Battle;

namespace Game.Tests.Ui;

public sealed class PlayerPictureTests : WholeContent
{
    private readonly GameUITexture picture;

    public PlayerPictureTests() => picture = new SceneObject("Picture").Add<GameUITexture>();

    [Theory]
    [InlineData("TW", "KR", false, "Flag_TW")]
    [InlineData("TW", "CN", false, "Flag_CN")]
    [InlineData("??", "KR", false, "cp_icon_n_Default")]
    [InlineData("??", "KR", true, "cp_icon_n_TW")]
    public void EverybodyHasAFlagAndAFace(string his, string mine, bool isNational, string flag)
    {
        OptionInfo.I.Country = mine;
        var face = new SceneObject("Face").Add<Picture>();
        UIManager.I.GetPictureAndNationFlag(face, picture, his, -1, isNational);
        Host.Until(() => picture.Texture && face.Texture, "both pictures");
        Assert.Equal((flag, "Profile_Horse"), (picture.Texture!.Name, face.Texture!.Name));
    }

    [Theory, InlineData(15, 7, "6"), InlineData(60, 7, "1"), InlineData(61, 7, "7"), InlineData(61, 0, "?")]
    public void AnArenaFrameShowsTheLevelOrAtTheTopThePlace(int arenaRank, int place, string shown)
    {
        var number = picture.Owner.Add<Label>();
        UIManager.I.GetArenaFrame(picture, arenaRank, place);
        Host.Until(() => picture.Texture, "the frame");
        Assert.Equal(shown, number.Text);
    }
}
