/*
 * Collects the overlay's quads and letters anew for each frame and answers the presses on them
 * while they are drawn. Collect notes where a press began, then lets the components call the
 * drawing methods, which append to one list of corners; AddTo hands that list on afterwards.
 * Callers give pixels with y down, relative to the origin of the group they are in, while corners
 * and touches have y up, so Flip and the height of the window stand between the two. Controls keep
 * no values of their own: the caller passes back what it was returned.
 */
namespace Engine;

/// <summary>Draws the developers' overlay with the letters of the interface.</summary>
internal sealed class ScreenOverlay : Overlay
{
    private const int TextSize = 15, TitleHeight = 22;
    private static readonly Colour back = Colour.Parse("182038E0"), face = Colour.Parse("2F3C63"), edge = Colour.Parse("5FE0D8");

    /// <summary>
    /// Four for each quad, in drawing order; AddTo cuts the list by fours.
    /// </summary>
    private readonly List<Vertex> corners = [];
    private readonly Template stage = new("Overlay");
    private readonly Label label;
    private readonly Painter painter = new() { Glyphs = World.Current.Interface.Glyphs };
    /// <summary>
    /// The origin is the upper left corner of the current group in the window. The place of the
    /// press has y down too and outlasts the press, so that a click can still be judged when it
    /// ends.
    /// </summary>
    private Vec2 origin, pressedAt = new(-1, -1);
    /// <summary>Where the text field stands that takes the keys.</summary>
    private Vec2? field;
    /// <summary>
    /// Begins as false in each Collect; a field that takes the keys must be drawn again to set it.
    /// </summary>
    private bool isTyping;
    /// <summary>
    /// The id of the window being dragged. 0 stands for none, so a window needs another id.
    /// </summary>
    private int dragged;

    public ScreenOverlay()
    {
        Camera = stage.Add<Camera>();
        Camera.Orthographic = true;
        Camera.Clear = CameraClear.Depth;
        Camera.Near = 0;
        Camera.Far = 10;
        label = stage.Add<Label>();
        label.FontSize = TextSize;
        label.Overflow = TextOverflow.Cut;
        label.Align = TextAlign.Left;
        label.FinalAlpha = 1;
    }

    /// <summary>Shows pixels, y up, from the lower left corner.</summary>
    public Camera Camera { get; }

    public bool IsEmpty => corners.Count == 0;

    /// <summary>Asks all components what they want to draw.</summary>
    public void Collect(World world)
    {
        corners.Clear();
        world.Drawing.Covers.Clear();
        // Half the window's height makes one unit one pixel, and the camera in the middle puts 0,
        // 0 into the lower left corner.
        Camera.Half = Engine.Window.Height / 2f;
        Camera.Transform.LocalPosition = new Vec3(Engine.Window.Width / 2f, Engine.Window.Height / 2f, -1);
        // Comes before the components draw, so that they already see the new press. Each press
        // takes the keys from the field; a click gives them back only when it ends.
        if (world.Input.Touches is [{ Phase: TouchPhase.Began } touch, ..])
        {
            pressedAt = Flip(touch.Position);
            field = null;
        }
        isTyping = false;
        foreach (var (from, to, colour) in world.Drawing.Lines) Line(from, to, colour);
        world.Drawing.Lines.Clear();
        world.Life.Overlay(this);
        // Only after drawing, when no touch is left: the last movement of a drag still counts.
        if (world.Input.Touches.Count == 0) dragged = 0;
        // A field that is no longer drawn gives the keys back.
        if (!isTyping) field = null;
        world.Input.IsTypingOnOverlay = isTyping;
    }

    public void AddTo(DrawList list)
    {
        var material = World.Current.Interface.PlainMaterial(painter.Glyphs.Sheet);
        material.Set(InterfaceShader.View, InterfaceShader.Everything);
        material.Set(InterfaceShader.Edge, InterfaceShader.Hard);
        var all = CollectionsMarshal.AsSpan(corners);
        // Each slice counts its corners from 0, so the indices of the first quad serve them all.
        for (int i = 0; i < all.Length; i += 4) list.Add(all.Slice(i, 4), Quads.Triangles(1), material);
    }

    /// <summary>
    /// One label serves all texts: its corners are copied out at once, before the next text
    /// overwrites them.
    /// </summary>
    public override void Label(Rect area, string text, Colour? colour = null)
    {
        label.Text = text;
        label.Size = area.Size;
        label.Pivot = new Vec2(0, 0.5f);
        label.Colour = colour ?? Colour.White;
        label.InPanel = Matrix.One;
        // The pivot is the middle of the left edge. In a window 600 high, an area at y 100 with
        // height 20 puts it at 490.
        label.InPanel.At = new Vec3(area.X + origin.X, Engine.Window.Height - area.Centre.Y - origin.Y);
        painter.Begin(label, 1);
        label.Paint(painter);
        painter.End();
        corners.AddRange(label.Vertices.AsSpan(0, label.QuadCount * 4));
    }

    public override bool Button(Rect area, string text)
    {
        // Stays lit while the touch lasts, even when it has left the button; the touch must be
        // checked because the place of the press remains.
        Quad(area, Holds(area) && World.Current.Input.Touches.Count > 0 ? edge * 0.6f : face);
        Label(Inner(area), text);
        return WasClicked(area);
    }

    public override bool Toggle(Rect area, bool value, string text)
    {
        var box = new Rect(area.X, area.Y + 2, area.Height - 4, area.Height - 4);
        Quad(box, face);
        if (value) Quad(new Rect(box.X + 4, box.Y + 4, box.Width - 8, box.Height - 8), edge);
        Label(new Rect(box.Right + 6, area.Y, area.Width - box.Width - 6, area.Height), text);
        // The whole area takes the click, not the box alone. The mark was drawn with the old value
        // and follows once the caller passes in the new one.
        return value ^ WasClicked(area);
    }

    /// <summary>
    /// A field is known by its place in the window: one that stands elsewhere in the next frame
    /// loses the keys, unless it is selected.
    /// </summary>
    public override string TextField(Rect area, string text, bool isSelected = false)
    {
        var place = new Vec2(area.X, area.Y) + origin;
        if (isSelected || WasClicked(area)) field = place;
        bool isTaker = field is { } taken && taken == place;
        // Added up, so that fields drawn later don't undo it.
        isTyping |= isTaker;
        Quad(area, isTaker ? face : back);
        if (isTaker)
            foreach (var typed in World.Current.Input.Typed)
            {
                if (typed.Kind == InputKind.Text) text += typed.Text;
                else if (typed is { Kind: InputKind.KeyDown, Key: Key.Backspace } && text.Length > 0) text = text[..^1];
            }
        // The cursor is only shown, never returned.
        Label(Inner(area), isTaker ? text + "|" : text);
        return text;
    }

    public override float Wheel(Rect area) => area.Contains(Flip(World.Current.Input.Pointer) - origin) ? World.Current.Input.Wheel.Y : 0;

    /// <summary>
    /// The movement lasts only if the caller passes the returned rectangle in again.
    /// </summary>
    public override Rect Window(int id, Rect area, string title, Action content)
    {
        var bar = new Rect(area.X, area.Y, area.Width, TitleHeight);
        if (World.Current.Input.Touches is [{ Id: 0 } touch, ..])
        {
            // Where bars overlap, the window drawn last takes the drag.
            if (touch.Phase == TouchPhase.Began && Holds(bar)) dragged = id;
            if (dragged == id)
            {
                area.X += touch.Movement.X;
                // Touches move with y up, the area has y down.
                area.Y -= touch.Movement.Y;
                bar.X += touch.Movement.X;
                bar.Y -= touch.Movement.Y;
            }
        }
        // Noted after the drag, in pixels of the whole window with y up.
        World.Current.Drawing.Covers.Add(new(area.X + origin.X, Engine.Window.Height - area.Top - origin.Y, area.Width, area.Height));
        Quad(area, back);
        Quad(bar, face);
        Label(Inner(bar), title);
        // The content starts at the top of the window, not below the title: it has to leave the 22
        // pixels of the bar free itself.
        Group(area, content);
        return area;
    }

    /// <summary>
    /// Groups nest: one at 10, 30 within a window at 100, 50 draws from 110, 80. The origin comes
    /// back even when the content throws, or all later drawing would be shifted.
    /// </summary>
    public override void Group(Rect area, Action content)
    {
        var before = origin;
        origin += new Vec2(area.X, area.Y);
        try
        {
            content();
        }
        finally
        {
            origin = before;
        }
    }

    public override int List(Rect area, IReadOnlyList<string> items, int chosen)
    {
        // The rows share the height evenly: 4 items in 100 pixels get 25 each.
        var row = area with { Height = area.Height / Math.Max(1, items.Count) };
        for (int i = 0; i < items.Count; i++, row.Y += row.Height)
        {
            // Rows above are already drawn by then, so the old choice may stay lit for this one
            // frame.
            if (WasClicked(row)) chosen = i;
            Quad(row, i == chosen ? face : back);
            Label(Inner(row), items[i], i == chosen ? edge : null);
        }
        return chosen;
    }

    public override void Quad(Rect area, Colour colour)
    {
        float left = area.X + origin.X, top = Engine.Window.Height - area.Y - origin.Y;
        Add(new(left, top - area.Height), new(left, top), new(left + area.Width, top), new(left + area.Width, top - area.Height), colour);
    }

    public override void Line(Vec2 from, Vec2 to, Colour colour) => Stroke(Flip(from + origin), Flip(to + origin), colour);

    private void Line(Vec3 from, Vec3 to, Colour colour)
    {
        if (Camera.Main is not { } camera) return;
        var (a, b) = (camera.ToScreen(from), camera.ToScreen(to));
        // With one end behind the camera the line is left out whole, as its projection would be
        // meaningless.
        if (a.Z > 0 && b.Z > 0) Stroke(a, b, colour);
    }

    /// <summary>
    /// A strip 1.5 pixels wide: from 10, 5 to 20, 5 its corners lie at y 4.25 and 5.75.
    /// </summary>
    private void Stroke(Vec2 a, Vec2 b, Colour colour)
    {
        var along = (b - a).Normalised;
        var side = new Vec2(-along.Y, along.X) * 0.75f;
        Add(a - side, a + side, b + side, b - side, colour);
    }

    /// <summary>
    /// Plain areas take the white spot of the glyph sheet, so they share one material with the
    /// letters.
    /// </summary>
    private void Add(Vec2 a, Vec2 b, Vec2 c, Vec2 d, Colour colour)
    {
        uint packed = colour.Packed();
        foreach (var p in (ReadOnlySpan<Vec2>)[a, b, c, d])
            corners.Add(new Vertex { Position = p, Uv = GlyphCache.White, Colour = packed });
    }

    private static Rect Inner(Rect area) => new(area.X + 6, area.Y, area.Width - 12, area.Height);
    private static Vec2 Flip(Vec2 p) => new(p.X, Engine.Window.Height - p.Y);

    /// <summary>The press began inside.</summary>
    private bool Holds(Rect area) => area.Contains(pressedAt - origin);

    /// <summary>
    /// True only in the frame in which the first touch ends, and only if it also began in the area.
    /// </summary>
    private bool WasClicked(Rect area) =>
        World.Current.Input.Touches is [{ Phase: TouchPhase.Ended } touch, ..] && Holds(area)
            && area.Contains(Flip(touch.Position) - origin);
}
