namespace Engine;

/// <summary>
/// A size of 0 in a template is open: a dock or the stack around the widget gives it, or else its content. Axes: 0 is x, 1 is y.
/// </summary>
public partial class Widget
{
    /// <summary>In a row or column: its share of the room that the others leave.</summary>
    public float Flex;

    [Filled] private bool isWidthOpen, isHeightOpen;
    private bool isWidthGiven, isHeightGiven;
    private Vec2? placedAt;

    /// <summary>It can tell a size by what it shows.</summary>
    internal virtual bool FollowsContent => false;

    /// <summary>What swells or shrinks in a movement is placed as it will be at rest.</summary>
    internal Vec2 SteadyScale => this.Get<ScaleTween>() is null ? Transform.LocalScale : Vec2.One;

    internal bool IsOpen(int axis) => axis == 0 ? isWidthOpen : isHeightOpen;

    /// <summary>Takes this size where its own was left open.</summary>
    public void FillOpenSize(Vec2 room)
    {
        if (isWidthOpen) Give(0, room.X);
        if (isHeightOpen) Give(1, room.Y);
    }

    /// <summary>Like <see cref="FillOpenSize"/>, for a row that is as tall as its content.</summary>
    public void FillOpenWidth(float room)
    {
        if (isWidthOpen) Give(0, room);
    }

    /// <summary>For its stack: sets a size, or with none leaves it to the widget.</summary>
    internal void Give(int axis, float? length)
    {
        ref var isGiven = ref axis == 0 ? ref isWidthGiven : ref isHeightGiven;
        if (isGiven != length.HasValue)
        {
            isGiven = length.HasValue;
            Resized();
        }
        if (length is { } given) Size = axis == 0 ? new Vec2(given, size.Y) : new Vec2(size.X, given);
    }

    /// <summary>What slides by itself is moved only by a new place, so that its movement goes on.</summary>
    internal void PlaceAt(Vec2 place)
    {
        if (placedAt == place && this.Get<PositionTween>() is not null) return;
        placedAt = place;
        if ((Vec2)Transform.LocalPosition != place) Transform.LocalPosition = new Vec3(place.X, place.Y, Transform.LocalPosition.Z);
    }

    /// <summary>Brings size and place up to date, and those of the children that it places.</summary>
    internal void Settle()
    {
        if (IsAnchoringDue) UpdateAnchors();
        Measure();
        if (IsAnchoringDue) UpdateAnchors();
    }

    internal override void CheckFields(TextPlace place) => (isWidthOpen, isHeightOpen) = (size.X == 0, size.Y == 0);

    private protected void LeaveSizeOpen() => (size, isWidthOpen, isHeightOpen) = (default, true, true);

    private protected bool DecidesSize(int axis) => axis == 0
        ? isWidthOpen && !isWidthGiven && !(Left.IsSet && Right.IsSet)
        : isHeightOpen && !isHeightGiven && !(Top.IsSet && Bottom.IsSet);

    /// <summary>Tells those who keep to its size: its stack, and the children that are docked to it.</summary>
    private protected virtual void Resized()
    {
        if (Owner?.World is null) return;
        if (FollowsContent && HasAnchors && (DecidesSize(0) || DecidesSize(1))) IsAnchoringDue = true;
        if (!HasAnchors) Transform.Parent?.Get<Stack>()?.ChildResized();
        foreach (var child in Transform.Branches)
            foreach (var part in child.Owner.Components)
                if (part is Widget w) w.IsAnchoringDue |= Anchor.AnyToParent(w.Left, w.Right, w.Top, w.Bottom);
                else if (part is Panel p) p.IsAnchoringDue |= Anchor.AnyToParent(p.Left, p.Right, p.Top, p.Bottom);
        if (this.Get<Slider>() is not null) World.Current.Interface.ControlsChanged();
    }
}
