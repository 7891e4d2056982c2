namespace Engine;

public partial class ScrollView
{
    /// <summary>Shares of the speed that are left after a second, inside the content and beyond its end.</summary>
    private const float Glide = 0.02f, Brake = 1e-7f;
    private const float SpringStrength = 13, Standstill = 20, WheelStep = 70;

    /// <summary>Units a second.</summary>
    private Vec2 speed;
    private bool isHeld, isRunningOut, isSettingBar;

    /// <summary>A finger lies on the list, or has left it.</summary>
    public virtual void Press(bool down)
    {
        isHeld = down;
        if (down)
        {
            StopMoving();
            BoundsKnown = false;
        }
        else if (IsDragging)
        {
            (IsDragging, isRunningOut) = (false, true);
            if (this.Below<CentreOnChild>() is { } centre) centre.Centre(speed * 0.15f);
        }
        else Settle();
    }

    /// <summary>By pixels.</summary>
    public virtual void Drag(Vec2 movement)
    {
        if (!IsDragging)
        {
            IsDragging = true;
            DragStarted.Call();
        }
        var by = Allowed(InterfaceRoot.ToUnits(this, movement));
        var missing = Correction();
        // Beyond the end the content follows more and more heavily.
        if (missing.X != 0) by.X *= 0.4f;
        if (missing.Y != 0) by.Y *= 0.4f;
        speed = Vec2.Lerp(speed, by / Math.Max(Clock.RealFrameTime, 0.001f), 0.6f);
        MoveRelative(by);
    }

    internal void Roll(Vec2 steps)
    {
        var before = speed;
        StopMoving();
        BoundsKnown = false;
        var way = Movement == ScrollMovement.Horizontal ? new Vec2(steps.Y + steps.X, 0) : new Vec2(steps.X, -steps.Y);
        var more = Allowed(way * (WheelStep * -MathF.Log(Glide)));
        // Quick steps the same way add up.
        speed = Vec2.Dot(before, more) > 0 ? before + more : more;
        isRunningOut = true;
    }

    internal override void Register()
    {
        if (Bar) Bar.Changed.Add(FollowBar);
    }

    internal override void Unregister()
    {
        if (Bar) Bar.Changed.Remove(FollowBar);
        (isHeld, IsDragging) = (false, false);
        StopMoving();
    }

    internal override void Animate()
    {
        if (isHeld || !isRunningOut) return;
        var time = Clock.RealFrameTime;
        var missing = Correction();
        speed *= MathF.Pow(missing.LengthSquared > 0 ? Brake : Glide, time);
        if (speed.Length > Standstill)
        {
            MoveRelative(speed * time);
            return;
        }
        isRunningOut = false;
        Settle();
        Stopped.Call();
    }

    /// <summary>After the content has changed: brings it softly back into the view, unless the player is moving it.</summary>
    protected void SpringBack(Action? done)
    {
        ShowOnBar();
        if (!isHeld && !isRunningOut) Spring.Begin(Owner, Transform.LocalPosition + (Vec3)Correction(), SpringStrength, done);
    }

    private void Settle()
    {
        if (Correction() is { LengthSquared: > 0.01f } by) Spring.Begin(Owner, Transform.LocalPosition + (Vec3)by, SpringStrength);
    }

    internal void StopMoving()
    {
        (speed, isRunningOut) = (default, false);
        if (this.Get<Spring>() is { } spring) spring.Stop();
    }

    private void ShowOnBar()
    {
        if (!Bar) return;
        var (content, view) = (ContentBounds, View);
        var isWide = Movement == ScrollMovement.Horizontal;
        float whole = isWide ? content.Size.X : content.Size.Y, seen = isWide ? view.Width : view.Height;
        var gone = isWide ? view.X - content.Min.X : content.Max.Y - view.Top;
        isSettingBar = true;
        Bar.Owner.IsActive = whole > seen;
        Bar.ThumbShare = whole > seen ? seen / whole : 1;
        Bar.Value = whole > seen ? gone / (whole - seen) : 0;
        isSettingBar = false;
    }

    private void FollowBar()
    {
        if (!isSettingBar) SetDragAmount(Bar!.Value, Bar.Value);
    }
}
