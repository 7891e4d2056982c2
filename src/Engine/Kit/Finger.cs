namespace Engine;

/// <summary>One touch from press to release, and who hears of it.</summary>
internal sealed class Finger(int id)
{
    private const float DoubleClickSeconds = 0.3f;

    private SceneObject? taker, clickedBefore;
    /// <summary>The list around the taker, which moves when nobody on the taker wants to be dragged.</summary>
    private ScrollView? list;
    private Vec2 start;
    private float threshold;
    private double clickedAt;
    private bool isDragging;

    public void Follow(Touch touch, InterfaceWork work)
    {
        if (touch.Phase == TouchPhase.Began) Press(touch.Position - touch.Movement, work);
        if (touch.Movement.X != 0 || touch.Movement.Y != 0) Drag(touch);
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) Release(touch.Phase == TouchPhase.Ended);
    }

    private void Press(Vec2 at, InterfaceWork work)
    {
        taker = work.TakerAt(at, out var events);
        // The right button is there to aim, and its smallest movement counts.
        (start, threshold, isDragging) = (at, events is null || Input.Button(1) ? 0 : events.ClickThreshold, false);
        if (id == 0) work.Selected = taker;
        TextInput.TouchedElsewhere(taker);
        list = taker is null || TouchTelling.Hears<IDrag>(taker) ? null : taker.Above<ScrollView>();
        TellList(l => l.Press(true));
        Tell<IPress>(p => p.OnPress(true));
        AnyTouch.TellPressed(taker.OrNull(), true);
    }

    /// <summary>The first movement that is told holds the way since the press: none is lost in quick frames, or won in slow ones.</summary>
    private void Drag(Touch touch)
    {
        var movement = isDragging ? touch.Movement : touch.Position - start;
        if (!isDragging)
        {
            if (movement.Length <= threshold) return;
            isDragging = true;
            Tell<IDrag>(d => d.OnDragStart());
        }
        TellList(l => l.Drag(movement));
        Tell<IDrag>(d => d.OnDrag(movement));
        AnyTouch.TellDragged(taker.OrNull(), movement);
    }

    private void Release(bool mayClick)
    {
        if (isDragging) Tell<IDrag>(d => d.OnDragEnd());
        TellList(l => l.Press(false));
        Tell<IPress>(p => p.OnPress(false));
        AnyTouch.TellPressed(taker.OrNull(), false);
        if (mayClick && !isDragging) Click();
        (taker, list) = (null, null);
    }

    private void Click()
    {
        Tell<IClick>(c => c.OnClick());
        AnyTouch.TellClicked(taker.OrNull());
        var isDouble = taker is not null && ReferenceEquals(clickedBefore, taker) && Clock.RealNow - clickedAt < DoubleClickSeconds;
        // A third click begins anew.
        (clickedBefore, clickedAt) = (isDouble ? null : taker, Clock.RealNow);
        if (!isDouble) return;
        Tell<IDoubleClick>(c => c.OnDoubleClick());
        AnyTouch.TellDoubleClicked(taker.OrNull());
    }

    private void Tell<T>(Action<T> call) where T : class
    {
        if (taker) TouchTelling.Tell(taker, call);
    }

    private void TellList(Action<ScrollView> call)
    {
        if (list) list.Call(c => call((ScrollView)c));
    }
}
