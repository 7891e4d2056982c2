namespace Game.Tests.Server;

/// <summary>Looking at other riders, and the marks "new" that the world adds.</summary>
public sealed class CharacterService(Member caller) : WorldService(caller), CharacterRpc.Iface
{
    public vCharacterDetailInfo GetCharacterDetailInfo(long playerId, bool a_bot)
    {
        var owner = World.Riders.FirstOrDefault(rider => rider.PlayerId == playerId);
        var details = (owner ?? Caller).Lobby.Answers<CharacterAnswers>().GetCharacterDetailInfo(playerId, a_bot);
        details.GuildName = owner?.Profile.GuildName ?? "";
        // A dozen shots in each match.
        var record = details.AccureArenaBattleInfo;
        (record.ShotCount, record.HitCount) = (record.TotalBattleCount * 12, record.TotalBattleCount * 9 + record.WinCount);
        return details;
    }

    /// <summary>As if he had fought all his matches with the weapon that he carries, and half of them in this season.</summary>
    public List<BattleStatisticsInfo> GetBattleStatisticsInfo(long playerId)
    {
        var record = GetCharacterDetailInfo(playerId, false).AccureArenaBattleInfo;
        var (matches, wins) = (record.TotalBattleCount, record.WinCount);
        if (matches == 0) return [];
        var weapon = BattleSetup.WeaponOf(World[playerId].Rider).SubCategory;
        return
        [
            new()
            {
                WeaponCategory = weapon, AccureArenaBattleInfo = record,
                SeasonArenaBattleInfo = new() { TotalBattleCount = matches / 2, WinCount = wins / 2 }, HeadShot = matches + wins,
                BodyShot = matches * 4, HorseHeadShot = matches, HorseBodyShot = matches * 2, WeakPointShot = matches,
                Competitions = [new() { WeaponCategory = weapon, TotalBattleCount = matches, WinCount = wins }],
            },
        ];
    }

    public UINew GetUINew()
    {
        var marks = Lobby.Answers<CharacterAnswers>().GetUINew();
        marks.Friend = Caller.Service<FriendService>().Asking.Count > 0;
        marks.Guild = Caller.Service<GuildService>().HasNews;
        marks.ArenaRankingReward = Caller.Service<RankingService>().IsRewardWaiting;
        marks.RivalRankingResult = Caller.Service<RankingService>().IsRaceResultWaiting;
        marks.EventAchievement = Caller.Service<EventService>().RewardsWaiting;
        marks.EventModule = World.Events.Count > 0;
        if (marks.EventModule) marks.RechargeActive = Caller.Service<RechargeService>().FirstPurchaseMark;
        (marks.HorseGift, marks.GrowthGift) = (IsOffered(705, 706), IsOffered(707, 708));
        return marks;

        bool IsOffered(params int[] boxes) => marks.EventModule && !boxes.All(Rider.Sales.ContainsKey);
    }
}
