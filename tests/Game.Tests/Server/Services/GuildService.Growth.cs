/*
 * Pays out the daily attendance reward, takes money into the guild's fund, and spends fund and
 * points on buffs and levels. A purchase first looks up its table row and, for a level, checks
 * that it is the very next one. It then calls Buy, which checks rank and means, deducts the price,
 * tells the board and hands back the guild's record. Only then does the caller write what was
 * bought into that record, so a refusal on the way leaves it unchanged.
 */
namespace Game.Tests.Server;

/// <summary>Attendance, gifts to the fund, and what the guild buys with fund and points.</summary>
public sealed partial class GuildService
{
    /// <summary>
    /// Stays at the default date until the first reward is taken, so that a new member is not held
    /// to have collected today.
    /// </summary>
    private DateTime rewardedOn;

    private l_GuildDailyReward DailyReward => l_GuildDailyReward.List.Find(row => row.Level == Own.Record.AttendanceLevel)!;

    private GuildAttendanceRewardState Attendance =>
        Caller.Guild is not { AttendedYesterday: > 0 } ? GuildAttendanceRewardState.NotExist
        : rewardedOn == Clock.Local.Date ? GuildAttendanceRewardState.Done : GuildAttendanceRewardState.Ready;

    public GuildAttendanceReward GetAttendanceRewardInfo() => new()
    {
        State = Attendance, AttendanceLevel = Own.Record.AttendanceLevel, AttendanceCount = Own.Record.AttendanceCount,
        YesterdayAttendanceLevel = Own.Record.AttendanceLevel, YesterdayAttendanceCount = Own.AttendedYesterday,
    };

    public GuildAttendanceRewardState GetAttedanceReward()
    {
        if (Attendance != GuildAttendanceRewardState.Ready) return Attendance;
        var row = DailyReward;
        (int Needs, int Item, int Count)[] steps =
        [
            (row.Condition1, row.RewardItem1, row.RewardItemCount1), (row.Condition2, row.RewardItem2, row.RewardItemCount2),
            (row.Condition3, row.RewardItem3, row.RewardItemCount3),
        ];
        // The steps add up: with needs of 5, 10 and 15 and 12 members present yesterday, the first
        // two are both posted.
        foreach (var step in steps.Where(step => step.Needs <= Own.AttendedYesterday)) Post(step.Item, step.Count, UI_MESSAGE.GiftOfTheDay);
        // Must be set before the return, which reads Attendance again and thereby answers Done.
        rewardedOn = Clock.Local.Date;
        return Attendance;
    }

    public int GuildContribution(int gold) => Contribute(ItemSubCategory.Gold, gold);

    /// <summary>
    /// Coins go into the same fund as gold, one for one, but only coins are told on the board.
    /// </summary>
    public void GuildContributionCoin(int gold)
    {
        Contribute(ItemSubCategory.GuildCoin, gold);
        Own.Tell(Guild.News.CoinsGiven, Caller, gold);
    }

    public vt_GuildMember SelectGuildBuff(int buffType, int buffLevel)
    {
        Require(buffLevel <= LevelOf(buffType), ContentsErrorCode.GuildRequestInvalid);
        (Seat.BuffType, Seat.BuffLevel) = (buffType, buffLevel);
        return Own.Show(Caller);
    }

    public vt_Guild EnableGuildBuff(int buffType, int buffNextLevel)
    {
        Require(buffNextLevel == LevelOf(buffType) + 1, ContentsErrorCode.GuildRequestInvalid);
        // Buff runs before Buy is entered, so a level without a table row is refused before points
        // are taken.
        var record = Buy(Guild.News.BuffLearned, buffType, points: Buff(buffType, buffNextLevel).NeedGuildPoint);
        if (buffType == 1) record.Buff1Level++;
        else if (buffType == 2) record.Buff2Level++;
        else record.Buff3Level++;
        return record;
    }

    public vt_Guild EnchantGuildBuff(int buffType, int buffLevel)
    {
        var buff = Buff(buffType, buffLevel);
        // The keep time is in hours, and the board gets it times 60: a buff of 2 hours is told as
        // 120.
        var record = Buy(Guild.News.BuffEnchanted, buff.GuildBuffKeepTime * 60, fund: buff.NeedGuildGold);
        (record.EnchantBuffType, record.EnchantBuffLevel) = (buffType, buffLevel);
        // Counts from now and overwrites the old time, so what was left of an earlier enchantment
        // is not added.
        record.EnchantBuffExpirationTime = Clock.Local.AddHours(buff.GuildBuffKeepTime);
        return record;
    }

    public vt_Guild LevelUpGuildAttendance(int nextLevel)
    {
        var row = l_GuildDailyReward.List.Find(row => row.Level == nextLevel);
        Require(row is not null && nextLevel == Own.Record.AttendanceLevel + 1, ContentsErrorCode.GuildRequestInvalid);
        var record = Buy(Guild.News.AttendanceLevel, nextLevel, points: row.NeedGuildPoint);
        record.AttendanceLevel = nextLevel;
        return record;
    }

    public vt_Guild LevelUpGuild(int nextLevel)
    {
        var row = l_Guild.List.Find(row => row.Level == nextLevel);
        // The master's rank has to be asked for here, because Buy is content with a deputy.
        Require(row is not null && nextLevel == Led(Guild.Master).Record.Level + 1, ContentsErrorCode.GuildRequestInvalid);
        // Experience is only a threshold; unlike the fund, it is not reduced.
        Require(Own.Record.Exp >= row.NeedExp, ContentsErrorCode.GuildExpShort);
        var record = Buy(Guild.News.Level, nextLevel, fund: row.NeedGuildGold);
        (record.Level, record.GuildPoint) = (nextLevel, record.GuildPoint + row.GetGuildPoint);
        return Own.Record;
    }

    private static l_GuildBuff Buff(int type, int level) =>
        l_GuildBuff.List.Find(row => (row.GuildBuffType, row.GuildBuffLevel) == (type, level))
        ?? throw Refuse(ContentsErrorCode.GuildRequestInvalid);

    private int LevelOf(int buffType) =>
        buffType switch { 1 => Own.Record.Buff1Level, 2 => Own.Record.Buff2Level, _ => Own.Record.Buff3Level };

    private int Contribute(ItemSubCategory money, int amount)
    {
        Spend(money, amount);
        Seat.Fund += amount;
        // Answers with the new total of the whole guild, not with the giver's own share.
        return (int)(Own.Record.Fund += amount);
    }

    /// <summary>Pays from the guild's means, and tells the board.</summary>
    private vt_Guild Buy(Guild.News news, int number, int points = 0, long fund = 0)
    {
        var record = Led().Record;
        // Both means are checked before either is reduced, so a purchase never takes half its
        // price.
        Require(record.GuildPoint >= points, ContentsErrorCode.GuildPointInsufficient);
        Require(record.Fund >= fund, ContentsErrorCode.GuildFundInsufficient);
        (record.GuildPoint, record.Fund) = (record.GuildPoint - points, record.Fund - fund);
        Own.Tell(news, Caller, number);
        return record;
    }
}
