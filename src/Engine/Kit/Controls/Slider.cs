namespace Engine;

/// <summary>
/// 0 to 1, by hand or as a progress bar. <see cref="Changed"/> runs on every real change, also by code; <see cref="DragEnded"/> only by the
/// player.
/// </summary>
public class Slider : Component, IPress, IDrag, IShowsState
{
    public readonly Handlers Changed = new(), DragEnded = new();
    /// <summary>The filled part, which grows from its start, and the whole track.</summary>
    public Widget? Foreground, Background;
    public SceneObject? Thumb;
    /// <summary>Number of values that can be chosen; below 2: any.</summary>
    public int Steps;
    public bool CanDrag = true;
    /// <summary>Upwards in place of to the right.</summary>
    public bool Vertical;
    /// <summary>0 lies at the right or upper end.</summary>
    public bool Inverted;

    [Filled] private float value;
    /// <summary>Of the filled part when it is full, for a bar without a track; taken when it is first shown.</summary>
    [Filled] private float fullLength;
    private float? thumbShare;

    public float Value
    {
        get => value;
        set
        {
            value = Maths.Clamp01(float.IsNaN(value) ? 0 : value);
            if (Steps > 1) value = Maths.Round(value * (Steps - 1)) / (float)(Steps - 1);
            if (value == this.value) return;
            this.value = value;
            Show();
            Changed.Call();
        }
    }

    /// <summary>For scroll bars: how much of the track the thumb covers.</summary>
    internal float? ThumbShare
    {
        set
        {
            if (thumbShare == value) return;
            thumbShare = value;
            Show();
        }
    }

    public virtual void OnPress(bool down)
    {
        if (!CanDrag) return;
        if (down) FollowFinger();
        else DragEnded.Call();
    }

    public virtual void OnDragStart() { }
    public virtual void OnDrag(Vec2 movement) => FollowFinger();
    public virtual void OnDragEnd() { }

    void IShowsState.ShowState() => Show();

    private Widget? Track => Background.OrNull() ?? this.Get<Widget>();

    private void FollowFinger()
    {
        var work = World.Current;
        if (!CanDrag || Track is not { } track || work.Interface.Told is not { } touch
            || work.Interface.PointOn(track.Transform, touch.Position) is not { } point)
            return;
        var area = track.Area;
        var thumb = ThumbLength(area);
        float length = Math.Max(1, Along(area.Size) - thumb), from = (Vertical ? area.Y : area.X) + thumb / 2;
        var share = (Along(point) - from) / length;
        Value = Inverted ? 1 - share : share;
    }

    private float Along(Vec2 v) => Vertical ? v.Y : v.X;
    private float ThumbLength(Rect track) => thumbShare is { } s ? Math.Max(24, s * Along(track.Size)) : 0;

    private void Show()
    {
        if (Foreground) ShowFilled(Foreground);
        if (!Thumb || Track is not { } track) return;
        var area = track.Area;
        var thumb = ThumbLength(area);
        var along = (Vertical ? area.Y : area.X) + thumb / 2 + (Along(area.Size) - thumb) * (Inverted ? 1 - value : value);
        var across = Vertical ? area.Centre.X : area.Centre.Y;
        Thumb.Transform.Position = track.Transform.ToWorld(Vertical ? new Vec3(across, along) : new Vec3(along, across));
        if (thumbShare is not null && Thumb.Get<Widget>() is { } face)
            face.Size = Vertical ? new Vec2(face.Size.X, thumb) : new Vec2(thumb, face.Size.Y);
    }

    /// <summary>A sprite that can be filled is cut; others shrink, so that rounded ends stay round.</summary>
    private void ShowFilled(Widget bar)
    {
        if (bar is Sprite { Fill: not SpriteFill.Whole } sprite)
        {
            sprite.FillAmount = value;
            return;
        }
        if (fullLength == 0) fullLength = Along(bar.Size);
        var full = Track is { } track ? Along(track.Size) : fullLength;
        var length = full * value;
        // Less than its height would squeeze the ends.
        if (length > 0) length = Math.Max(length, Math.Min(full, Vertical ? bar.Size.X : bar.Size.Y));
        bar.Size = Vertical ? new Vec2(bar.Size.X, length) : new Vec2(length, bar.Size.Y);
        bar.IsOn = length > 0;
    }
}
