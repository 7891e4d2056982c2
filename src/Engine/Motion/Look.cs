/*
 * Reads and writes alpha and colour through the first fitting component of an object, and leaves
 * the others alone. Alpha tries widget, panel, then renderer; colour tries widget, light, then
 * renderer.
 */
namespace Engine;

/// <summary>Colour and alpha of whatever shows an object: its widget or panel, its light, or the renderer's own material.</summary>
internal static class Look
{
    /// <summary>
    /// An object with none of these, or a renderer without a shared material, counts as 1.
    /// </summary>
    public static float AlphaOf(SceneObject o) =>
        o.Get<Widget>() is { } w ? w.Alpha
            : o.Get<Panel>() is { } p ? p.Alpha
            : o.Get<Renderer>() is { } r && r.SharedMaterial ? r.SharedMaterial.Number(MaterialProperty.GlobalAlpha)
            : 1;

    /// <summary>
    /// Writing goes through Material, while reading uses SharedMaterial. Without a fitting
    /// component nothing happens.
    /// </summary>
    public static void SetAlpha(SceneObject o, float alpha)
    {
        if (o.Get<Widget>() is { } w) w.Alpha = alpha;
        else if (o.Get<Panel>() is { } p) p.Alpha = alpha;
        else if (o.Get<Renderer>() is { } r) r.Material?.Set(MaterialProperty.GlobalAlpha, alpha);
    }

    public static Colour ColourOf(SceneObject o) =>
        o.Get<Widget>() is { } w ? w.Colour
            : o.Get<Light>() is { } l ? l.Colour
            : o.Get<Renderer>() is { } r && r.SharedMaterial ? r.SharedMaterial.Colour(MaterialProperty.TintColour)
            : Colour.White;

    public static void SetColour(SceneObject o, Colour colour)
    {
        if (o.Get<Widget>() is { } w) w.Colour = colour;
        else if (o.Get<Light>() is { } l) l.Colour = colour;
        else if (o.Get<Renderer>() is { } r) r.Material?.Set(MaterialProperty.TintColour, colour);
    }
}
