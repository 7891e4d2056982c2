namespace Game.Lobby;

/// <summary>The coins that a member gives to his guild.</summary>
public partial class LobbyTopHud
{
    public SceneObject _guildCoinObj, _guildCoinButtonObj;
    public Label _guildCoinLabel;

    private static int GiftOfCoins => UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinGiveMin);

    public void UpdateGuildCoin()
    {
        var coins = Cache.Me.SelectedPlayer?.GuildCoin ?? 0;
        _guildCoinObj.IsActive = true;
        _guildCoinButtonObj.IsActive = coins >= GiftOfCoins && Cache.Me.GetSelectedGuildInfo() is { GuildId: not 0 };
        _guildCoinLabel.Text = Text(UI_MESSAGE.EquipNPointNum, coins, UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinMax));
    }

    public void OnGiveGuildCoin() => GuildRpcHelper.GuildContributionCoin(GiftOfCoins, this.Then(() =>
    {
        Cache.ControlTower?.LobbyMinimalRefresh();
        UpdateGuildCoin();
        UIManager.I.ShowLabelOnlyPopup(Text(UI_MESSAGE.StealResultPopupTitle), Text(UI_MESSAGE.TempGuildCoinGiveSuccess, GiftOfCoins),
            E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    }));
}
