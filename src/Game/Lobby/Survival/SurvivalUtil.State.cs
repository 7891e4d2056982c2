namespace Game.Lobby;

/// <summary>Where the player stands in the survival mode.</summary>
public static partial class SurvivalUtil
{
    public enum SURVIVAL_STATE
    {
        NONE, LOBBY_JOIN, MATCH_JOIN, MATCH_COUNTDOWN, BATTLE_JOIN, BATTLE_MATCH, BATTLE_LOADING, BATTLE_INNER, BATTLE_READY, BATTLE,
        BATTLE_END,
    }

    public static SURVIVAL_STATE eSurvivalState { get; set; }

    /// <summary>The player's standing and rewards; none before they were asked for.</summary>
    public static vSurvivalDetailInfo? DetailInfo { get; set; }

    public static bool bInnerSurvival => eSurvivalState > SURVIVAL_STATE.NONE;
    public static bool bMatchStart => eSurvivalState > SURVIVAL_STATE.LOBBY_JOIN;
    public static bool bCountDownStart => eSurvivalState > SURVIVAL_STATE.MATCH_JOIN;
    public static bool bInnerBattle => eSurvivalState > SURVIVAL_STATE.MATCH_COUNTDOWN;
    public static bool bOngoingBattle => eSurvivalState is SURVIVAL_STATE.BATTLE_READY or SURVIVAL_STATE.BATTLE;

    public static bool SurvivalOpen() => l_SystemVariable.GetData(SystemVariable.SurvivalOpen, 0) == 1;

    public static void Set_SurvivalState(SURVIVAL_STATE state) => eSurvivalState = state;
    public static void Set_DetailInfo(vSurvivalDetailInfo info) => DetailInfo = info;
}
