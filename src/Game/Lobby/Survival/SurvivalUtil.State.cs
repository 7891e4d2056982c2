namespace Game.Lobby;

/// <summary>Where the player stands in the survival mode.</summary>
public static partial class SurvivalUtil
{
    public enum SURVIVAL_STATE
    {
        NONE, LOBBY_JOIN, MATCH_JOIN, MATCH_COUNTDOWN, BATTLE_JOIN, BATTLE_MATCH, BATTLE_LOADING, BATTLE_INNER, BATTLE_READY, BATTLE,
        BATTLE_END,
    }

    /// <summary>Of the loot, between two fights.</summary>
    public enum SURVIVAL_CHOICE { NONE, CHOICE_START, CHOICE_COMPLETE }

    public static SURVIVAL_STATE eSurvivalState { get; set; }
    public static SURVIVAL_CHOICE eSurvivalChoiceState { get; private set; }

    private static BattleSurvivalResult? battleResult;

    /// <summary>The player's standing and rewards; none before they were asked for.</summary>
    public static vSurvivalDetailInfo? DetailInfo { get; set; }

    public static bool bInnerSurvival => eSurvivalState > SURVIVAL_STATE.NONE;
    public static bool bMatchStart => eSurvivalState > SURVIVAL_STATE.LOBBY_JOIN;
    public static bool bCountDownStart => eSurvivalState > SURVIVAL_STATE.MATCH_JOIN;
    public static bool bInnerBattle => eSurvivalState > SURVIVAL_STATE.MATCH_COUNTDOWN;
    public static bool bOngoingBattle => eSurvivalState is SURVIVAL_STATE.BATTLE_READY or SURVIVAL_STATE.BATTLE;

    public static bool SurvivalOpen() => l_SystemVariable.GetData(SystemVariable.SurvivalOpen, 0) == 1;

    public static void Set_SurvivalState(SURVIVAL_STATE state) => eSurvivalState = state;
    public static void Set_SurvivalChoiceState(SURVIVAL_CHOICE state) => eSurvivalChoiceState = state;
    public static void Set_SurvivalBattleResult(BattleSurvivalResult result) => battleResult = result;

    /// <summary>How the run has ended; it is taken once.</summary>
    public static BattleSurvivalResult? Get_SurvivalBattleResult() => Interlocked.Exchange(ref battleResult, null);

    public static void Set_DetailInfo(vSurvivalDetailInfo info) => DetailInfo = info;
}
