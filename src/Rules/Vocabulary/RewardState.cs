namespace Rules;

/// <summary>How far a player is with a task's reward or a chapter's chest.</summary>
public static class RewardState
{
    public const int NotEarned = 0, Received = 1, Ready = 2;
}
