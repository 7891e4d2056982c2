namespace Game.Ui;

/// <summary>
/// The colours that code gives to things. Their values, and more names for <see cref="StyleSheet.ColourOf"/>, stand in Styles.xml.
/// </summary>
public static class Palette
{
    public static Colour Text => StyleSheet.ColourOf("text");
    public static Colour Quiet => StyleSheet.ColourOf("quiet");
    public static Colour Gold => StyleSheet.ColourOf("gold");
    public static Colour Green => StyleSheet.ColourOf("green");
    public static Colour Red => StyleSheet.ColourOf("red");
    public static Colour Violet => StyleSheet.ColourOf("violet");

    /// <param name="rank">1 is common, 6 the best.</param>
    public static Colour Rank(int rank) => StyleSheet.ColourOf($"rank{Math.Clamp(rank, 1, 6)}");
}
