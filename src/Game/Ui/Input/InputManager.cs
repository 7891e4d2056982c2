/*
 * Listens to the global touch and key events while enabled and keeps the latest for screens to
 * poll. The touch handlers all pass through Note, which stores state and target together, while a
 * press also starts the tooltip timer that OnFrame advances. Locking only hides the target from
 * readers; recording goes on underneath.
 */
namespace Game.Ui;

/// <summary>Remembers the last touch and key of the whole interface, until the next one or <see cref="ResetEvent"/>.</summary>
public sealed class InputManager : PersistentComponentSingleton<InputManager>
{
    /// <summary>Seconds.</summary>
    private const float c_fTooltipCheckTime = 1;

    private float tooltipTime;
    private bool isTooltipCheck, isLock;
    private Key? keys;

    public InputState inputState { get; set; }

    /// <summary>What was touched: this object itself where no widget was; none while locked.</summary>
    public SceneObject? GetEventTargetObj { get => isLock ? null : field.OrNull(); set; }

    /// <summary>A finger has rested long enough for a tooltip.</summary>
    public bool isToolTipActive => isTooltipCheck && tooltipTime > c_fTooltipCheckTime;

    /// <summary>
    /// Stays true over many frames, until another key comes or ResetEvent clears it.
    /// </summary>
    public bool IsKeyDown(Key key) => key == keys;
    public void ResetEvent() => (inputState, keys, GetEventTargetObj) = (InputState.None, null, null);
    public void Lock() => isLock = true;
    public void UnLock() => isLock = false;
    public bool IsLock() => isLock;

    protected override void OnEnabled()
    {
        AnyTouch.Clicked += OnClick;
        AnyTouch.DoubleClicked += OnClick;
        AnyTouch.Pressed += OnPress;
        AnyTouch.Dragged += OnDrag;
        AnyTouch.KeyPressed += OnKey;
    }

    protected override void OnDisabled()
    {
        AnyTouch.Clicked -= OnClick;
        AnyTouch.DoubleClicked -= OnClick;
        AnyTouch.Pressed -= OnPress;
        AnyTouch.Dragged -= OnDrag;
        AnyTouch.KeyPressed -= OnKey;
    }

    protected override void OnFrame()
    {
        if (!isTooltipCheck) return;
        tooltipTime += Clock.FrameTime;
        // After ResetEvent under a resting finger, the press is noted again, so the hold stays
        // visible to readers.
        if (inputState == InputState.None) Note(InputState.Press, AnyTouch.Selected);
    }

    private void OnClick(SceneObject? touched) => Note(InputState.Click, touched);
    private void OnKey(SceneObject? _, Key key) => keys = key;

    private void OnPress(SceneObject? touched, bool isDown)
    {
        Note(isDown ? InputState.Press : InputState.UnPress, touched);
        // A further press event during the same hold keeps the time gathered so far; a release, or
        // a press after a drag, starts from 0.
        if (!isDown || !isTooltipCheck) tooltipTime = 0;
        isTooltipCheck = isDown;
    }

    private void OnDrag(SceneObject? touched, Vec2 _)
    {
        Note(InputState.Drag, touched);
        // A moving finger is not resting, so no tooltip until the next press.
        isTooltipCheck = false;
    }

    private void Note(InputState state, SceneObject? touched) => (inputState, GetEventTargetObj) = (state, touched.OrNull() ?? Owner);
}
