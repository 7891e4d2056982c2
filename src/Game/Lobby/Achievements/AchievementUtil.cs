namespace Game.Lobby;

using static AchievementCode;

/// <summary>
/// Tells the server what the player has done, for achievements and for the current quest; the server owns the progress. What happens in
/// the lobby is told at once, what happens in a battle is summed up and told with its result. <see cref="Reported"/> lists it all.
/// </summary>
public static partial class AchievementUtil
{
    /// <summary>
    /// The achievements that the client counts; any other moves only if the server counts it itself. The compiler looks for who reports
    /// them.
    /// </summary>
    public static readonly IReadOnlySet<AchievementCode> Reported = new HashSet<AchievementCode>(
    [
        JoinArena, FirstJoinArena, LoseArena, SerialWinArena, ClearMissionWinArena, DailyGetArenaChest, SuccessDouble, SuccessWeakHitArena,
        JoinPVE, FirstPartyJoinRaid, PartyKillRaid, AnyKillMonster, KillNakedBoss, SuccessWeakHit, SuccessSkillCancel, SuccessPartsBreak,
        SuccessHeadShot, SuccessBodyShot, SuccessMountHeadShot, SuccessMountBodyShot, UseSkill, UseFire, UseIce, UsePoison, UseLightning,
        UseDumpling, UseOnigiri, UseSpur, UseDummy, UseCharacteristicSkills, AllWeaponUse, GetGear, UseCrystal, UseMagicCard, GetLevel,
        FirstEnchant, MaxEnchant, FirstGetRareWeapon, FirstGetHeroicWeapon, FirstGetRareArmor, FirstGetHeroicArmor, FirstGetAccessary,
        AllEquipRare, AllEquipHeroic, FirstEquipCostume, SetCostumeJoinArena, AttendanceGuild, GetRewardGuildAttendance,
        .. ArenasReached, .. WeaponCodes.Degrees.Select(degree => degree.Code),
        .. WeaponCodes.All.SelectMany(weapon => new[] { weapon.ArenaWin, weapon.Kill }),
        .. ChapterCodes.All.SelectMany(chapter => new[] { chapter.AnyWin, chapter.Stars, chapter.Boss }),
    ]);

    /// <summary>Achievements that the server has called complete and that wait for their toast, the oldest first.</summary>
    public static List<int> completedAchievement { get; } = [];

    private static UserCache Me => Cache.Me;

    /// <summary>What the server has recorded for a code; none when no unrewarded achievement counts it.</summary>
    public static vv_Achievement? GetAchievementAccum(AchievementCode code) => Me.vAchievementAccumDic.GetValueOrDefault(code);

    /// <param name="callback">Runs only when something was told and the server took it.</param>
    public static void IncreaseAchievementCount(AchievementCode code, int count, Action? callback = null)
    {
        if (count == 0) return;
        AchievementRpcHelper.Action((int)code, count, completed =>
        {
            if (completed >= 0) completedAchievement.Add(completed);
            callback?.Invoke();
        });
    }

    /// <summary>What a battle counts for. Who has left its result before the answer is told by the next one.</summary>
    public static void IncreaseAchievementList(List<int> codes, List<int> counts) =>
        AchievementRpcHelper.ActionList(codes, counts, completed =>
        {
            var canTell = Scenes.First<BaseResultForm>() is var result && result && !result.IsLeaving;
            (canTell ? completedAchievement : Me.UntoldAchievements).AddRange(completed ?? []);
        });

    /// <summary>Counts for the quest that the player is on; for one that is still to come, or after a failure, it is remembered.</summary>
    /// <param name="endCallback">Runs at once for any other quest; else only with the popup, unless that leads to the lobby.</param>
    public static void IncreaseQuestCount(QuestCode code, bool showPopupToNow, int count, Action? endCallback = null)
    {
        if (Me.isQuestEmpty || !QuestHelper.IsOn(code) || QuestHelper.GetCurrentQuest() is not { } reported)
        {
            QuestHelper.Remember(code, count);
            endCallback?.Invoke();
            return;
        }
        QuestHelper.BeginReport(reported, count);
        QuestRpcHelper.QuestAction((int)code, count, OrPopup(() =>
        {
            QuestHelper.EndReport(reported, count, true);
            // The guide may have gone on to the next one meanwhile.
            if (QuestHelper.GetCurrentQuest() is { } quest && quest.ActionCode == (int)code
                && (quest.CurrentCount += count) >= quest.GoalCount)
            {
                quest.Completed = true;
                // Of two reports under way the second must not bring back a popup that the first has shown.
                if (QuestHelper.GetCurrentQuestState() == QUEST_STATE.LINK) QuestHelper.SetCurrentQuestState(QUEST_STATE.NOTICE);
            }
            if (showPopupToNow) QuestHelper.TellSuccess(endCallback);
        }, () => QuestHelper.EndReport(reported, count, false)));
    }

    /// <summary>For what can happen before the quests have been asked for.</summary>
    public static void IncreaseQuestCountAfterCheck(QuestCode code, bool showPopupToNow, int count, Action? endCallback = null)
    {
        if (QuestHelper.GetCurrentQuest() is null) QuestRpcHelper.CheckOngoingQuest(OrPopup(Report));
        else Report();

        void Report() => IncreaseQuestCount(code, showPopupToNow, count, endCallback);
    }

    /// <param name="isLobby">Told at once, and not with a battle's result.</param>
    public static void UpdateLevelUpAchievement(bool isLobby)
    {
        // There may be a new level, which brings skill points: the cached book would know nothing of them.
        SkillStatRpcRpcHelper.EnterSkillStatPage();
        if (isLobby && GetAchievementAccum(GetLevel) is null) AchievementRpcHelper.GetAccrueAchievements(OrPopup(Report));
        else Report();

        void Report()
        {
            var gained = Unrecorded(GetLevel, Me.SelectedPlayer?.Level ?? 0);
            if (isLobby) IncreaseAchievementCount(GetLevel, gained);
            else if (gained > 0) IncreaseBattleAchievement(GetLevel, gained);
        }
    }

    /// <summary>Whether the achievements of the running event are switched on.</summary>
    public static bool IsNewYear() => l_SystemVariable.GetData<int>(SystemVariable.EventAchievementOnOff) == 1;

    /// <summary>The server only adds up, so a total is told as what it lacks. Nothing for a code that it keeps no record of.</summary>
    private static int Unrecorded(AchievementCode code, int total) =>
        GetAchievementAccum(code) is { } recorded ? Math.Max(0, total - recorded.CurrentCount) : 0;

    private static Action<Exception?> OrPopup(Action success, Action? failed = null) => failure =>
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        (failure is null ? success : failed)?.Invoke();
    };
}
