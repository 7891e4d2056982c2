namespace Game.Developer;

/// <summary>For trials: where each player stands in a battle's list, as it was when it was noted.</summary>
public sealed class TestBackup
{
    private readonly Dictionary<long, (int Index, c_BattlePlayer Player)> noted = [];

    public static TestBackup Instance { get; } = new();

    /// <summary>In place of the list before.</summary>
    public void InitList(List<c_BattlePlayer> players)
    {
        noted.Clear();
        foreach (var (i, player) in players.Index()) noted.Add(player.playerId, (i, player));
    }

    /// <summary>-1 for a stranger.</summary>
    public int GetIndex(long playerId) => noted.TryGetValue(playerId, out var known) ? known.Index : -1;

    public c_BattlePlayer? GetBattlePlayer(long playerId) => noted.GetValueOrDefault(playerId).Player;
}
