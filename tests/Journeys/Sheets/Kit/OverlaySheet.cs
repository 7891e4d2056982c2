namespace Journeys;

/// <summary>What developers can draw over the game.</summary>
public sealed class OverlaySheet : Sheet
{
    public override IEnumerator Show()
    {
        yield return RiderSheet.Meadow();
        new SceneObject("Tools").Add<Tools>();
        yield return null;
    }

    private sealed class Tools : Component
    {
        protected override void OnFrame()
        {
            for (int i = 0; i <= 10; i++) DebugLines.Draw(new Vec3(i - 5, 0, 0), new Vec3(i - 5, 0, 10), Colour.Parse("5FE0D8"));
        }

        protected override void OnOverlay(Overlay o) => o.Window(1, new Rect(40, 40, 300, 270), "Resolutions", () =>
        {
            o.Label(new Rect(10, 30, 280, 24), "1280 / 720");
            o.Button(new Rect(10, 60, 280, 28), "1600 / 720");
            o.Toggle(new Rect(10, 96, 280, 24), true, "Full screen");
            o.TextField(new Rect(10, 128, 280, 26), "Name");
            o.Group(new Rect(10, 190, 280, 72), () => o.List(new Rect(0, 0, 280, 72), ["Low", "Middle", "High"], 1));
            o.Line(new Vec2(10, 170), new Vec2(290, 180), Colour.Parse("FF7A66"));
        });
    }
}
