/*
 * Supplies the scene and the changing load for the frame timing of the base class. Show sets up
 * the meadow, then lays an interface of sprites and labels over it with a camera of its own. It
 * also fills the label array that Move walks; while that array is empty, Move does nothing.
 */
namespace Journeys;

/// <summary>The work of a frame that shows two riders with shadow and outline behind a full screen of interface.</summary>
public sealed class BattleFrameMeasurement() : FrameTime("frame with two riders, 150 sprites and 60 labels", 20)
{
    private Label[] labels = [];

    protected override IEnumerator Show()
    {
        yield return RiderSheet.Meadow();
        labels = Interface();
        Window.FrameRate = 1000;
    }

    /// <summary>A quarter of all texts changes, as damage and times do.</summary>
    protected override void Move(int frame)
    {
        // Touches 15 of the 60 labels. The text depends on frame and index, so label 4 reads 4 in
        // frame 0 and 41 in frame 1, and no touched label keeps its text.
        for (int i = 0; i < labels.Length; i += 4) labels[i].Text = (frame * 37 + i).ToString();
    }

    private static Label[] Interface()
    {
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>();
        root.Add<Panel>();
        var camera = Below(root, "Camera", 0, 0).Add<Camera>();
        (camera.Orthographic, camera.Clear, camera.Depth, camera.CullMask) = (true, CameraClear.Depth, 10, 0x20);
        var atlas = BuiltIn.Load<Atlas>("common") ?? throw new EngineException("The atlas 'common' is not built");
        for (int i = 0; i < 150; i++)
        {
            // Fifteen to a row: i = 16 lands at 1 * 84 - 590 = -506 and 1 * 70 - 320 = -250.
            var sprite = Below(root, "Sprite", i % 15 * 84 - 590, i / 15 * 70 - 320).Add<Sprite>();
            (sprite.Atlas, sprite.Picture, sprite.Size) = (atlas, atlas.Names[i % atlas.Names.Count], new Vec2(40, 40));
        }
        return Enumerable.Range(0, 60).Select(i =>
        {
            var label = Below(root, "Label", i % 10 * 126 - 570, i / 10 * 116 - 290).Add<Label>();
            (label.Text, label.FontSize) = ($"Archer {i}", 20);
            return label;
        }).ToArray();
    }

    private static SceneObject Below(SceneObject root, string name, float x, float y)
    {
        var o = root.Put(name, x, y);
        // Layer 5 is bit 5 of the camera's mask, 0x20; on another layer this camera would leave
        // the object out.
        o.Layer = 5;
        return o;
    }
}
