namespace Game.Lobby;

/// <summary>Where the player stands in the survival mode, and what is known of his run.</summary>
public static partial class SurvivalUtil
{
    public enum SURVIVAL_STATE
    {
        NONE, LOBBY_JOIN, MATCH_JOIN, MATCH_COUNTDOWN, BATTLE_JOIN, BATTLE_MATCH, BATTLE_LOADING, BATTLE_INNER, BATTLE_READY, BATTLE,
        BATTLE_END,
    }

    /// <summary>Of the follow-up, between two fights.</summary>
    public enum SURVIVAL_CHOICE { NONE, CHOICE, CHOICE_COMPLETE }

    private const PacketHolder._PACKET_TYPE_ Request = PacketHolder._PACKET_TYPE_.SURVIVAL_MATCH_START;

    private static BattleSurvivalResult? battleResult;

    public static SURVIVAL_STATE eSurvivalState { get; set; }
    public static SURVIVAL_CHOICE eSurvivalChoiceState { get; set; }
    /// <summary>How the opponent was found.</summary>
    public static ESurvivialMatchRequestType eSurvivalMatchState { get; set; }

    public static bool bInnerSurvival => eSurvivalState > SURVIVAL_STATE.NONE;
    public static bool bMatchStart => eSurvivalState > SURVIVAL_STATE.LOBBY_JOIN;
    public static bool bCountDownStart => eSurvivalState > SURVIVAL_STATE.MATCH_JOIN;
    public static bool bInnerBattle => eSurvivalState > SURVIVAL_STATE.MATCH_COUNTDOWN;
    public static bool bOngoingBattle => eSurvivalState is SURVIVAL_STATE.BATTLE_READY or SURVIVAL_STATE.BATTLE;

    /// <summary>True while a run has the player, who has then been told that this must wait.</summary>
    public static bool HoldsPlayer()
    {
        if (bMatchStart) SimpleToastPopup.Tell(UI_MESSAGE.SurvivalLobbyPopUpCancel3);
        return bMatchStart;
    }

    /// <summary>Also while a lost lobby is being looked for.</summary>
    public static bool IsMatchingAlreadyRequested => PacketHolder.I.isPacketSend(Request);

    public static void Set_MatchRequestedFlag(bool isRequested) => PacketHolder.I.setPacketSend(Request, isRequested);

    public static void Set_SurvivalState(SURVIVAL_STATE state) => eSurvivalState = state;
    public static void Set_SurvivalChoiceState(SURVIVAL_CHOICE state) => eSurvivalChoiceState = state;

    /// <summary>The mode's own screen opens. A match that is under way goes on.</summary>
    public static void IntoSurvival()
    {
        if (!bInnerSurvival) eSurvivalState = SURVIVAL_STATE.LOBBY_JOIN;
        eSurvivalChoiceState = SURVIVAL_CHOICE.NONE;
    }

    public static void IntoSurvivalMatch() => eSurvivalState = SURVIVAL_STATE.MATCH_JOIN;
    public static void IntoSurvivalBatttleCountDown() => eSurvivalState = SURVIVAL_STATE.MATCH_COUNTDOWN;
    public static void IntoSurvivalBatttleGame() => eSurvivalState = SURVIVAL_STATE.BATTLE_JOIN;

    /// <summary>Who has left the mode meanwhile stays outside.</summary>
    public static void LeaveSurvivalMatch()
    {
        if (bMatchStart) eSurvivalState = SURVIVAL_STATE.LOBBY_JOIN;
    }

    /// <summary>Whatever is still under way there is called off.</summary>
    public static void LeaveSurvivalForm()
    {
        if (bMatchStart) SurvivalManager.I.LeaveSurvival();
        eSurvivalState = SURVIVAL_STATE.NONE;
        Clear_EquipItem();
        SurvivalManager.I.Clear_Container();
    }

    /// <summary>The run has ended, and the player does not know yet.</summary>
    public static bool HasSurvivalBattleResult => battleResult is not null;

    public static void Set_SurvivalBattleResult(BattleSurvivalResult result) => battleResult = result;

    /// <summary>How the run has ended; it is taken once.</summary>
    public static BattleSurvivalResult? Get_SurvivalBattleResult() => Interlocked.Exchange(ref battleResult, null);

    public static void Clear_Cache() => battleResult = null;
}
