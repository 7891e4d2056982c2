namespace Game.Net;

/// <summary>Matches with the opponents that the content has prepared, told of in notices some seconds apart.</summary>
public sealed partial class LobbyOfflineProxy
{
    private const string ThisComputer = "localhost";
    private const int BattlePort = 20100, PlayerTeam = 1, OpponentTeam = 2;

    /// <summary>The next notice of a match that is being found.</summary>
    private TimeScheduleData? timerData;

    /// <summary>Whom the player meets, or met last.</summary>
    public OfflineCharacter? Opponent { get; private set; }

    public void PvPMatchRequest(List<int> consumableItems, string controlId)
    {
        PrepareDuel(consumableItems ?? []);
        After(3, () =>
        {
            matches.PvPMatchCompleteNoti([Me.Selected.MatchInfo, Opponent!.MatchInfo], 1, 1, 1, [], BRRandom.Random.Next());
            After(3, () =>
            {
                if (OfflineProxyConfig.I.MatchShouldBeCanceled) matches.PvPMatchCancelNoti(Opponent.Player.AccountId);
                else matches.PvPMatchStartNoti(Room());
            });
        });
    }

    public bool PvPMatchRequestCancel()
    {
        if (timerData is not null) TimeScheduler.I.RemoveSchedule(timerData);
        return true;
    }

    private static GameRoomConnectionInfo Room() => new() { Ip = ThisComputer, Port = BattlePort };

    private void After(float seconds, Action notice) => timerData = TimeScheduler.I.AddSchedule(seconds, notice);

    private OfflineContent.Opponent Prepared =>
        content.Opponents.LastOrDefault(opponent => opponent.Arena <= ArenaShowUtil.GetArenaId(Me.Selected.Player.ArenaRank)) ?? content.Opponents[0];

    /// <summary>Makes the opponent of the player's arena.</summary>
    private OfflineCharacter Meet()
    {
        var prepared = Prepared;
        // Players of the program have ids below zero.
        long id = -1 - prepared.Arena;
        var lastItem = 0L;
        var opponent = OfflineOutfitter.Make(id, id, prepared.Name, prepared.Body, prepared, () => ++lastItem);
        (opponent.Player.Level, opponent.Player.ArenaRank, opponent.ArenaPoint) = (prepared.Level, Me.Selected.Player.ArenaRank, Me.Selected.ArenaPoint);
        return Opponent = opponent;
    }

    private void PrepareDuel(List<int> consumableItems)
    {
        var prepared = Prepared;
        var room = new BattleSetup();
        room.Add(Me.Selected, PlayerTeam, consumableItems, true);
        room.Add(Meet(), OpponentTeam, [], true);
        // How well the opponent shoots stands with the player whom he shoots at; the script that plays him adds 100 to it.
        room.AddAccuracy(new()
        {
            PlayerId = Me.Selected.Player.PlayerId, TotalPer = prepared.Accuracy - 100, HeadShotPer = prepared.Hits[0], BodyShotPer = prepared.Hits[1],
            HorseHeadShotPer = prepared.Hits[2], HorseBodyShotPer = prepared.Hits[3], WeakPointShotPer = prepared.Hits[4],
        });
        OfflineProxyConfig.I.Room = room;
    }

    /// <summary>Ends a match: its stars, experience and gold by the columns of the player's arena.</summary>
    public BattleArenaResult FinishMatch(bool isWin, bool isTimeOut, long seconds, long skillInstanceId)
    {
        var (me, before) = (Me.Selected, Me.Selected.ArenaPoint);
        var reward = l_ArenaPvpReward.List.Find(row => row.ArenaRank == ArenaShowUtil.GetArenaId(me.Player.ArenaRank)) ?? new();
        var (experience, gold) = isWin ? (reward.ExpGrade1, reward.GoldCountGrade1) : (reward.ExpGrade3, reward.GoldCountGrade3);
        me.WinningStreak = isWin ? me.WinningStreak + 1 : 0;
        if (isWin) me.ArenaWins++;
        me.MoveInArena(isWin);
        me.Pay(ItemSubCategory.Gold, gold, Me);
        var levels = me.Learn(experience);
        Me.Save();
        return new()
        {
            Me = me.Player, IsWin = isWin, IsTimeOut = isTimeOut, Elapsed = seconds, SkillInstanceId = skillInstanceId, AccrueWinCount = me.ArenaWins,
            BeforeArenaPoint = before, CurrentArenaPoint = me.ArenaPoint, IsLevelUp = levels > 0, EarnedExperience = experience,
            EarnedMoney = [new() { MoneyCategory = ItemSubCategory.Gold, MoneyAmount = gold }], WinningStreakCount = me.WinningStreak,
            Enemy = Opponent!.Profile, Bot = true, EnemyArenaPoint = Opponent.ArenaPoint,
            EnemyWeaponType = Opponent.Item(Opponent.Costume.Weapon).Item.SubCategory,
            Rewards = [], SeasonRewardIds = [], Buffs = [], Extras = [], BuffedMoney = [], NewRankrewards = [],
            RewardBox = GetTimeBoxes(), RivalRankingStateInfo = new(),
        };
    }
}
