namespace Rules;

/// <summary>The season pass.</summary>
public static class PassLevel
{
    /// <summary>From one level to the next.</summary>
    public const int Points = 100;
}
