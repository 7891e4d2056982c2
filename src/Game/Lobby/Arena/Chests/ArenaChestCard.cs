/*
 * Fills one card from a chest's table row, or hides it and leaves its old texts when there is
 * none.
 */
namespace Game.Lobby;

/// <summary>One chest of <see cref="ArenaChestInfoPopup"/>.</summary>
public sealed class ArenaChestCard : Component
{
    public Picture Icon;
    /// <summary>
    /// TimeLabel gets hours and minutes from seconds: 5400 reads 01:30, and leftover seconds are
    /// dropped.
    /// </summary>
    public Label NameLabel, TimeLabel, CardCountLabel;

    /// <param name="chest">None hides the card.</param>
    public void Show(l_Item? chest)
    {
        Owner.IsActive = chest is not null;
        if (chest is null) return;
        UIHelper.ShowImage(Icon, chest.AssetName);
        NameLabel.Text = LocalSwitch.GetLocalItemMessage(chest.Id).Name;
        (TimeLabel.Text, CardCountLabel.Text) = ($"{chest.CoolTime / 3600:00}:{chest.CoolTime / 60 % 60:00}", $"{chest.Stack}");
    }
}
