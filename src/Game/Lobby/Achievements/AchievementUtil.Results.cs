namespace Game.Lobby;

using static AchievementCode;

/// <summary>What the result of a battle counts for; the arena has a file of its own.</summary>
public static partial class AchievementUtil
{
    private const int TrainingChapter = 0;

    /// <summary>Once, when a result screen opens. Friendly matches and survival count for nothing.</summary>
    /// <param name="onCallback">The reports are on their way.</param>
    /// <param name="onFailure">Runs in its place when the recorded counts could not be had.</param>
    public static void BattleResult(Action? onCallback, Action? onFailure = null)
    {
        var (room, tally) = (Room, Tally);
        completedAchievement.InsertRange(0, Me.UntoldAchievements);
        Me.UntoldAchievements = [];
        Ask();

        void Ask() => AchievementRpcHelper.GetAccrueAchievements(failure =>
        {
            OrPopup(Judge, onFailure)(failure);
            NetworkExceptionPolicyUtil.AskAgainWhenBack(failure, () => tally == Tally, Ask);
        });

        void Judge()
        {
            // An answer that comes after the next battle has begun would judge this one by the other's counts.
            if (tally != Tally) return;
            switch (room.MyMatchType)
            {
                case MatchType.PvPLeague when room.BattleArenaResult is { } result: JudgeDuel(room, result); break;
                case MatchType.PvERaidBoss: UpdateRaidAchievement(room); break;
                case MatchType.PvE: UpdatePVEAchievement(room); break;
            }
            onCallback?.Invoke();
        }
    }

    /// <summary>A battle is paid before its closing scene; its deeds must not be lost with a window that is closed in that scene.</summary>
    public static void ReportBeforeQuit()
    {
        var hasResult = Room.MyMatchType == MatchType.PvERaidBoss ? Room.PvEBattleResult is not null
            : InPvE ? Room.PvESingleBattleResult is not null
            : Room.BattleArenaResult is not null;
        if (Tally.IsOwed && hasResult) BattleResult(null);
    }

    private static void UpdatePVEAchievement(ClientRoomCache room)
    {
        UpdateLevelUpAchievement(false);
        if (room.PvESingleBattleResult is { IncreaseLevel: > 0 } risen) SocialAchievementUtil.LevelUp(risen.Level);
        AnalyticsUtil.TrackEvent(room.isWin ? "Stage_Completed" : "Stage_Death");
        if (room is { isWin: true, Stage: { } stage, PvESingleBattleResult: { } result })
        {
            IncreaseBattleAchievement(AnyKillMonster);
            var kind = PVEDataHelper.GetBattleMode(stage);
            if (kind is BattleMode.CType or BattleMode.DType && room.AreEnemyPartsBroken)
            {
                IncreaseBattleQuest(QuestCode.AllPartBreakCampaign);
                if (kind == BattleMode.DType) IncreaseBattleAchievement(KillNakedBoss);
            }
            CountFinds(RewardHeaps.Of(result));
            CheckStageAchievement(stage, PVEDataHelper.CountStars(result.Rank));
            CountKill(room);
        }
        Flush();
    }

    private static void CheckStageAchievement(l_Stage stage, int stars)
    {
        if (stage.ChapterId == TrainingChapter) IncreaseBattleQuest(QuestCode.TrainingGuide);
        if (ChapterCodes.Of(stage.ChapterId) is not { } codes) return;
        IncreaseBattleAchievement(codes.AnyWin);
        if (Unrecorded(codes.Stars, ChapterStars(stage, stars)) is > 0 and var gained) IncreaseBattleAchievement(codes.Stars, gained);
        if (stage.Id % PVEDataHelper.StagesOfChapter == 0) IncreaseBattleAchievement(codes.Boss);
        if (QuestGoal.Victory(stage.Id) is { } quest) IncreaseBattleQuest(quest);
    }

    /// <summary>The stars of the chapter with those just won, which its cached record does not have yet; 0 without that record.</summary>
    private static int ChapterStars(l_Stage won, int stars) => PVEDataHelper.GetChapterInfo(won.ChapterId) is { } chapter
        ? stars + (chapter.Stages ?? []).Where(stage => stage.StageId != won.Id).Sum(stage => PVEDataHelper.CountStars(stage.ClearRank))
        : 0;

    private static void UpdateRaidAchievement(ClientRoomCache room)
    {
        UpdateLevelUpAchievement(false);
        if (room.PvEBattleResult is { IsCharacterLevelUp: true, Player: { } player }) SocialAchievementUtil.LevelUp(player.Level);
        AnalyticsUtil.TrackEvent(room.isWin ? "Raid_Completed" : "Raid_Death");
        if (room.isWin)
        {
            IncreaseBattleAchievement(AnyKillMonster);
            IncreaseBattleAchievement(PartyKillRaid);
            CountFinds(room.PvEBattleResult?.RewardItemList);
            if (room.AreEnemyPartsBroken) IncreaseBattleAchievement(KillNakedBoss);
            if (room.raidId == QuestGoal.Of(QuestCode.Clear6Rank1Raid).Target && DidMostDamage(room.PvEBattleResult))
                IncreaseBattleQuest(QuestCode.Clear6Rank1Raid);
            if (room.raidId == QuestGoal.Of(QuestCode.ClearHeroRaid1).Target) IncreaseBattleQuest(QuestCode.ClearHeroRaid1);
            CountKill(room);
        }
        Flush();
    }

    private static bool DidMostDamage(PvEBattleResult? result) =>
        result?.BattlePlayers?.Where(player => !player.isMonster).MaxBy(player => player.totalDamage) is { } best
        && best.playerId == result.Player?.PlayerId;

    private static void CountFinds(List<vt_PlayerItem>? finds)
    {
        if (finds is { Count: > 0 }) IncreaseBattleAchievement(GetGear, finds.Count);
    }

    private static void CountKill(ClientRoomCache room)
    {
        if (room.Me?.Weapon is { } weapon) IncreaseBattleAchievement(WeaponCodes.Of(weapon.weaponCategory)?.Kill ?? ShortBowKill);
    }

    /// <summary>What a failed report held is lost: sent again, it might count twice.</summary>
    public static void Flush()
    {
        var told = Tally;
        ClearBattleStackCount();
        if (told.Achievements.Count > 0)
            IncreaseAchievementList([.. told.Achievements.Keys.Select(code => (int)code)], [.. told.Achievements.Values]);
        foreach (var (code, count) in told.Quests.Where(deed => deed.Value != 0)) IncreaseQuestCount(code, false, count);
    }
}
