using System.Runtime.InteropServices;

namespace Journeys;

/// <summary>How much of one kind lives on the graphics card, by the word of its driver.</summary>
/// <param name="kind">As OpenGL calls it.</param>
internal sealed class CardCount(string kind)
{
    /// <summary>Names are given in turn, and no frame needs so many new ones.</summary>
    private const int News = 500;

    private readonly IsLiving isLiving =
        Marshal.GetDelegateForFunctionPointer<IsLiving>(((SdlWindow)World.Current.Window).Function("glIs" + kind));

    private uint last;

    private delegate byte IsLiving(uint name);

    public string Kind => kind;
    /// <summary>Of all looks since it was set to 0.</summary>
    public int Most { get; set; }

    public void Look()
    {
        var living = 0;
        for (uint name = 1; name < last + News; name++)
            if (isLiving(name) != 0) (living, last) = (living + 1, Math.Max(last, name));
        Most = Math.Max(Most, living);
    }
}
