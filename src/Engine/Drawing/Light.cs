/*
 * Holds a light's settings and lists it in the current world's drawing from Register until
 * Unregister.
 */
namespace Engine;

public enum ShadowKind { None, Soft }

public class Light : Component
{
    public Colour Colour = Colour.White;
    public float Strength = 1;
    public ShadowKind Shadows;

    internal override void Register() => World.Current.Drawing.Lights.Add(this);
    internal override void Unregister() => World.Current.Drawing.Lights.Remove(this);
}
