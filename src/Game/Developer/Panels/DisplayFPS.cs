namespace Game.Developer;

/// <summary>How fast the game is drawn, and what memory it takes.</summary>
public sealed class DisplayFPS : DeveloperPanel
{
    private const float Poor = 10, Fair = 30;

    private readonly FrameMeter meter = new();

    public override string Title => "Frames";
    protected override float Width => 250;

    /// <summary>Opens or closes it from anywhere in the game, for players too.</summary>
    public static void SetShow(bool isShown)
    {
        if (DeveloperRoom.Current is var room && room) room.Show<DisplayFPS>(isShown);
        else if (isShown) _ = FrameDisplay.I;
        else if (FrameDisplay.ExistInstance()) FrameDisplay.I.Owner.Destroy();
    }

    public override void Work() => meter.Count(Clock.RealNow);

    protected override void Fill(Page page)
    {
        page.Value("Frames", $"{meter.Rate:F1} FPS", meter.Rate < Poor ? Page.Wrong : meter.Rate < Fair ? Page.Strong : Page.Right);
        page.Value("Memory", MemoryUtils.GetUse());
    }
}
