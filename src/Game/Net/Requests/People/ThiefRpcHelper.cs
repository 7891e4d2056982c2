namespace Game.Net;

using static LobbyRequest;

/// <summary>Taking something from the camp of a beaten opponent.</summary>
public static class ThiefRpcHelper
{
    private static ThiefRpc.Client Client => Rpc.I.ThiefRpc;

    public static void Steal(long VictimID, bool a_isBot, EGamePlace a_place, string a_name, bool b_show_toast,
        Action<StealResult?, Exception?>? callback = null) =>
        WithView.WithPopup().Send(end => Client.Steal(VictimID, a_isBot, (int)a_place, a_name, end), callback, theft =>
        {
            AchievementUtil.UpdateSteal();
            if (b_show_toast && Cache.Me.SelectedPlayer is { } thief) Announce(theft, --thief.StealCount);
        });

    private static void Announce(StealResult theft, int tries)
    {
        var (item, count) = (theft.StolenItemId, theft.StolenItemCount);
        var loot = item == 0 || count == 0
            ? LocalSwitch.GetLocalUIString(theft.Victim_Excess ? UI_MESSAGE.StealResultVictimExcess : UI_MESSAGE.StealResultPopupSub2)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.StealResultPopupSub1, LocalSwitch.GetLocalItemMessage(item).Name, count);
        var left = UIHelper.GetLocalSwitchUI(
            UI_MESSAGE.StealChanceRemainCount, tries, l_SystemVariable.GetData<int>(SystemVariable.StealPlayCount));
        SimpleToastPopup.CreateSimpleToastPopup($"{loot} {left}");
    }
}
