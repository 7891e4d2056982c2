namespace Rules;

public sealed partial class l_MapEnvironment
{
    private const int Moonlight = 75;

    /// <summary>Lamps and fires are seen to shine.</summary>
    public bool IsNight => IsDirectionalLight == 1 && DirectionalLightBright <= Moonlight;
}
