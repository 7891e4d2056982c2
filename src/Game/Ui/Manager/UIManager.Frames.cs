namespace Game.Ui;

/// <summary>The frames around a player's face: the one that he chose, and that of his arena.</summary>
public sealed partial class UIManager
{
    private const string PlainFrame = "PassNormal";

    /// <summary>From here on a frame shows its bearer's place in the ranking, not a level.</summary>
    private const int TopArenaRank = 61;

    public void GetMyPhotoFrame(Picture? picture) => GetPhotoFrame(picture, Cache.Me.SelectedPlayer?.ProfileFrame ?? 0);

    public void GetEnemyPhotoFrame(Picture? picture, vt_Profile? profile)
    {
        if (profile is not null) GetPhotoFrame(picture, profile.ProfileFrame);
    }

    public void GetPhotoFrame(Picture? picture, int profileFrame)
    {
        if (picture) GetPhotoFramePicture(picture, profileFrame);
    }

    /// <param name="profileFrame">An item.</param>
    public void GetPhotoFramePicture(Picture picture, int profileFrame) =>
        Fetch(picture, l_Item.Find(profileFrame)?.AssetName ?? PlainFrame, () => Fetch(picture, PlainFrame));

    /// <summary>Without a frame the picture is hidden.</summary>
    public void GetFramePictureSync(Picture picture, int profileFrame) => GetFramePictureSync(profileFrame, (texture, name) =>
    {
        picture.Owner.IsActive = texture;
        if (texture) Show(picture, texture, name);
    });

    public void GetFramePictureSync(int profileFrame, Action<Texture?, string> cb)
    {
        var name = l_Item.Find(profileFrame)?.AssetName;
        var texture = UIHelper.LoadImage(name);
        cb(texture, texture ? name! : "");
    }

    public void GetMyArenaFrame(Picture? picture) =>
        GetArenaFrame(picture, Cache.Me.SelectedPlayer?.ArenaRank ?? 0, Cache.Me.ArenaRankingInfo?.LocalRanking ?? 0);

    public void GetEnemyArenaFrame(Picture? picture, vt_Profile? profile)
    {
        if (profile is not null) GetArenaFrame(picture, profile.ArenaRank, profile.MyRank);
    }

    /// <param name="rank">His place in the ranking; 0 for none.</param>
    public void GetArenaFrame(Picture? picture, int arenaRank, int rank)
    {
        if (picture) GetArenaFramePicture(picture, arenaRank, rank);
    }

    public void GetArenaFramePicture(Picture picture, int arenaRank, int rank)
    {
        if (l_ArenaRank.Find(arenaRank) is { } frame) GetArenaPicture(frame, picture, rank);
        else picture.Owner.IsActive = false;
    }

    public void GetArenaPicture(l_ArenaRank frame, Picture picture, int rank) =>
        Fetch(picture, frame.ArenaProfileAssetName, () => picture.Owner.IsActive = false, () =>
        {
            picture.Owner.IsActive = true;
            if (picture.Below<Label>(true) is var number && number)
                number.Text = frame.ArenaRankId < TopArenaRank ? $"{ArenaShowUtil.GetArenaLevel(frame.ArenaRankId)}"
                    : rank == 0 ? "?"
                    : $"{rank}";
        });
}
