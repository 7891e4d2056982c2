namespace Engine;

public partial class ScrollView
{
    /// <summary>Shares of the speed that are left after a second, inside the content and beyond its end.</summary>
    private const float Glide = 0.02f, Brake = 1e-7f;
    private const float SpringStrength = 13, Standstill = 20, WheelStep = 70;
    /// <summary>How soon the speed is the finger's.</summary>
    private const float Grip = 55;

    /// <summary>Units a second.</summary>
    private Vec2 speed;
    /// <summary>By the finger, in this frame.</summary>
    private Vec2 moved;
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
            if (moved != Vec2.Zero) FollowFinger();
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
        moved += by;
        MoveRelative(by);
    }

    internal void Roll(Vec2 steps)
    {
        var before = speed;
        StopMoving();
        BoundsKnown = false;
        var way = Movement == ScrollMovement.Horizontal ? new Vec2(steps.Y - steps.X, 0) : steps * -1;
        var more = Allowed(way * (WheelStep * -MathF.Log(Glide)));
        // Quick steps the same way add up, and those across do not stop it.
        speed = Vec2.Dot(before, more) >= 0 ? before + more : more;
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
        if (isHeld) FollowFinger();
        if (isHeld || !isRunningOut) return;
        if (speed.Length > Standstill)
        {
            // The whole way of this frame, so that a slow one takes the list as far as many quick ones.
            var share = Correction().LengthSquared > 0 ? Brake : Glide;
            var left = MathF.Pow(share, Clock.RealFrameTime);
            MoveRelative(speed * ((left - 1) / MathF.Log(share)));
            speed *= left;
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

    /// <summary>Also when it rests: a list that was held still stays where it is let go.</summary>
    private void FollowFinger()
    {
        var time = Math.Max(Clock.RealFrameTime, 0.001f);
        speed = Vec2.Lerp(speed, moved / time, 1 - MathF.Exp(-Grip * time));
        moved = default;
    }

    /// <summary>Pages that were held or rolled on their way come to rest in the centre too.</summary>
    private void Settle()
    {
        if (this.Below<CentreOnChild>() is { } centre) centre.Centre();
        else if (Correction() is { LengthSquared: > 0.01f } by) Spring.Begin(Owner, Transform.LocalPosition + (Vec3)by, SpringStrength);
    }

    internal void StopMoving()
    {
        (speed, moved, isRunningOut) = (default, default, false);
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
