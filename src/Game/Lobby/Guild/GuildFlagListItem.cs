/*
 * Draws one flag and remembers its Id, so that a press can hand it to the popup, which decides
 * what is selected.
 */
namespace Game.Lobby;

public sealed class GuildFlagListItem : UIScrollListBase
{
    public GameUITexture MarkTexture;
    public SceneObject SelectObj;

    private GuildFlagEditPopup RootForm = null!;
    private int MarkIdx;

    public void OnSetItemData(GuildFlagEditPopup popup, l_GuildFlag flag, bool isSelected)
    {
        (RootForm, MarkIdx, SelectObj.IsActive) = (popup, flag.Id, isSelected);
        GuildFlags.Show(MarkTexture, flag.Id);
    }

    public void OnClickMark() => RootForm.OnSelectMark(MarkIdx);
}
