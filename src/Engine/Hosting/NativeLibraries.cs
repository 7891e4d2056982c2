using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What the system must bring is asked for at the start, so that a player reads one sentence and not a failure in some frame.
/// </summary>
internal static partial class NativeLibraries
{
    /// <exception cref="EngineException">Says what to install.</exception>
    public static void Check()
    {
        try
        {
            _ = SkiaSharpVersion.Native;
        }
        catch (Exception e) when (e.GetBaseException() is DllNotFoundException missing)
        {
            throw new EngineException(SystemLibrary().Match(missing.Message) is { Success: true, Value: var library }
                ? $"The library {library} is missing: please install it (on Debian and Ubuntu the package {library.Replace(".so.", "")})"
                : "A library that comes with the game is missing: please install the game anew");
        }
    }

    [GeneratedRegex(@"lib[\w+-]+\.so\.\d+")]
    private static partial Regex SystemLibrary();
}
