namespace Game.Support;

/// <summary>Sets one number of a surface whenever its object is shown.</summary>
public sealed class ShaderParamChanger : Component
{
    public Renderer? r;
    public string property = "";
    public float value;

    protected override void OnEnabled() => r.OrNull()?.Material.OrNull()?.Set(Names.Hash(property), value);
}
