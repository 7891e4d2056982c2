namespace Game.Ui;

/// <summary>
/// A player as all lists show him: face, flag, the frame that he chose and that of his arena. With an action it can be clicked.
/// </summary>
public sealed class ProfileItem : Component, IClick
{
    public Picture profileFaceTexture, nationFlagTexture, profileFrameTexture, arenaFrameTexture;

    private Action? clickAction;

    public void SetMyProfileInfo(Action? action = null)
    {
        if (ReplayManager.I.MeThen is { } then)
        {
            SetProfileInfo(then.Country, then.PictureID, false, then.PictureFrameID, then.ArenaRank, then.Rank, action);
            return;
        }
        SetAction(action);
        UIManager.I.GetMyPictureAndNationFlag(profileFaceTexture, nationFlagTexture);
        UIManager.I.GetMyPhotoFrame(profileFrameTexture);
        UIManager.I.GetMyArenaFrame(arenaFrameTexture);
    }

    /// <summary>Without a profile the pictures stay.</summary>
    public void SetEnemyProfileInfo(vt_Profile? profile, Action? action = null)
    {
        if (profile is null) SetAction(action);
        else SetProfileInfo(profile.Country, profile.ProfileImage, false, profile.ProfileFrame, profile.ArenaRank, profile.MyRank, action);
    }

    /// <param name="profileFrame">An item.</param>
    /// <param name="rank">His place in the ranking; 0 for none.</param>
    public void SetProfileInfo(
        string country, int pictureId, bool isNational, int profileFrame, int arenaRankId, int rank, Action? action = null)
    {
        SetAction(action);
        UIManager.I.GetPictureAndNationFlag(profileFaceTexture, nationFlagTexture, country, pictureId, isNational);
        UIManager.I.GetPhotoFrame(profileFrameTexture, profileFrame);
        UIManager.I.GetArenaFrame(arenaFrameTexture, arenaRankId, rank);
    }

    public void GotoChoosePicture() => clickAction?.Invoke();

    void IClick.OnClick()
    {
        UISoundPlayer.Play(UI_Sound.UI_Basic_Button);
        GotoChoosePicture();
    }

    private void SetAction(Action? action)
    {
        clickAction = action;
        if (this.Get<BoxCollider>() is var touchArea && touchArea) touchArea.IsOn = action is not null;
    }
}
