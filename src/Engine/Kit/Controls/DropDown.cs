namespace Engine;

/// <summary>
/// Shows one of several texts and a list to choose from. <see cref="Changed"/> runs on every change, also by code.
/// </summary>
public class DropDown : Component, IClick, IShowsState
{
    public readonly Handlers Clicked = new(), Changed = new();
    public List<string> Items = [];
    /// <summary>Shows the value.</summary>
    public Label? Label;
    /// <summary>Shown while the list is open. It grows downwards with the number of items.</summary>
    public Widget? List;
    /// <summary>A child of the list with a label below it, copied for each item; its place is that of the first one.</summary>
    public SceneObject? Row;

    [Filled] private string value = "";
    private readonly List<SceneObject> rows = [];
    /// <summary>A touch elsewhere closes a list, so there is never a second one.</summary>
    private static DropDown? opened;

    public string Value
    {
        get => value;
        set
        {
            value ??= "";
            if (value == this.value) return;
            this.value = value;
            ShowValue();
            Changed.Call();
        }
    }

    public bool IsOpen { get; private set; }

    /// <summary>The first item becomes the value.</summary>
    public void Add(string item)
    {
        Items.Add(item);
        if (value == "") Value = item;
    }

    public void Clear()
    {
        Close();
        Items.Clear();
        Value = "";
    }

    public virtual void OnClick()
    {
        if (IsOpen)
        {
            Close();
            return;
        }
        Clicked.Call();
        Open();
    }

    /// <returns>Whether there was one.</returns>
    public static bool CloseOpened()
    {
        if (opened is null) return false;
        opened.Close();
        return true;
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        opened = null;
        AnyTouch.Pressed -= CloseWhenElsewhere;
        foreach (var row in rows) row.Destroy();
        rows.Clear();
        if (List) List.Owner.IsActive = false;
    }

    internal override void Unregister() => Close();

    void IShowsState.ShowState()
    {
        if (!IsOpen && List) List.Owner.IsActive = false;
        ShowValue();
    }

    private void ShowValue()
    {
        if (Label) Label.Text = value;
    }

    private void Open()
    {
        if (!List || !Row || Items.Count == 0) return;
        IsOpen = true;
        opened = this;
        AnyTouch.Pressed += CloseWhenElsewhere;
        var height = Row.Get<Widget>() is { } face ? face.Size.Y : 40;
        Row.IsActive = false;
        for (var i = 0; i < Items.Count; i++)
        {
            var (row, item) = (Row.Copy(Row.Transform.Parent), Items[i]);
            row.Transform.LocalPosition = Row.Transform.LocalPosition - new Vec3(0, height * i);
            if (row.Below<Label>(true) is { } text) text.Text = item;
            TouchListener.Of(row).Clicked = _ => Choose(item);
            row.IsActive = true;
            rows.Add(row);
        }
        List.Size = new Vec2(List.Size.X, height * Items.Count + 2 * Margin);
        List.Owner.IsActive = true;
    }

    /// <summary>Between the list's upper edge and its first row, which the template shows.</summary>
    private float Margin =>
        Row && List && Row.Get<Widget>() is { } row ? Math.Max(0, List.Area.Top - Row.Transform.LocalPosition.Y - row.Area.Top) : 0;

    private void Choose(string item)
    {
        Value = item;
        Close();
    }

    private void CloseWhenElsewhere(SceneObject? touched, bool down)
    {
        if (down && (touched is null || touched != Owner && !touched.Transform.IsBelow(Transform))) Close();
    }
}
