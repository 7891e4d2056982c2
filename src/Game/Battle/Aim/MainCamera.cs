/// <summary>The player's eyes.</summary>
public sealed class MainCamera : ComponentSingleton<MainCamera>
{
    public Camera camera { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) camera = this.Require<Camera>();
    }
}
