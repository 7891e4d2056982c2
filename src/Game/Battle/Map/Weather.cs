namespace Game.Battle;

/// <summary>Rain, snow and the like fall only around whoever looks: a map is too large to fill.</summary>
public sealed class Weather : Component
{
    protected override void OnLateFrame()
    {
        if (Camera.Main is var eyes && eyes) Transform.Position = eyes.Transform.Position + eyes.Transform.Forward * 9;
    }
}
