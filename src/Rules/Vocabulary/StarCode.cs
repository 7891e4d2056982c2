namespace Rules;

/// <summary>The stars of a stage as a number with a digit for each: 101 is the first and the third.</summary>
public static class StarCode
{
    public const int All = 111;

    /// <summary>How many of a chapter's stars each of its chests needs.</summary>
    public static readonly int[] ChestSteps = [9, 15, 30];

    /// <summary>The three stars, from the first.</summary>
    public static readonly int[] Stars = [100, 10, 1];

    public static bool Has(int code, int star) => code / star % 10 == 1;

    public static int Count(int code) => Stars.Count(star => Has(code, star));

    public static int Join(int one, int other) => Stars.Where(star => Has(one, star) || Has(other, star)).Sum();

    public static bool IsValid(int code) => Join(code, 0) == code;
}
