namespace Game.Lobby;

/// <summary>One of a day's three chests, and after the choice what lay in it.</summary>
public sealed class AttendanceChest : Component
{
    public GameUITexture Tex_Texture;
    public Label label_Count;
    public SceneObject obj_CloseFX, obj_OpenFX;
    /// <summary>The outline of a chest whose day has not come.</summary>
    public SceneObject Later;

    public void ShowNothing() => Show("", "", isClosed: false, isChosen: false, 0);

    public void ShowClosed(string picture) => Show(picture, "", isClosed: true, isChosen: false, 1);

    public void ShowOpened(ChestChoice.RewardState content, float alpha)
    {
        if (l_Item.Find(content.ItemId) is not { } item) ShowNothing();
        else Show(BaseItem.PictureOf(item), $"{content.ItemCount}", isClosed: false, content.IsSelected, alpha);
    }

    private void Show(string picture, string count, bool isClosed, bool isChosen, float alpha)
    {
        UIHelper.ReplaceImage(Tex_Texture, picture);
        (Tex_Texture.Owner.IsActive, Tex_Texture.Alpha, label_Count.Text) = (picture != "", alpha, count);
        Later.IsActive = picture == "";
        (obj_CloseFX.IsActive, obj_OpenFX.IsActive, this.Require<Button>().IsOn) = (isClosed, isChosen, isClosed);
    }
}
