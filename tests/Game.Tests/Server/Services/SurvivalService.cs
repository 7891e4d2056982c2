namespace Game.Tests.Server;

/// <summary>What a rider has reached in survivals, and the skills that he fights with there.</summary>
public sealed partial class SurvivalService(Member caller) : WorldService(caller), SurvivalLobbyRpc.Iface
{
    private readonly SurvivalBattleInfo season = new(), ever = new();
    private readonly HashSet<SurviveRewardType> bonuses = [];
    /// <summary>How often he has got the reward of a row.</summary>
    private readonly Dictionary<int, int> received = [];
    private List<vt_StatOption> skills = [];

    public vSurvivalDetailInfo GetDetailPage() => new()
    {
        Profile = Caller.Profile, EquipSet = CurrentSet, SeasonInfo = season, AccureInfo = ever, Score = Caller.SurvivalScore,
        CurRank = Caller.Service<RankingService>().GetSurviveRanking(0, 0).StateInfo.Ranking,
        RewardPage = Rewards, SkillPage = GetSkillPage(), SeasonOffDate = World.SeasonEnd,
    };

    public SkillPage GetSkillPage() => new() { Skills = skills };

    public void SaveSkillStat(vt_StatOption _option) => Learn([.. skills.Where(known => known.StatType != _option.StatType), _option]);

    public SaveSkillPageResult SaveSkillStatPage(SkillPage page)
    {
        Learn(page.Skills);
        return new() { SkillPage = GetSkillPage(), MoneyDiff = new() };
    }

    public void SetUsableSkillStat(vt_StatOption skill)
    {
        Require(skill.Equipped == 0 || skills.Exists(known => known.StatType == skill.StatType), ContentsErrorCode.SkillNotForEquip);
        foreach (var known in skills)
            if (known.StatType == skill.StatType) known.Equipped = skill.Equipped;
            else if (known.Equipped == skill.Equipped) known.Equipped = 0;
    }

    public void ClearSkillStatPage() => skills = [];

    public vSurviveRewardPage BuySurvivalAlterReweardOpen(SurviveRewardType _rType)
    {
        var track = _rType switch
        {
            SurviveRewardType.Kill => 0, SurviveRewardType.Record => 1, SurviveRewardType.Point => 2, _ => throw Refuse(),
        };
        Require(Setting(SystemVariable.SurvivalKillAlterRewardActive + track) == 1, ContentsErrorCode.ContentDoesNotOpen);
        Require(!bonuses.Contains(_rType));
        Spend(l_Item.find(Setting(SystemVariable.SurvivalKillAlterRewardCostType + track)).SubCategory,
            Setting(SystemVariable.SurvivalKillAlterRewardCostCount + track));
        bonuses.Add(_rType);
        foreach (var row in l_SurvivalReward.List.Where(row => row.RewardType == (int)_rType))
            PostBonus(row, received.GetValueOrDefault(row.Id));
        return Rewards;
    }

    /// <summary>Every run brings each reward that the season has reached once more, up to its limit. They come by mail.</summary>
    public List<vt_PlayerItem> Book(SurvivalRun run)
    {
        var prizes = new List<vt_PlayerItem>();
        foreach (var info in new[] { season, ever }) run.AddTo(info);
        Caller.SurvivalScore += run.Points;
        foreach (var row in l_SurvivalReward.List)
        {
            var before = received.GetValueOrDefault(row.Id);
            if (row.RewardValue > Reached((SurviveRewardType)row.RewardType) || before >= row.RewardlimitCount) continue;
            received[row.Id] = before + 1;
            prizes.Add(vt_PlayerItem.CreateTutorialItem(Caller.PlayerId, row.RewardItemId, row.RewardItemCount)!);
            Post(row.RewardItemId, row.RewardItemCount, UI_MESSAGE.GiftOfTheArena);
            if (bonuses.Contains((SurviveRewardType)row.RewardType)) PostBonus(row, 1);
        }
        return prizes;
    }

    private vSurviveRewardPage Rewards => new()
    {
        RankReward = Progress(SurviveRewardType.Rank, season.HighRank), KillReward = Progress(SurviveRewardType.Kill, season.AccureKillCnt),
        RecordReward = Progress(SurviveRewardType.Record, season.AccureSurviveRecord),
        PointReward = Progress(SurviveRewardType.Point, Caller.SurvivalScore),
    };

    private vSurviveReward Progress(SurviveRewardType kind, long value) => new()
    {
        Value = value, IsOpenAlterReward = bonuses.Contains(kind),
        Rewards = [.. received.Where(row => l_SurvivalReward.List.Exists(one => one.Id == row.Key && one.RewardType == (int)kind))
            .Select(row => new vSurviveRewardItem { Id = row.Key, CurRecvCnt = row.Value })],
    };

    /// <summary>In the measure of the rows. Those by place are for the season's end.</summary>
    private double Reached(SurviveRewardType kind) => kind switch
    {
        SurviveRewardType.Kill => season.AccureKillCnt, SurviveRewardType.Point => Caller.SurvivalScore,
        SurviveRewardType.Record => new TimeSpan(season.AccureSurviveRecord).TotalMinutes, _ => -1,
    };

    private void PostBonus(l_SurvivalReward row, int times)
    {
        if (times > 0) Post(row.AlterRewardItemId, row.AlterRewardItemCount * times, UI_MESSAGE.GiftOfTheArena);
    }

    private void Learn(List<vt_StatOption> page)
    {
        var learned = page.FindAll(skill => skill.StatOptionLevel > 0);
        Require(SkillAnswers.Cost(learned) <= PresetDataHelper.GetTotalSp(true), ContentsErrorCode.NotEnoughStatPoint);
        skills = learned;
    }
}
