namespace Game.Support;

/// <summary>Lets the picture on a surface run upwards, in step with all others of its speed.</summary>
public sealed class UV_ani : Component
{
    /// <summary>Heights of the picture in a second.</summary>
    public float scrollSpeed = 2;

    protected override void OnFrame() =>
        this.Require<Renderer>().Material.OrNull()?.SetOffset(ShaderPropertyIDs._MainTex, new(0, Maths.Repeat(Clock.Now * scrollSpeed, 1)));
}
