namespace Engine;

/// <summary>
/// What particles, lines and trails ask of the picture: shaders that give texture (white when none) × vertex colour × <c>_TintColor</c>,
/// without light, seen from both sides, tested against depth but not written to it. "Glow" adds alpha × colour to what is there, "Haze"
/// lays it over by its alpha. Each exists again with "_NoZTest" behind its name, untested. Their materials begin at queue 3000.
/// </summary>
internal static class EffectShader
{
    public const string Glow = "Effect/Glow", Haze = "Effect/Haze";
}
