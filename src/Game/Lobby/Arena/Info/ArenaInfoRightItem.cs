namespace Game.Lobby;

/// <summary>What the item of a row of <see cref="l_RewardUI"/> names.</summary>
public enum RewardUIType { Gear = 4, Stat = 5, SpecialOption = 6 }

/// <summary>What is worth having in an arena, a section for each kind.</summary>
public sealed class ArenaInfoRightItem : Component
{
    private static readonly RewardUIType[] Order = [RewardUIType.Stat, RewardUIType.SpecialOption, RewardUIType.Gear];

    public ArenaInfoListItem[] ArenaInfoListItems = [];

    public void SetData(List<l_RewardUI> rows)
    {
        foreach (var (section, type) in ArenaInfoListItems.Zip(Order)) section.SetData(rows.FindAll(row => row.Type == (int)type), type);
    }
}
