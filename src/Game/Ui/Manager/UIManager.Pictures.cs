namespace Game.Ui;

/// <summary>
/// The faces and flags by which players are known. What is not "Sync" arrives in a later frame, if the picture is still there.
/// </summary>
public sealed partial class UIManager
{
    private const string ImageUrl = SystemResourcePath.ImageAssetBundle, DefaultPictureName = "Profile_Horse";
    private const string DefaultFlagName1 = "cp_icon_n_Default", DefaultFlagName2 = "cp_icon_n_TW";

    /// <param name="isNational">He rides for his country's team.</param>
    public void GetNationFlag(string iso, bool isNational, Picture texNation) => Fetch(texNation, FlagOf(iso, isNational));
    public void GetNationFlagSync(string iso, bool isNational, Action<Texture?> cb) => cb(UIHelper.LoadImage(FlagOf(iso, isNational)));

    public void GetPicture(int pictureID, Picture picture)
    {
        if (l_CharacterProfile.Find(pictureID) is { } profile) GetProfilePicture(profile, picture);
        else GetDefaultPicture(picture);
    }

    public void GetProfilePicture(l_CharacterProfile profile, Picture picture) =>
        Fetch(picture, profile.IconAssetName, () => GetDefaultPicture(picture));
    public void GetDefaultPicture(Picture picture) => Fetch(picture, DefaultPictureName);

    public void GetPictureSync(int pictureID, Action<Texture?> cb) =>
        cb(UIHelper.LoadImage(l_CharacterProfile.Find(pictureID)?.IconAssetName).OrNull() ?? UIHelper.LoadImage(DefaultPictureName));

    public void GetMyPictureAndNationFlag(Picture? picture, Picture? nation) =>
        GetPictureAndNationFlag(picture, nation, OptionInfo.I.Country, Cache.Me.SelectedPlayer?.ProfileImage ?? 0, false);

    public void GetPictureAndNationFlag(Picture? picture, Picture? nation, vt_Profile profile) =>
        GetPictureAndNationFlag(picture, nation, profile.Country, profile.ProfileImage, false);

    public void GetPictureAndNationFlag(Picture? picture, Picture? nation, string country, int pictureID, bool isNational)
    {
        if (nation) GetNationFlag(country, isNational, nation);
        if (picture) GetPicture(pictureID, picture);
    }

    public void GetPictureAndNationFlagSync(Picture? picture, Picture? nation, string country, int pictureID, bool isNational)
    {
        if (nation) GetNationFlagSync(country, isNational, flag => nation.Texture = flag);
        if (picture) GetPictureSync(pictureID, face => picture.Texture = face);
    }

    /// <summary>The sign of the highest title that so many wins have earned; empty for none.</summary>
    public string GetBattleGradeImgName(int wincount) =>
        l_BattleGrade.List.FindLast(grade => grade.PromotionWinPoint <= wincount)?.AssetName ?? "";

    public string GetFaceName(vt_Player playerData) => GetFaceName(playerData.BodyType);

    public string GetFaceName(BodyType bodyType) => bodyType switch
    {
        BodyType.Normal => "profile_hn",
        BodyType.Big => "profile_hb",
        BodyType.Small => "profile_hs",
        _ => "",
    };

    private static string FlagOf(string iso, bool isNational)
    {
        if (iso is "TW" or "MO" or "HK" && OptionInfo.I.Country == "CN") iso = "CN";
        return l_NationalFlag.List.Find(row => row.IsoCode == iso) is { FlagImg: not "" } nation ? nation.FlagImg
            : isNational ? DefaultFlagName2
            : DefaultFlagName1;
    }

    /// <summary>Goes on when the screen that asked has closed.</summary>
    private static void Fetch(Picture picture, string name, Action? whenMissing = null, Action? whenShown = null)
    {
        if (!GameManager.CanGetInstance()) return;
        GameManager.I.StartRoutine(ResourceLoader.LoadTypeAsync<Texture>(name, ImageUrl, texture =>
        {
            if (!picture) return;
            if (texture) Show(picture, texture, name);
            (texture ? whenShown : whenMissing)?.Invoke();
        }));
    }

    private static void Show(Picture picture, Texture texture, string name)
    {
        picture.Texture = texture;
        UIHelper.LoadAlphaTexture(picture, name, ImageUrl);
    }
}
