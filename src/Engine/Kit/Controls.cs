namespace Engine;

public partial class Button : Component, IPress, IClick, IHover
{
    public readonly Handlers Clicked = new(), Pressed = new(), Released = new();
    /// <summary>The button that is being clicked, while its handlers run.</summary>
    public static Button? Current => throw new NotImplementedException();
    public virtual void OnPress(bool down) => throw new NotImplementedException();
    public virtual void OnClick() => throw new NotImplementedException();
    public virtual void OnHover(bool over) => throw new NotImplementedException();
}

/// <summary>On or off; of a group only one is on. <see cref="Pressed"/> runs once per press of the player, also on the one that is on, never for code.</summary>
public partial class Toggle : Component, IClick
{
    public readonly Handlers Pressed = new();
    public int Group;
    /// <summary>A group may have none on.</summary>
    public bool MayBeNone;
    public bool Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Widget? Mark;
    public static Toggle? AnyOn(int group) => throw new NotImplementedException();
    public virtual void OnClick() => throw new NotImplementedException();
}

/// <summary>0 to 1. <see cref="Changed"/> on every real change, also by code; <see cref="DragEnded"/> only by the player.</summary>
public partial class Slider : Component, IPress, IDrag
{
    public readonly Handlers Changed = new(), DragEnded = new();
    public Widget? Foreground, Background;
    public SceneObject? Thumb;
    public int Steps;
    public bool CanDrag = true;
    public float Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public virtual void OnPress(bool down) => throw new NotImplementedException();
    public virtual void OnDragStart() => throw new NotImplementedException();
    public virtual void OnDrag(Vec2 movement) => throw new NotImplementedException();
    public virtual void OnDragEnd() => throw new NotImplementedException();
}

public partial class DropDown : Component, IClick
{
    public readonly Handlers Clicked = new(), Changed = new();
    public List<string> Items = [];
    public string Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public bool IsOpen => throw new NotImplementedException();
    public void Close() => throw new NotImplementedException();
    public virtual void OnClick() => throw new NotImplementedException();
}

/// <summary>A line or page that the player types. <see cref="Changed"/> runs for typing only.</summary>
public partial class TextInput : Component, IClick
{
    public readonly Handlers Changed = new(), Submitted = new();
    /// <summary>Shows the value, or the placeholder while empty.</summary>
    public Label? Label;
    public string Placeholder { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public string Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    /// <summary>In 16-bit units; 0 is none.</summary>
    public int Limit;
    public bool Hidden, ManyLines;
    public bool Selected { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public virtual void OnClick() => throw new NotImplementedException();
}
