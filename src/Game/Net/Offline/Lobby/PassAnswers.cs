namespace Game.Net;

/// <summary>The free track of the pass, in one season that never ends, but begins anew when it is full. Its points come from the missions, or for gold bars.</summary>
public sealed class PassAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), PassBattleRpc.Iface
{
    private static int Season => l_BattlePass.List.FirstOrDefault()?.Period ?? 0;
    internal static List<l_BattlePass> Levels => l_BattlePass.List.FindAll(row => row.Period == Season);

    public bool IsRewardWaiting => Rider.PassLevelsTaken < Level;

    private int Level => Math.Min(Rider.PassPoints / PassLevel.Points, Levels.Count);

    public BattlePassInfo GetBattlePassInfo() => new()
    {
        BattlePassPeriod = Season, BattlePassLevel = Level, BattlePassGetLevel = Rider.PassLevelsTaken,
        BattlePassExp = Level < Levels.Count ? Rider.PassPoints % PassLevel.Points : 0,
    };

    /// <param name="BPId">How many levels.</param>
    public bool BuyBattlePassLevel(int BPId)
    {
        Require(BPId > 0 && BPId <= Levels.Count - Level);
        Spend(ItemSubCategory.Goldbar, (long)Levels[0].Buycnt * BPId);
        Pay(ItemSubCategory.PassExp, BPId * PassLevel.Points);
        return true;
    }

    /// <summary>Every reward that waits, up to this level.</summary>
    public bool GetBattlePassBonus(int BPLevel)
    {
        Require(BPLevel <= Level, ContentsErrorCode.NotEnoughLevel);
        Require(BPLevel > Rider.PassLevelsTaken);
        foreach (var level in Levels[Rider.PassLevelsTaken..BPLevel])
            Post(level.ItemId1, level.Count1, UI_MESSAGE.GiftOfThePass, level.Level);
        Rider.PassLevelsTaken = BPLevel;
        return true;
    }
}
