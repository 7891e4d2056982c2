namespace Game.Developer;

/// <summary>Marks of size and colour for the labels of the memory display.</summary>
public static class RichTextUtils
{
    public static string ApplyFontSize(int fontsize, string text) => $"<size={fontsize}>{text}</size>";
    public static string ApplyFontColor(string colortext, string text) => $"<color={colortext}>{text}</color>";

    public static string MakeRichFormat(string typeString, string valueString, int fontSize, string typeColor, string valueColor) =>
        ApplyFontSize(fontSize, ApplyFontColor(typeColor, typeString) + " = " + ApplyFontColor(valueColor, valueString));
}
