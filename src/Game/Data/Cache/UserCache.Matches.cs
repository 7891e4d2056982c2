namespace Game.Data;

public sealed partial class UserCache
{
    public vArenaInfo? ArenaInfo;
    public vArenaRankingInfo? ArenaRankingInfo;
    public vGuildRankingInfo? GuildRankingInfo;
    public List<vArenaRanking>? ArenaRankingList;
    public List<vGuildRanking>? GuildRankingList;
    public vRivalRankingStateInfo? CachedRivalRankingInfo;
    public List<vRivalRanking> CachedRivalRankings = [];
    public int BeforeRivalRank;

    /// <summary>The player was told of the pre-season that runs.</summary>
    public bool IsShowPreseasonPopup;

    /// <summary>Titles as an athlete of the nation, a bit for each; see <see cref="vt_Player.checkNationalAthlete(int)"/>.</summary>
    public int NationalAthlete;

    /// <summary>The coins of the opponent in the matching room.</summary>
    public long EnemyGuildCoin;

    /// <summary>The opponent's script that a match asks for.</summary>
    public string AI_TYPE = "0";

    /// <summary>Whose invitation to a friendly match waits for an answer.</summary>
    public MatchUserInfo? friendlyMatchRequester;

    public EMatchingStyle MatchingStyle { get; set; }

    /// <summary>From the request for a practice match to its end, invitations are refused.</summary>
    public bool LockMatchInvite { get; set; }

    /// <summary>Nobody leaves a survival for a friend's match.</summary>
    public bool MustRejectMatchInvite => LockMatchInvite || SurvivalUtil.bMatchStart;

    /// <summary>The opponent is known beforehand. Setting it keeps the exact style when it is one of those already.</summary>
    public bool alreadyFixedMatching
    {
        get => MatchingStyle >= EMatchingStyle.Fixed;
        set
        {
            if (!value) MatchingStyle = EMatchingStyle.Arena;
            else if (!alreadyFixedMatching) MatchingStyle = EMatchingStyle.Fixed;
        }
    }
}
