namespace Rules;

/// <summary>What is said to an invitation into a team, or to a request to join one.</summary>
public static class TeamReply
{
    public const int Agreed = 0, Declined = 1, TurnedAway = 2;
}
