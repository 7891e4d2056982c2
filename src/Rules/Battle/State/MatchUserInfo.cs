/*
 * Writes one player id into several records, and builds a survival start result empty or with its
 * data.
 */
namespace Rules;

public sealed partial class MatchUserInfo
{
    /// <summary>Makes all four records speak of the same character.</summary>
    public void BindId(long playerId)
    {
        playerLook.PlayerIdx = playerId;
        profile.PlayerId = playerId;
        costume.PlayerId = playerId;
        player.PlayerId = playerId;
    }
}

public sealed partial class SurvivalBattleStartRequestResult
{
    /// <summary>
    /// Must be declared, since the constructor with parameters takes away the implicit empty one.
    /// </summary>
    public SurvivalBattleStartRequestResult()
    {
    }

    public SurvivalBattleStartRequestResult(SurvivalUserData userData, DateTime startDate)
    {
        mUserData = userData;
        survivalStartDate = startDate;
    }
}
