namespace Engine;

public enum ScrollMovement { Horizontal, Vertical, Free }

/// <summary>
/// Sits with its panel on one object. Moving by v changes its local position by v and the panel's clip offset by -v.
/// Drag amount 0 puts the content's start edge on the view's, 1 the end edges; smaller content stays at the start.
/// </summary>
public partial class ScrollView : Component
{
    public ScrollMovement Movement = ScrollMovement.Vertical;
    public readonly Handlers DragStarted = new(), Stopped = new();
    public Slider? Bar;
    public Panel Panel => throw new NotImplementedException();
    public virtual Box ContentBounds => throw new NotImplementedException();
    public bool BoundsKnown { get; protected set; }
    public bool IsDragging => throw new NotImplementedException();
    public virtual void MoveRelative(Vec3 by) => throw new NotImplementedException();
    public virtual void SetDragAmount(float x, float y) => throw new NotImplementedException();
    public virtual void ResetPosition() => throw new NotImplementedException();
    public virtual void UpdatePosition() => throw new NotImplementedException();
    public virtual void Press(bool down) => throw new NotImplementedException();
    public virtual void Drag(Vec2 movement) => throw new NotImplementedException();
}

/// <summary>Hands the drags of a row to its list.</summary>
public class DragForwarder : Component, IPress, IDrag
{
    public ScrollView? Target;
    public virtual void OnPress(bool down) => throw new NotImplementedException();
    public virtual void OnDragStart() => throw new NotImplementedException();
    public virtual void OnDrag(Vec2 movement) => throw new NotImplementedException();
    public virtual void OnDragEnd() => throw new NotImplementedException();
}

/// <summary>After a drag the nearest row springs to the centre.</summary>
public class CentreOnChild : Component
{
    public readonly Handlers Finished = new();
    public SceneObject? Centred => throw new NotImplementedException();
    public void Centre() => throw new NotImplementedException();
    public void Centre(Transform child) => throw new NotImplementedException();
}

public class Grid : Component
{
    public int PerLine = 1;
    public Vec2 Cell = new(100, 100);
    public bool Vertical, Centred, SkipHidden = true;
    /// <summary>Places the children that are there, in their order.</summary>
    public void Arrange() => throw new NotImplementedException();
}

/// <summary>Lines of text, newest at the end. Scroll 0 is the newest end; an added line does not move the view.</summary>
public class TextList : Component
{
    public Label? Label;
    public int MostLines = 100;
    public float Scroll { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void Add(string line) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}
