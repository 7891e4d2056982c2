/*
 * Lists the frames and keeps the chosen one in frame, which starts as the one worn. A pick changes
 * only the preview and the button; UpdateProfilePicture sends it, and after the answer ShowButton
 * compares it with the player's frame anew.
 */
namespace Game.Lobby;

/// <summary>All frames, those that the player owns first. Applying the one that he wears takes it off.</summary>
public class ChooseProfileFrameTab : ChooseProfileTab
{
    private const int NoFrame = 0;

    public Label CancelFrameLabel;

    private ProfileFrame? frame;

    private bool isCurrentFrame => frame?.ItemId == Player.ProfileFrame;

    public override void Show()
    {
        base.Show();
        // False sorts before true, so owned frames lead, and the stable sort keeps table order
        // within both groups.
        var profileFrames = l_Item.List.Where(item => item.MainCategory == ItemMainCategory.ItemFrame)
            .Select(item => new ProfileFrame(item.Id, item.AssetName, !Cache.Me.ListPlayerItem.Exists(owned => owned.ItemId == item.Id)))
            .OrderBy(listed => listed.isLock).ToList();
        // Null when no owned frame is worn, which leaves the button disabled until a pick.
        frame = profileFrames.Find(listed => !listed.isLock && listed.ItemId == Player.ProfileFrame);
        ShowButton();
        scroll.Fill<PictureItem>(profileFrames.Count, (item, i) => item.SetFrameData(profileFrames[i], SelecePicture));
    }

    public void SelecePicture(ProfileFrame chosen)
    {
        frame = chosen;
        ShowButton();
        UIHelper.ShowImage(chooseForm.Preview.profileFrameTexture, chosen.AssetName);
    }

    public override void UpdateProfilePicture()
    {
        // A locked frame can be previewed but is not sent. Choosing the worn frame sends 0 instead
        // of its id.
        if (frame is { isLock: false })
            CharacterRpcHelper.SetPlayerProfileFrame(isCurrentFrame ? NoFrame : frame.ItemId, ThenShow(ShowButton));
    }

    private void ShowButton()
    {
        AllowApplying(frame is { isLock: false });
        CancelFrameLabel.Text = LocalSwitch.GetLocalUIString(isCurrentFrame ? UI_MESSAGE.PortraitTakeOff : UI_MESSAGE.PortraitPutOn);
    }
}
