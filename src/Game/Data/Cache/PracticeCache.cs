namespace Game.Data;

/// <summary>The kept battle that is fought again or watched.</summary>
public sealed class PracticeCache
{
    public BattleRecord? Record;
    public MatchUserInfo? MeMatch;
    public MatchUserInfo? EnemyMatch;

    /// <summary>How the character looked in the lobby, to dress it again afterwards.</summary>
    public PlayerLook? SavedLook;

    public void ClearMatchInfo()
    {
        MeMatch = EnemyMatch = null;
        Record = null;
    }
}
