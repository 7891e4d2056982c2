namespace Game.Core;

/// <summary>The same program with its keys and panels for developers, started by <c>./play developer</c>.</summary>
public static class DeveloperBuild
{
    public const string Argument = "developer";

    public static bool IsOn { get; set; }
}
