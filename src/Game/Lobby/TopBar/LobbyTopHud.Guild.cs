namespace Game.Lobby;

/// <summary>The coins that a member gives to his guild.</summary>
public partial class LobbyTopHud
{
    public SceneObject _guildCoinObj, _guildCoinButtonObj;
    public Label _guildCoinLabel;

    public void UpdateGuildCoin()
    {
        (_guildCoinObj.IsActive, _guildCoinButtonObj.IsActive) = (true, GuildCoins.CanGive);
        _guildCoinLabel.Text = GuildCoins.HeldText;
    }

    public void OnGiveGuildCoin() => GuildCoins.Give(this, UpdateGuildCoin);
}
