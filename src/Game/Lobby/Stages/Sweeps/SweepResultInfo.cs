namespace Game.Lobby;

/// <summary>What one run of a sweep has brought.</summary>
/// <param name="Count">Its number, from 1.</param>
public sealed record SweepResultInfo(int Count, BattlePVESingleImmediateEachResult Result, List<int> BuffList);
