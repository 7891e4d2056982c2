namespace Game.Net;

/// <summary>What comes with experience, with matches, with quests, and with time.</summary>
public sealed partial class OfflineCharacter
{
    private static int MostArrows => l_SystemVariable.GetData(SystemVariable.GoldenArrowMax, 0);
    private static int ArrowSeconds => Math.Max(1, l_SystemVariable.GetData(SystemVariable.ArrowRefillTime, int.MaxValue));
    private static int ArrowsAtOnce => Math.Max(1, l_SystemVariable.GetData(SystemVariable.ArrowFillCount, 1));

    public bool IsQuiverFull => Player.GoldenArrow >= MostArrows;

    /// <summary>Seconds until the next golden arrows come, and until the quiver is full.</summary>
    public (int Next, int All) ArrowWait
    {
        get
        {
            if (IsQuiverFull || ArrowsSince is not { } since) return (0, 0);
            var next = ArrowSeconds - (int)(Clock.Utc - since).TotalSeconds;
            return (next, Sum(next, (long)(MostArrows - Player.GoldenArrow - 1) / ArrowsAtOnce * ArrowSeconds));
        }
    }

    /// <summary>Answers how many levels the experience has brought; the highest level takes no more.</summary>
    public int Learn(int experience)
    {
        var before = Player.Level;
        while (experience > 0 && l_Character.IsLevelUp(Player.Level, Player.Exp, experience))
        {
            var missing = l_Character.GetNeedExp(Player.Level) - Player.Exp;
            vt_Player.ProcessForExp(Player, missing);
            experience -= missing;
        }

        if (Player.Level < l_Character.List.Max(row => row.Level)) Player.Exp += experience;
        if (Player.Level > before) Player.LastLevelupDt = Clock.Local;
        return Player.Level - before;
    }

    /// <summary>One star more than a rank holds is the first of the next rank; lost ones never lead to the one before.</summary>
    public void MoveInArena(bool isWin)
    {
        MatchesToday++;
        WinningStreak = isWin ? WinningStreak + 1 : 0;
        LongestStreak = Math.Max(LongestStreak, WinningStreak);
        if (isWin) ArenaWins++;
        else ArenaLosses++;
        if (l_ArenaRank.Find(Player.ArenaRank) is not { } rank) return;
        var held = ArenaPoint % ArenaRanks.PointsOfARank;
        // The badge of the first arena always shows one star.
        var stars = Math.Max(Arena == 1 ? Math.Min(held, 1) : 0, held + (isWin ? rank.WinRewardStar : -rank.LoseCostStar));
        if (rank.PromotionArenaStar > 0 && stars > rank.PromotionArenaStar && l_ArenaRank.Find(Player.ArenaRank + 1) is not null)
        {
            (Player.ArenaRank, stars) = (Player.ArenaRank + 1, 1);
            Player.TopArenaRank = Math.Max(Player.TopArenaRank, Player.ArenaRank);
        }

        // The last rank has no promotion, and must not run over into one that does not exist.
        ArenaPoint = Player.ArenaRank * ArenaRanks.PointsOfARank + Math.Min(stars, ArenaRanks.PointsOfARank - 1);
    }

    /// <summary>The quest is behind him, and its reward in the mail.</summary>
    public void Finish(l_Quest quest, OfflineAccount account)
    {
        QuestsDone.Add(quest.Id);
        QuestCount = 0;
        PostReward(quest, account);
    }

    public void PostReward(l_Quest quest, OfflineAccount account)
    {
        Post(quest.RewardItem, quest.RewardCount, account, UI_MESSAGE.MailTitle_Quest, quest.Id);
        Post(quest.SpecialRewardItem, quest.SpecialRewardCount, account, UI_MESSAGE.MailTitle_Quest, quest.Id);
    }

    /// <summary>Brings about what the clock owes: golden arrows, open chests, and a new day at midnight.</summary>
    public void CatchUp()
    {
        RefillArrows();
        Chests.CatchUp();
        CatchUpBuffs();
        foreach (var draws in FreeDraws) draws.FreeGachaDt = SavedTime.Believe(draws.FreeGachaDt);
        Day = SavedTime.Believe(Day).Date;
        if (Clock.Local.Date <= Day) return;
        Player.CreateDt = SavedTime.Believe(Player.CreateDt);
        Deeds.BeginDay(Day, Clock.Local.Date);
        Day = Clock.Local.Date;
        SweepsToday = MatchesToday = 0;
        ArenaRewardsToday = [];
        foreach (var stage in Stages) stage.ClearCountToday = 0;
    }

    /// <summary>A clock that was set back begins the wait anew.</summary>
    private void RefillArrows()
    {
        var since = ArrowsSince is { } began && began <= Clock.Utc ? began : Clock.Utc;
        var fills = (long)(Clock.Utc - since).TotalSeconds / ArrowSeconds;
        if (!IsQuiverFull) Player.GoldenArrow = Math.Min(MostArrows, Sum(Player.GoldenArrow, fills * ArrowsAtOnce));
        ArrowsSince = IsQuiverFull ? null : since.AddSeconds(fills * ArrowSeconds);
    }
}
