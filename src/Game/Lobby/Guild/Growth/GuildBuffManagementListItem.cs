/*
 * Draws one blessing of the grid and reports a click on it to the popup above, which then redraws
 * with it as the selected one.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>A cell in the grid of the guild's blessings.</summary>
public sealed class GuildBuffManagementListItem : UIScrollListBase
{
    /// <summary>Hidden where the line has no such level.</summary>
    public SceneObject Cell;
    /// <summary>
    /// UnLockObj is on while the guild has not reached the cell's level: with 2 reached, it shows
    /// on level 3.
    /// </summary>
    public SceneObject SelecteObj, UnLockObj, BottomLine, CarriedObj;
    public GameUITexture IconTexture;
    public Label LevelLabel;

    private GuildBlessing blessing;

    public void SetItem(GuildBlessing shown, vt_Guild guild, bool isSelected, bool isCarried)
    {
        blessing = shown;
        // Hides the content, not the item itself, so a shorter line still fills its place in the
        // grid.
        Cell.IsActive = shown.Exists;
        (SelecteObj.IsActive, CarriedObj.IsActive, UnLockObj.IsActive) = (isSelected, isCarried, shown.Reached(guild) < shown.Level);
        BottomLine.IsActive = (shown with { Level = shown.Level + 1 }).Exists;
        LevelLabel.Text = shown.IsEnchanted ? Text(UI_MESSAGE.GuildBuffPopupIconEnhence) : Level(shown.Level);
        UIHelper.ReplaceImage(IconTexture, shown.Icon);
    }

    public void OnSelecteItem() => this.Above<GuildBuffManagementPopup>()!.SelecteItem(blessing);
}
