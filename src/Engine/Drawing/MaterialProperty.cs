/*
 * Gives each shader property an id, hashed from its name, and a default value. Known does both
 * while the static fields are initialised; after that the table is only read. Material turns to it
 * for values that it does not hold itself.
 */
namespace Engine;

/// <summary>The properties that the shaders read, with what they are when a material does not say.</summary>
internal static class MaterialProperty
{
    /// <summary>
    /// Must stay above the ids: static fields are initialised from top to bottom, and Known already
    /// writes into this table. Placed below, it would still be null then.
    /// </summary>
    private static readonly Dictionary<int, Vec4> defaults = [];

    /// <summary>
    /// Parts left out are zero: _SunSize becomes (0.08, 0, 0, 0), of which Material.Number reads
    /// the first. Textures are entered too, so that IsKnown finds them.
    /// </summary>
    public static readonly int
        MainTex = Known("_MainTex"), AlphaMap = Known("_AlphaMap"), SpecMap = Known("_SpecMap"),
        Colour = Known("_Color", 1, 1, 1, 1), TintColour = Known("_TintColor", 1, 1, 1, 1), AddTint = Known("_AddTint"),
        GlobalAlpha = Known("_GlobalAlpha", 1), LineColour = Known("_linecolor", 0.07f, 0.08f, 0.13f, 1), Outline = Known("_outline"),
        RimColour = Known("_RimColor"), RimPower = Known("_RimPower"), PhaseColour = Known("_Glowcolor"), TimeRate = Known("_TimeRate"),
        GlowColour = Known("_GlowColor"), BaseLight = Known("_BaseLight"), SliceAmount = Known("_SliceAmount"),
        Shininess = Known("_ShininessVal"), SpecPower = Known("_SpecPowerVal"),
        ShakePivot = Known("_shakePivotPos"), ForceDirection = Known("_forceDir"), ShakeOffset = Known("_shakeOffsetDir"),
        ShakeScale = Known("_shakeScaleFactor"),
        Haze = Known("_Haze"), Mist = Known("_Mist"), ClipRange = Known("_ClipRange"), ClipArgs = Known("_ClipArgs", 1, 1),
        SkyTint = Known("_Tint", 1, 1, 1, 1), SkyTop = Known("_Top", 0.15f, 0.2f, 0.36f, 1),
        SkyMiddle = Known("_Middle", 0.42f, 0.34f, 0.5f, 1), SkyHorizon = Known("_Horizon", 0.8f, 0.55f, 0.5f, 1),
        SunColour = Known("_SunColour"), SunPlace = Known("_SunPlace", 0, 0.2f, 1), SunSize = Known("_SunSize", 0.08f),
        SunGlow = Known("_SunGlow");

    public static bool IsKnown(int id) => defaults.ContainsKey(id);
    /// <summary>
    /// An unknown id gives a zero vector and no exception.
    /// </summary>
    public static Vec4 DefaultOf(int id) => defaults.GetValueOrDefault(id);

    private static int Known(string name, float x = 0, float y = 0, float z = 0, float w = 0)
    {
        int id = Names.Hash(name);
        // Two names with the same hash would share one entry, and the later default would replace
        // the earlier.
        defaults[id] = new Vec4(x, y, z, w);
        return id;
    }
}
