namespace Game.Net;

/// <summary>Which kinds of requests are under way: a second one of a kind is not sent.</summary>
public sealed class PacketHolder : Singleton<PacketHolder>
{
    private readonly bool[] _bPacketSend = new bool[(int)_PACKET_TYPE_._PACKET_TYPE_MAX_];

    public enum _PACKET_TYPE_
    {
        PVP_MATCH_START, FRIEND_SUGGEST_START, FRIEND_VIEWDETAIL_START, FRIEND_ACCEPT, ITEM_ENCHANT_START, RECEIVE_POSTPRESENT_START,
        CUSTOMIZE_SEND_START, ITEM_EQUIP_START, BOSSROOM_START, SHOP_DISPLAY, SHOP_BUY, SHOP_TAB, SHOP_TAB_REFRESH, CHAR_SELECT, CREATECHAR,
        PVE_LASTCLEAR, PVE_GETCHAPTER, PVE_REWARD, PVE_BOSSROOMLIST, PVE_SWEEPSTART, BATTLESTART, PVE_BATTLEEND, ATTENDANCELIST,
        ATTENDANCE_CBT, QUEST, LOBBYPING, INVENTORY, CHAR_NAME_REFRESH, RAID_ENTER, SERVERTIME, BATTLEPING, NEWUI, CHARACTERDETAILINFO,
        EXTRA, LASTBATTLEDETAILINFO, RAID_REQUEST, IAP_ISSUETRANSACTIONID, IAP_CONFIRMTRANSACTION, IAP_GETMYTERM, IAP_REQUESTTERM,
        SKILL_GROUPREQUEST_START, SKILLSTAT, OPENTIMEBOX, FRIENDLY_MATCH, START_CHARGE_TIME, BATTLE_CHAT, STEAL, SHOP_HAVENOTBOUGHT,
        /// <summary>A lost lobby is being found again; until then every kind counts as under way.</summary>
        TRYRECONNECT,
        RECONNECT_LOBBY, SURVIVAL_MATCH_START, GUILD_PAYMENT, _PACKET_TYPE_MAX_,
    }

    /// <summary>For a screen that must have its answer: beside another request of the kind, its own would be dropped.</summary>
    public static Wait UntilFree(_PACKET_TYPE_ type) => Wait.Until(() => !I.isPacketSend(type));

    public bool isPacketSend(_PACKET_TYPE_ type) => _bPacketSend[(int)_PACKET_TYPE_.TRYRECONNECT] || _bPacketSend[(int)type];

    public void setPacketSend(_PACKET_TYPE_ type, bool isSent) => _bPacketSend[(int)type] = isSent;
}
