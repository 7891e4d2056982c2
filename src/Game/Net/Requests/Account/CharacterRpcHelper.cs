namespace Game.Net;

using static LobbyRequest;
using static PacketHolder._PACKET_TYPE_;

/// <summary>What is new for a character, how it has fought, and how others see it.</summary>
public static class CharacterRpcHelper
{
    private static CharacterRpc.Client Client => Rpc.I.CharacterRpc;

    public static void GetUINew(Action<UINew?, Exception?>? callback = null) =>
        Plain.OnlySuccess().Repeatable(NEWUI).Send(end => Client.GetUINew(end), callback, marks => Cache.Me.TakeMarks(marks));

    /// <summary>The answer comes as <see cref="AuthNotiRpcProcessor.EvtOnUINew"/>.</summary>
    public static void GetUINewEx()
    {
        NetOrin2.UiNewClean();
        Client.GetUINewEx();
    }

    /// <summary>Only those of the selected character are kept.</summary>
    public static void GetCharacterDetailInfo(long playerId, bool a_bot, Action<vCharacterDetailInfo?, Exception?>? callback = null) =>
        Plain.WithPopup().Repeatable(CHARACTERDETAILINFO).Send(end => Client.GetCharacterDetailInfo(playerId, a_bot, end), callback,
            details =>
            {
                if (playerId == Cache.SelectedPlayerid) Cache.Me.CharacterDetailInfo = details;
            });

    public static void SetExtraAction(int action, int value, Action<Exception?>? callback = null) =>
        Plain.PopupInstead().OneOf(EXTRA).Send(end => Client.SetExtraAction(action, value, end), callback);

    public static void GetLastBattleDetailInfo(Action<LastBattleStatisticsInfo?, Exception?>? callback = null) =>
        Plain.PopupInstead().OneOf(LASTBATTLEDETAILINFO).Send(end => Client.GetLastBattleDetailInfo(end), callback);

    public static void GetBattleStatisticsInfo(long playerId, Action<List<BattleStatisticsInfo>?, Exception?>? callback = null) =>
        Plain.PopupInstead().OneOf(LASTBATTLEDETAILINFO).Send(end => Client.GetBattleStatisticsInfo(playerId, end), callback);

    public static void SetPlayerProfileImageId(int imageId, Action<int, Exception?>? callback = null) =>
        Plain.PopupInstead().Send(end => Client.SetPlayerProfileImageId(imageId, end), callback, image =>
        {
            Cache.Me.SelectedPlayer?.ProfileImage = image;
            AnalyticsUtil.TrackEvent("Character_ProfileImage");
        });

    public static void SetPlayerProfileFrame(int boxId, Action<int, Exception?>? callback = null) =>
        Plain.PopupInstead().Send(end => Client.SetPlayerProfileFrame(boxId, end), callback, frame =>
        {
            Cache.Me.SelectedPlayer?.ProfileFrame = frame;
            AnalyticsUtil.TrackEvent("Character_ProfileBox");
        });
}
