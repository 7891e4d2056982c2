namespace Game.Lobby;

using static AchievementCode;

/// <summary>What the result of a duel counts for.</summary>
public static partial class AchievementUtil
{
    private const int ManyLightningHits = 3, DailyCountLevel = 7;

    private static AchievementCode[] ArenasReached =>
        [PromotedArea1, PromotedArea2, PromotedArea3, PromotedArea4, PromotedArea5, PromotedArea6, PromotedArea7];

    /// <summary>The preference that counts the character's arena battles of the day.</summary>
    public static string DayArenaCountKey => $"DayArenaCount_{Cache.SelectedPlayerid}";

    private static void JudgeDuel(ClientRoomCache room, BattleArenaResult result)
    {
        switch (result.MatchStyle)
        {
            case EMatchingStyle.Arena:
                UpdatePVPAchievement(room, result);
                FollowUpArena();
                break;
            case EMatchingStyle.Practice:
                ClearBattleStackCount();
                if (result.IsWin && Cache.Practice.Record is { BasicInfo.IsWin: false })
                    IncreaseBattleQuest(QuestCode.PracticeDefeatedBattle3);
                Flush();
                break;
            case EMatchingStyle.PvpReplay:
                ClearBattleStackCount();
                break;
        }
    }

    private static void UpdatePVPAchievement(ClientRoomCache room, BattleArenaResult result)
    {
        UpdateLevelUpAchievement(false);
        if (result is { IsLevelUp: true, Me: { } me }) SocialAchievementUtil.LevelUp(me.Level);
        var rank = result.Me?.ArenaRank ?? 0;
        if (rank > 1) IncreaseBattleQuest(QuestCode.PromoteArena1);
        foreach (var arena in ArenasReached.Take(ArenaShowUtil.GetArenaId(rank))) IncreaseBattleAchievement(arena);
        if (room.isWin)
        {
            if (room.InGameMissionList.Exists(mission => mission.Completed)) IncreaseBattleAchievement(ClearMissionWinArena);
            CountChest(result.RewardBox?.Boxes ?? []);
            CountFinds(result.Rewards);
            var streak = result.WinningStreakCount - (GetAchievementAccum(SerialWinArena)?.CurrentCount ?? 0);
            if (streak > 0) IncreaseBattleAchievement(SerialWinArena, streak);
            CountFeats(room.Me);
            if (room.Me?.Weapon is { } weapon) CountWeaponWin(weapon.weaponCategory);
            IncreaseBattleQuest(QuestCode.NationalRankPoint10, result.BonusArenaPoint);
        }
        else IncreaseBattleAchievement(LoseArena);
        Flush();
    }

    private static void CountChest(List<TimeBox> boxes)
    {
        var chest = boxes.Select(box => l_Item.Find(box.ItemId)).FirstOrDefault(item => item?.SubCategory == ItemSubCategory.ArenaBox);
        if (chest is null) return;
        IncreaseBattleAchievement(DailyGetArenaChest);
        IncreaseBattleQuest(QuestCode.GetArenaChest);
        if (chest.Rank == (int)ItemRank.Hero) UpdateArenaBoxQuest();
    }

    private static void CountFeats(c_BattlePlayer? me)
    {
        if (Tally.HadFiveHeadShotsInARow) IncreaseBattleQuest(QuestCode.HeadShotComboArena);
        if (Tally.Misses == 0) IncreaseBattleQuest(QuestCode.AccuracyRate100Arena);
        if ((float?)me?.Status?.health / me?.Ability?.CalcHealth >= 0.5f) IncreaseBattleQuest(QuestCode.RemainHealth50Arena);
        if (Tally.LightningHits >= ManyLightningHits) IncreaseBattleQuest(QuestCode.LightningShot3Arena);
        IncreaseBattleQuest(QuestCode.AttackVehicleHead1Arena, Tally.MountHeadShots);
    }

    /// <summary>Of the three degrees of mastery only the highest is told.</summary>
    private static void CountWeaponWin(ItemSubCategory weapon)
    {
        var codes = WeaponCodes.Of(weapon);
        IncreaseBattleAchievement(codes?.ArenaWin ?? ShortBowKill);
        if (codes is null) return;
        var wins = GetAchievementAccum(codes.ArenaWin)?.CurrentCount + 1;
        if (Array.Find(WeaponCodes.Degrees, degree => wins >= degree.Wins) is { Wins: > 0 } reached)
            IncreaseBattleAchievement(reached.Code, codes.Bit);
    }

    /// <summary>Tells how long each shot took, and asks anew for what an arena battle changes.</summary>
    private static void FollowUpArena()
    {
        var loader = BattleUIManager.I.ArrowLoader;
        if (loader && loader.WeaponId != 0) AchievementRpcHelper.ReportBattleData(loader.WeaponId, loader.ShootTimes);
        (Me.vAchievementDailyList, Me.GuildMemberList) = (null, null);
        ArenaRpcHelper.GetArenaInfo();
        ArenaRpcHelper.GetArenaRankingInfo();
        if (Me.SelectedPlayer?.Level >= DailyCountLevel) Preferences.Set(DayArenaCountKey, Preferences.Number(DayArenaCountKey) + 1);
    }
}
