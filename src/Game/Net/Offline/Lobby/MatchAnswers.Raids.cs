namespace Game.Net;

/// <summary>Raids beside three of the prepared riders. Teams and private rooms need other people.</summary>
public sealed partial class MatchAnswers : BattleBossRaidRPC.Iface
{
    private const int Companions = 3, CompanionsToChooseFrom = 10, FirstRaidBotId = -101;
    private const float SearchSeconds = 2;

    /// <summary>What the request for a raid has cost, until the party is told of.</summary>
    private int paidArrows;
    private int lastRaidId;

    /// <summary>What is open stays open, day after day.</summary>
    public vEnterBossRaidEx BattleBossRaidEnterEx()
    {
        var seconds = (int)Math.Ceiling((Clock.Local.Date.AddDays(1) - Clock.Local).TotalSeconds);
        return new()
        {
            Monsters = l_Raid.List.FindAll(IsOpen).ConvertAll(raid => new vBossRaidMonster { RaidId = raid.Id, Count = 1, RemainTime = seconds }),
            LastRaidId = lastRaidId, CodeRaidOn = true,
        };
    }

    public void BattleBossRaidMatchRequest(int raidId, List<int> consumableItems)
    {
        var raid = l_Raid.Find(raidId) ?? throw Refuse();
        var giant = l_Monster.Find(raid.MonsterId) ?? throw Refuse(ContentsErrorCode.NotEnoughMonster);
        Require(IsOpen(raid));
        PvPMatchRequestCancel();
        var lacking = Lacking(consumableItems);
        Spend(ItemSubCategory.GoldenArrow, raid.NeedGoldenArrow);

        var room = new BattleSetup { ModeId = raidId };
        room.Add(Rider, PlayerTeam, Provide(consumableItems), false);
        List<MatchUserInfo> party = [Rider.MatchInfo];
        // Any three of those who come closest to the giant's level from below. Those of the first arena would soon fall.
        var riders = Lobby.Content.Opponents.Where(rider => rider.Arena > 1 && rider.Level <= giant.Level)
            .TakeLast(CompanionsToChooseFrom);
        foreach (var (place, prepared) in riders.OrderBy(static _ => EngineRandom.Range(0f, 1)).Take(Companions).Index())
        {
            var bot = OfflineOutfitter.MakeOpponent(prepared, FirstRaidBotId - place);
            Strengthen(bot, raid.Chapter);
            room.AddCompanion(bot, PlayerTeam, prepared, raid.RecommandAtt);
            party.Add(bot.MatchInfo);
        }
        room.AddGiant(giant);

        Room = room;
        roomNo = Me.NextId();
        lastRaidId = raidId;
        bought = lacking;
        paidArrows = raid.NeedGoldenArrow;
        After(SearchSeconds, () =>
        {
            (bought, paidArrows) = ([], 0);
            Lobby.Notices<BattleBossRaidNotiRPC.Client>(BattleBossRaidNotiRPC.Service).BattleBossRaidMatchComplete(
                party, Connection, 1, EngineRandom.Range(0, l_Map.Find(raid.RaidMapId)?.StartPointCount ?? 1));
        });
    }

    public bool BattleBossRaidMatchRequestCancel() => PvPMatchRequestCancel();

    /// <summary>The party has met, but there was no fight, and it costs nothing.</summary>
    public void CallRaidOff()
    {
        if (Room is { ModeId: var raidId } && l_Raid.Find(raidId) is { } raid) Pay(ItemSubCategory.GoldenArrow, raid.NeedGoldenArrow);
        Room = null;
    }

    public List<vNewPrivateRaidRoom> GetRaidRoomListRequest(int roomType) => [];
    public vNewPrivateRaidRoom GetMyTeamInfoRequest() => new() { Users = [], ApplyUsers = [] };
    public long GetPlayerTeamId() => 0;
    public bool PlayerLeaveRaidRoom() => true;

    /// <summary>A raid's spoils always fit into the bag.</summary>
    /// <param name="raid">None for a party's fight against the monster of a stage, which pays nothing.</param>
    public PvEBattleResult FinishHunt(l_Raid? raid, BattleOutcome outcome, int winnerTeamId, RoomCache battle) => Lobby.Change(() =>
    {
        Room = null;
        Rider.UseUp(outcome.UsedItems);
        var result = new PvEBattleResult
        {
            WinnerTeamId = winnerTeamId, Elapsed = outcome.Seconds, SkillInstanceId = outcome.SkillInstanceId, Account = Me.Account,
            Player = Rider.Player, BattlePlayers = battle.BattlePlayerList, RewardItemList = [], EarnedMoney = [], Buffs = [],
            BrokenPartsCount = battle.BattleBreakablePartsList?.Count(part => part.curPartsStatus == BreakablePartsStatus.Broken) ?? 0,
        };
        if (outcome.IsWin && raid is not null) PayRaid(raid, result);
        return result;
    });

    private bool IsOpen(l_Raid raid) => raid.IsOpenTo(Rider.LastStage.StageId);

    /// <summary>From the third chapter's giant on, whoever rides along has worked on his gear, as the player has.</summary>
    private static void Strengthen(OfflineCharacter companion, int chapter)
    {
        var level = Math.Min(2 * (chapter - 2), l_Enchant.List.Max(row => row.Enchant));
        if (level > 1) companion.Items.FindAll(item => item.IsEquipment && item.Elv < level).ForEach(item => Gear.SetLevel(item, level));
    }

    private void PayRaid(l_Raid raid, PvEBattleResult result)
    {
        var level = Rider.Player.Level;
        Rider.Learn(result.EarnedCharacterExp = raid.Exp);
        result.IsCharacterLevelUp = Rider.Player.Level > level;
        Pay(ItemSubCategory.Gold, raid.Gold);
        result.EarnedMoney.Add(new() { MoneyCategory = ItemSubCategory.Gold, MoneyAmount = raid.Gold });
        result.EarnedClearRank = raid.TimeRanks.Count(seconds => result.Elapsed <= seconds);
        if (Rewards.DrawOfGroup(raid.RewardRank[0], Rider.Arena, Rider.Player.BodyType) is { } prize)
            (result.RewardItemList, result.RewardBoxItemId) = (Receive(prize.ItemID, prize.Count), GameConst.SpoilsBox);
    }
}
