namespace Game.Net;

/// <summary>
/// How often a character has done each thing: ever, since the pass began anew, this week and today. Achievements, the pass and the hunt
/// read it.
/// </summary>
public sealed class Deeds
{
    /// <summary>Counted by the lobby as they happen, or read from the character. What a client reports of them is passed over.</summary>
    public static readonly AchievementCode[] CountedByTheLobby =
    [
        AchievementCode.WinArena, AchievementCode.SerialWinArena, AchievementCode.GetLevel, AchievementCode.ClearDailyMission,
        AchievementCode.EnchantTry, AchievementCode.EnchantLevel, AchievementCode.Evolution, AchievementCode.OpenTimeBox,
        AchievementCode.SellEquip, .. ChapterStars, .. WeaponCodes.Degrees.Select(degree => degree.Code),
    ];

    /// <summary>They take other people: nobody is asked for them who plays without a server.</summary>
    public static readonly AchievementCode[] InCompany = [AchievementCode.AttendanceGuild, AchievementCode.GetRewardGuildAttendance];

    public Tally Ever { get; set; } = new();
    public Tally Season { get; set; } = new();
    public Tally Week { get; set; } = new();
    public Tally Today { get; set; } = new();
    /// <summary>The daily achievements that were drawn for today; none before anybody has asked.</summary>
    public List<int> Daily { get; set; } = [];

    /// <summary>From the first chapter.</summary>
    public static AchievementCode[] ChapterStars =>
    [
        AchievementCode.Chapter1Star, AchievementCode.Chapter2Star, AchievementCode.Chapter3Star, AchievementCode.Chapter4Star,
        AchievementCode.Chapter5Star, AchievementCode.Chapter6Star, AchievementCode.Chapter7Star, AchievementCode.Chapter8Star,
    ];

    public void Count(AchievementCode code, int count = 1) =>
        Change(code, known => WeaponCodes.CountsKinds(code) ? known | count : int.CreateSaturating((long)known + count));

    /// <summary>For what is a best mark instead of a sum.</summary>
    public void Reach(AchievementCode code, int mark) => Change(code, known => Math.Max(known, mark));

    /// <summary>A week begins on Monday.</summary>
    public void BeginDay(DateTime before, DateTime today)
    {
        (Today, Daily) = (new(), []);
        if (before < today.AddDays(-((int)today.DayOfWeek + 6) % 7)) Week = new();
    }

    /// <summary>The pass begins anew. What was paid is asked for again; what is half done, or waits for its reward, stays.</summary>
    public void BeginSeason()
    {
        foreach (var paid in Season.Taken.Select(l_Achievement.Find).OfType<l_Achievement>()) Season.Counts.Remove(paid.Code);
        Season.Taken.Clear();
    }

    private void Change(AchievementCode code, Func<int, int> change)
    {
        foreach (var tally in new[] { Ever, Season, Week, Today }) tally.Counts[code] = change(tally.Counts.GetValueOrDefault(code));
    }

    /// <summary>The counts of one stretch of time, and what came of them.</summary>
    public sealed class Tally
    {
        public Dictionary<AchievementCode, int> Counts { get; set; } = [];
        /// <summary>The achievements of whose completion the player was told.</summary>
        public List<int> Told { get; set; } = [];
        /// <summary>The achievements whose reward he has taken.</summary>
        public List<int> Taken { get; set; } = [];

        /// <summary>Levels, stars, streaks and mastery are what they are, whenever they were reached.</summary>
        public int Of(AchievementCode code, OfflineCharacter rider) => code switch
        {
            AchievementCode.GetLevel => rider.Player.Level,
            AchievementCode.SerialWinArena => rider.LongestStreak,
            _ when Array.Find(WeaponCodes.Degrees, degree => degree.Code == code) is { Wins: > 0 } degree =>
                WeaponCodes.KindsWith(degree.Wins, Counts),
            _ when Array.IndexOf(ChapterStars, code) is var place and >= 0 => rider.StarsIn(place + 1),
            _ => Counts.GetValueOrDefault(code),
        };
    }
}
