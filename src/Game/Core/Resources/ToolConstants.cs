namespace Game.Core;

/// <summary>Parts of names that "_" joins. A name without one has neither.</summary>
public static class ToolConstants
{
    public static string GetPrefix(string name) => name[..Math.Max(0, name.IndexOf('_'))];
    public static string GetSuffix(string name) => name.Contains('_') ? name[(name.LastIndexOf('_') + 1)..] : "";
}
