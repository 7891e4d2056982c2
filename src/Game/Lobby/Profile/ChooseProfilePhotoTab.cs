/*
 * Lists the portraits that match the rider's body type. A pick is held in profile and previewed;
 * UpdateProfilePicture sends it, and the answer disables the button, since the pick is then the
 * one worn.
 */
namespace Game.Lobby;

/// <summary>The pictures for the rider's body; all are free.</summary>
public class ChooseProfilePhotoTab : ChooseProfileTab
{
    private l_CharacterProfile? profile;

    public override void Show()
    {
        base.Show();
        var profiles = l_CharacterProfile.List.FindAll(row => row.BodyType == Player.BodyType);
        // Forgets a pick from an earlier visit, so that nothing is sent before a new one.
        profile = null;
        AllowApplying(false);
        scroll.Fill<PictureItem>(profiles.Count, (item, i) => item.SetData(profiles[i], SelecePicture));
    }

    public void SelecePicture(l_CharacterProfile picture)
    {
        profile = picture;
        AllowApplying(picture.Id != Player.ProfileImage);
        UIHelper.ShowImage(chooseForm.Preview.profileFaceTexture, picture.IconAssetName);
    }

    public override void UpdateProfilePicture()
    {
        if (profile is not null) CharacterRpcHelper.SetPlayerProfileImageId(profile.Id, ThenShow(() => AllowApplying(false)));
    }
}
