namespace Game.Net;

using static LobbyRequest;

/// <summary>Taking something from the camp of a beaten opponent.</summary>
public static class ThiefRpcHelper
{
    private const int TriesLeft = 1751, Took = 1752, NothingThere = 1753, RobbedBare = 1770;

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
            ? LocalSwitch.GetLocalUIString(theft.Victim_Excess ? RobbedBare : NothingThere)
            : LocalSwitch.GetLocalUIString(Took).SafeFormat(LocalSwitch.GetLocalItemMessage(item).Name, count);
        var left = LocalSwitch.GetLocalUIString(TriesLeft).SafeFormat(tries, l_SystemVariable.GetData<int>(SystemVariable.StealPlayCount));
        SimpleToastPopup.CreateSimpleToastPopup($"{loot} {left}");
    }
}
