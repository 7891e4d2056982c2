namespace Game.Lobby;

/// <summary>A portrait or a frame to choose, marked when it is the one in use. A frame tells in a tooltip what it is.</summary>
public sealed class PictureItem : UIScrollListBase
{
    public GameUITexture profileFaceTexture, profileFrameTexture;
    public SceneObject frameBg, lockBg;
    public Label frameNameLabel;
    public Toggle toggle;
    public ClickController _ClickController;

    private Action? choose;

    public void SetData(l_CharacterProfile picture, Action<l_CharacterProfile>? chosen)
    {
        Show(isFrame: false, picture.Id == Cache.Me.SelectedPlayer!.ProfileImage, isLocked: false, () => chosen?.Invoke(picture));
        UIHelper.ShowImage(profileFaceTexture, picture.IconAssetName);
        _ClickController.SetLongClick(null);
    }

    public void SetFrameData(ProfileFrame frame, Action<ProfileFrame>? chosen)
    {
        Show(isFrame: true, frame.ItemId == Cache.Me.SelectedPlayer!.ProfileFrame, frame.isLock, () => chosen?.Invoke(frame));
        UIHelper.ShowImage(profileFrameTexture, frame.AssetName);
        var texts = ItemMessage.GetItemMessage(frame.ItemId);
        frameNameLabel.Text = texts.Name;
        _ClickController.SetToolTip(texts.Name, texts.Desc);
    }

    public void Click_Picture() => choose?.Invoke();

    private void Show(bool isFrame, bool isInUse, bool isLocked, Action onChoice)
    {
        (profileFaceTexture.Owner.IsActive, frameBg.IsActive, lockBg.IsActive) = (!isFrame, isFrame, isLocked);
        (toggle.Value, choose) = (isInUse, onChoice);
    }
}
