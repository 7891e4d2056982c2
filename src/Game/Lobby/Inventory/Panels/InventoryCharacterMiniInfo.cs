/*
 * Fills the card from the cached player: the strength figures belong to the player as a whole,
 * while level and name come from the character last played, whose body type picks the localized
 * word for the name.
 */
namespace Game.Lobby;

/// <summary>The rider's build, level and strength on a small card.</summary>
public sealed class InventoryCharacterMiniInfo : Component
{
    public Label characterNameLabel, characterLevelLabel, attLabel, defLabel, hpLabel;

    public void UpdateInfo()
    {
        var me = Cache.Me;
        (attLabel.Text, defLabel.Text, hpLabel.Text) = ($"{me.Attack:N0}", $"{me.Shield:N0}", $"{me.HP:N0}");
        // Comes after the strengths, so they are renewed even when no character matches; level and
        // name then keep their former text.
        if (me.ListPlayer.Find(player => player.PlayerId == me.Account.LastPlayerId) is not { } rider) return;
        characterLevelLabel.Text = $"{rider.Level}";
        characterNameLabel.Text = rider.BodyType switch
        {
            BodyType.Normal => LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.STANDARD_NAME),
            BodyType.Big => LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.HEAVY_NAME),
            BodyType.Small => LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.SLIM_NAME),
            _ => "invalidName",
        };
    }
}
