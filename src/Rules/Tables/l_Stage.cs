namespace Rules;

/// <summary>What one star of a stage asks for, and the boxes that it brings.</summary>
public readonly record struct StarGoal(ClearRankCode Code, int Data, int RewardItemId, int RewardCount)
{
    public static int TextId(ClearRankCode code) => 3100 + (int)code;
}

public sealed partial class l_Stage
{
    public StarGoal[] Goals() =>
    [
        new(ClearCode1, Data1, RewardRank1, Count1),
        new(ClearCode2, Data2, RewardRank2, Count2),
        new(ClearCode3, Data3, RewardRank3, Count3),
    ];
}
