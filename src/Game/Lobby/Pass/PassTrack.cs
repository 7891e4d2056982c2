using System.Globalization;

namespace Game.Lobby;

/// <summary>
/// The levels of the running season and how far the player is. A level is told by its position in <see cref="Levels"/>, whatever number
/// its row shows. Each has a free slot and two premium ones.
/// </summary>
public sealed class PassTrack(BattlePassInfo counters)
{
    public const int FreeSlot = 0, Slots = 3;
    public const int NoPass = 0, FirstPass = 1, FullPass = 2;

    /// <summary>A season that ends in this year or later has no end to tell of.</summary>
    private const int EndlessYear = 2099;

    public List<l_BattlePass> Levels { get; } = l_BattlePass.List.FindAll(row => row.Period == counters.BattlePassPeriod);

    /// <summary>The first row holds what is true of the whole season.</summary>
    public l_BattlePass? Season => Levels.FirstOrDefault();

    public int Level => counters.BattlePassLevel;
    public int Exp => counters.BattlePassExp;
    public int FreeClaimed => counters.BattlePassGetLevel;
    public int Bought => counters.BattlePassHaveBuy;
    public bool IsPremium => Bought != NoPass;
    public int LevelsLeft => Math.Max(0, Levels.Count - Level);
    public bool CanClaim => Level > (IsPremium ? counters.BattlePassExGetLevel : FreeClaimed);

    /// <summary>An endless season begins anew with the next mark, once its last reward was taken.</summary>
    public bool IsRoundComplete => Levels.Count > 0 && LevelsLeft == 0 && LastDay is null;

    /// <summary>None for an endless season, and for a date that cannot be read.</summary>
    public DateTime? LastDay =>
        DateTime.TryParse(string.Join('-', EndParts.Take(3)), CultureInfo.InvariantCulture, out var day) && day.Year < EndlessYear
            ? day : null;

    /// <summary>The time of day at which seasons and weeks end, as the table writes it.</summary>
    public string EndHour => EndParts.ElementAtOrDefault(3) ?? "";

    private string[] EndParts => Season?.TimeEnd.Split('/') ?? [];

    /// <summary>None for an empty slot.</summary>
    public PassBuyLevelItem? Reward(int position, int slot)
    {
        var row = Levels[position];
        var (item, count) = slot switch
        {
            FreeSlot => (row.ItemId1, row.Count1),
            1 => (row.ItemId2, row.Count2),
            _ => (row.ItemId3, row.Count3),
        };
        return l_Item.Find(item) is { } known ? PassBuyLevelItem.CreateItem(known, count) : null;
    }

    public bool IsLocked(int slot) => slot != FreeSlot && !IsPremium;
    public bool IsClaimed(int position, int slot) => !IsLocked(slot) && position < ClaimedOf(slot);

    /// <summary>Also behind a lock.</summary>
    public bool IsWaiting(int position, int slot) => ClaimedOf(slot) <= position && position < Level;

    /// <summary>What a claim brings. After a late purchase the premium rewards begin further back than the free ones.</summary>
    public List<PassBuyLevelItem> Waiting() => Rewards(IsWaiting);

    /// <summary>What so many more levels bring.</summary>
    public List<PassBuyLevelItem> Ahead(int levels) => Rewards((position, _) => Level <= position && position < Level + levels);

    private int ClaimedOf(int slot) => slot == FreeSlot ? FreeClaimed : counters.BattlePassExGetLevel;

    private List<PassBuyLevelItem> Rewards(Func<int, int, bool> isWanted) =>
    [
        .. from position in Enumerable.Range(0, Levels.Count)
           from slot in Enumerable.Range(0, Slots)
           where !IsLocked(slot) && isWanted(position, slot)
           let reward = Reward(position, slot)
           where reward is not null
           select reward,
    ];
}
