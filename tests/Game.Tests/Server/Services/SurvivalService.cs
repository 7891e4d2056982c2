/*
 * Keeps the rider's survival totals and his skill page for as long as the service lives, and
 * answers the lobby's questions about them. Both ways of saving skills end in Learn, which checks
 * the points before it replaces the page, so a refused page leaves the old one standing.
 */
namespace Game.Tests.Server;

/// <summary>What a rider has reached in survivals, and the skills that he fights with there.</summary>
public sealed partial class SurvivalService(Member caller) : WorldService(caller), SurvivalLobbyRpc.Iface
{
    private readonly SurvivalBattleInfo season = new(), ever = new();
    private List<vt_StatOption> skills = [];

    public vSurvivalDetailInfo GetDetailPage() => new()
    {
        Profile = Caller.Profile, EquipSet = CurrentSet, SeasonInfo = season, AccureInfo = ever, Score = Caller.SurvivalScore,
        CurRank = Caller.Service<RankingService>().GetSurviveRanking(0, 0).StateInfo.Ranking,
        RewardPage = Rewards, SkillPage = GetSkillPage(), SeasonOffDate = World.SeasonEnd,
    };

    public SkillPage GetSkillPage() => new() { Skills = skills };

    /// <summary>
    /// The new option takes the place of the one with its StatType. With level 0 it just removes
    /// that one, since Learn drops it.
    /// </summary>
    public void SaveSkillStat(vt_StatOption _option) => Learn([.. skills.Where(known => known.StatType != _option.StatType), _option]);

    public SaveSkillPageResult SaveSkillStatPage(SkillPage page)
    {
        Require(page.Skills is not null);
        Learn(page.Skills);
        return new() { SkillPage = GetSkillPage(), MoneyDiff = new() };
    }

    public void SetUsableSkillStat(vt_StatOption skill)
    {
        Require(skill.Equipped == 0 || skills.Exists(known => known.StatType == skill.StatType), ContentsErrorCode.SkillNotForEquip);
        // A slot holds one skill: if A is in slot 2 and B is put there, A falls back to 0, which
        // means not equipped.
        foreach (var known in skills)
            if (known.StatType == skill.StatType) known.Equipped = skill.Equipped;
            else if (known.Equipped == skill.Equipped) known.Equipped = 0;
    }

    public void ClearSkillStatPage() => skills = [];

    private void Learn(List<vt_StatOption> page)
    {
        var learned = page.FindAll(skill => skill.StatOptionLevel > 0);
        Require(learned.Count == 0 || SkillAnswers.Cost(learned) <= PresetDataHelper.GetTotalSp(true),
            ContentsErrorCode.NotEnoughStatPoint);
        skills = learned;
    }
}
