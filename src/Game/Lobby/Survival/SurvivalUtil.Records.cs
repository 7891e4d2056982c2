namespace Game.Lobby;

/// <summary>What the server has told of the player, of his opponent and of the time that they have.</summary>
public static partial class SurvivalUtil
{
    /// <summary>The outfits that he has borrowed.</summary>
    public static vSurvivalRentGearInfo? RentGearInfo { get; set; }
    /// <summary>His standing and rewards; none before they were asked for.</summary>
    public static vSurvivalDetailInfo? DetailInfo { get; set; }

    public static SurvivalUserData? SurvivalMyInfo { get; set; }
    public static SurvivalUserData? SurvivalEnemyInfo { get; set; }

    /// <summary>When the run began, and when it ends at the latest.</summary>
    public static DateTime SurvivalStartTime { get; set; }
    public static DateTime SurvivalLimitTime { get; set; }

    public static void Set_RentGearInfo(vSurvivalRentGearInfo info) => RentGearInfo = info;
    public static void Set_DetailInfo(vSurvivalDetailInfo info) => DetailInfo = info;
    public static void Set_MyInfo(SurvivalUserData info) => SurvivalMyInfo = info;

    public static void Set_EnemyInfo(SurvivalUserData info, ESurvivialMatchRequestType type) =>
        (SurvivalEnemyInfo, eSurvivalMatchState) = (info, type);

    /// <summary>Until the season ends; negative afterwards.</summary>
    public static TimeSpan Get_SeasonTimer() => DetailInfo is { } details ? details.SeasonOffDate - ServerClock.Now : TimeSpan.Zero;
}
