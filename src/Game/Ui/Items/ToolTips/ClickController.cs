namespace Game.Ui;

/// <param name="card">None for what is no item card.</param>
public delegate void Click(object? item, ItemCard? card);

/// <summary>
/// Tells a click from a long press. A mouse that rests on the object counts as a long press too, and the tooltip that either has
/// opened goes when it ends: the owner only says what the tooltip shows.
/// </summary>
public sealed class ClickController : Component, IPress, IClick, IHover
{
    private const float LongPressSeconds = 0.25f, RestSeconds = 0.4f;

    /// <summary>Run after <see cref="ShortClick"/>.</summary>
    public readonly Handlers Clicked = new();
    public bool LongClickSound = true;

    private Phase phase;
    /// <summary>The last press was held, or has slipped.</summary>
    private bool wasNoClick;
    private float seconds;
    private Vec2 pressedAt;
    private Vec3 restedAt;

    private enum Phase { Idle, Pressed, Held, Hovered, Rested }

    public object? Item { get; private set; }
    public ItemCard? Card { get; private set; }
    public Click? ShortClick { get; private set; }
    public Click? LongClick { get; private set; }

    /// <summary>Runs before <see cref="ShortClick"/>.</summary>
    public Action? ShortFunc { get; private set; }

    private bool HasSlipped => Input.Pointer - pressedAt is var way
        && Math.Abs(way.X) + Math.Abs(way.Y) > UIManager.BaseScene.OrNull()?.UIEventCam.OrNull()?.ClickThreshold;

    public void SetClick(object? item, ItemCard? card, Click? shortClick = null, Action? shortFunc = null)
    {
        Item = item;
        Card = card;
        ShortClick = shortClick;
        ShortFunc = shortFunc;
    }

    public void SetLongClick(object? item, Click? longClick = null)
    {
        (Item, LongClick) = (item, longClick);
        // What the tooltip tells is no longer what lies under the mouse.
        if (phase == Phase.Rested) Enter(Phase.Hovered);
    }

    /// <summary>A tooltip of two texts.</summary>
    public void SetToolTip(string name, string description) => SetLongClick(Item, (_, _) =>
        ToolTipController.Shared.SetToolTipDirect(ToolTipController.ToolTipType.Etc, Owner, name, description));

    public void OnPress(bool down)
    {
        wasNoClick = !down && phase != Phase.Pressed;
        pressedAt = down ? Input.Pointer : pressedAt;
        Enter(down ? Phase.Pressed : Phase.Idle);
    }

    public void OnHover(bool over)
    {
        if (phase is not (Phase.Pressed or Phase.Held)) Enter(over ? Phase.Hovered : Phase.Idle);
    }

    /// <summary>Also at the end of a long press; in a lesson not after one that has slipped.</summary>
    public void OnClick()
    {
        if (ShortClick is null || wasNoClick && TutorialManager.I.IsPlaying) return;
        ShortFunc?.Invoke();
        UISoundPlayer.Play(UI_Sound.UI_Basic_Button);
        ShortClick?.Invoke(Item, Card);
        Clicked.Call();
    }

    protected override void OnFrame()
    {
        if (phase is Phase.Idle or Phase.Held) return;
        seconds += Clock.RealFrameTime;
        // A list may roll away below a mouse that stands still.
        if (phase == Phase.Pressed ? HasSlipped : Transform.Position != restedAt) Enter(Phase.Idle);
        // A lesson asks for a click, and whoever clicks slowly must not wait for ever.
        else if (phase == Phase.Pressed && seconds > LongPressSeconds && !TutorialManager.I.IsPlaying) Fire(Phase.Held);
        else if (phase == Phase.Hovered && seconds > RestSeconds) Fire(Phase.Rested);
    }

    protected override void OnDisabled() => Enter(Phase.Idle);

    private void Enter(Phase next)
    {
        if (phase is Phase.Held or Phase.Rested) ToolTipController.Hide();
        (phase, seconds, restedAt) = (next, 0, Transform.Position);
    }

    private void Fire(Phase next)
    {
        phase = next;
        if (LongClick is null) return;
        if (next == Phase.Held && LongClickSound) UISoundPlayer.Play(UI_Sound.UI_Basic_Button);
        LongClick(Item, Card);
    }
}
