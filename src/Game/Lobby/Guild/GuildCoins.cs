namespace Game.Lobby;

using static GuildWords;

/// <summary>The coins that the player has gathered for his guild. He gives them in equal gifts, at the guild or from the top bar.</summary>
public static class GuildCoins
{
    public static bool CanGive => Held >= Gift && Cache.Me.GetSelectedGuildInfo() is { GuildId: not 0 };

    public static string HeldText => Text(UI_MESSAGE.EquipNPointNum, Held, UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinMax));

    private static long Held => Cache.Me.SelectedPlayer?.GuildCoin ?? 0;
    private static int Gift => UIHelper.GetSystemVariable(SystemVariable.TempGuildCoinGiveMin);

    /// <param name="given">Runs when the cache has the new sums, if the screen is still there.</param>
    public static void Give(Component screen, Action given) => GuildRpcHelper.GuildContributionCoin(Gift, screen.ThenAsMember(() =>
    {
        Cache.ControlTower?.LobbyMinimalRefresh();
        given();
        UIManager.I.ShowLabelOnlyPopup(Text(UI_MESSAGE.StealResultPopupTitle), Text(UI_MESSAGE.TempGuildCoinGiveSuccess, Gift),
            E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    }));
}
