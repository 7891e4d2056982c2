namespace Game.Developer;

/// <summary>The frames' panel for players, who have no <see cref="DeveloperRoom"/>. It is there as long as it is shown.</summary>
public sealed class FrameDisplay : PersistentComponentSingleton<FrameDisplay>
{
    private readonly DisplayFPS panel = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        panel.Show(true, new(8, 106));
    }

    protected override void OnFrame() => panel.Work();
    protected override void OnOverlay(Overlay overlay) => panel.Draw(overlay);
}
