/*
 * Draws one day's tab as locked or open, with or without its mark, as the form decides.
 */
namespace Game.Lobby;

public sealed class PatrolHuntDayTab : Component
{
    public Toggle TopToggle;
    public Label Caption;
    public SceneObject TopDailyLockObj, NewMarkObj;

    public void Show(bool isLocked, bool isNew) =>
        (TopDailyLockObj.IsActive, NewMarkObj.IsActive, Caption.Colour) = (isLocked, isNew, isLocked ? Palette.Quiet : Palette.Text);
}
