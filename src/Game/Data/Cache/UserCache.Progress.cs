namespace Game.Data;

public sealed partial class UserCache
{
    public List<vv_AchievementDaily>? vAchievementDailyList;
    public List<vv_Achievement>? vAchievementAccumList;
    public Dictionary<AchievementCode, vv_Achievement> vAchievementAccumDic = [];
    public List<vv_AchievementDaily> vEventAchievementDailyList = [];
    public List<vv_AchievementEvent> vEventAchievementAccumList = [];
    public int CurAchievementCompleteCountDaily;
    public int CurAchievementCompleteCountAccrue;

    public List<vv_Quest> vQuestList = [];
    public bool isQuestEmpty = true;

    public BattlePassInfo? BattlePassInfo;
    public List<vv_AchievementDaily> vPassDailyList = [];
    public List<vv_AchievementDaily> vPassWeeklyList = [];
    public List<vv_Achievement> vPassAccrueList = [];

    /// <summary>Progress by chapter.</summary>
    public Dictionary<int, BattlePVESingleChapter> ChapterInfoList = [];
    public BattlePVESingleStage? LastClearStage;
    public bool IsStageFirstClear;

    /// <summary>The stage to play next.</summary>
    public l_Stage selectStage = new();
    public BattlePVESingleStartData PVESingleStartInfo = new();
    public BattlePVESingleImmediateResult PVESweepResult = new();

    /// <summary>1 for each star of the last stage that was won.</summary>
    public int[] GetStar = new int[3];

    /// <summary>Where the chapter screen opens; 0 for no wish.</summary>
    public int DirectGoChapterId;
    public int DirectGoStageId;

    public vEnterBossRaidEx? EnterBossRaid;
    /// <summary>When it came: the times in it count from then.</summary>
    public DateTime EnterBossRaidTime;

    /// <summary>A raid team is complete: the raid screen asks once who is in it.</summary>
    public bool RAID_CHECK;
}
