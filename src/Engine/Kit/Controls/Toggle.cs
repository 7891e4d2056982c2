namespace Engine;

/// <summary>
/// A check box, on or off; of a group only one is on, like radio buttons. <see cref="Pressed"/> runs once per press of the player, after
/// the whole group has settled, also on the one that is on, never for code.
/// </summary>
public class Toggle : Component, IClick, IShowsState
{
    private static int lastSet;

    public readonly Handlers Pressed = new();
    /// <summary>0: stands alone, and each press switches it. Below 0: its group is those with the same parent.</summary>
    public int Group;
    /// <summary>Shown while it is on, and while it is off.</summary>
    public Widget? Mark, OffMark;

    [Filled] private bool value;
    private int setAs;

    public bool Value
    {
        get => value;
        set
        {
            this.value = value;
            setAs = ++lastSet;
            if (value) SwitchOthersOff();
            Show();
        }
    }

    /// <summary>The one of the group that is on.</summary>
    public static Toggle? AnyOn(int group) => World.Current.Interface.Toggles.Find(t => t.Group == group && t.value);

    public virtual void OnClick()
    {
        Value = Group != 0 || !value;
        Pressed.Call();
    }

    internal override void Register()
    {
        var toggles = World.Current.Interface.Toggles;
        toggles.Add(this);
        // While it was hidden another one may have been switched on: the later wish counts.
        if (value && Group != 0 && toggles.Exists(t => IsRival(t) && t.value && t.setAs > setAs)) value = false;
        if (value) SwitchOthersOff();
        Show();
    }

    internal override void Unregister() => World.Current.Interface.Toggles.Remove(this);

    void IShowsState.ShowState() => Show();

    private bool IsRival(Toggle other) =>
        other != this && other.Group == Group && (Group > 0 || other.Transform.Parent == Transform.Parent);

    private void SwitchOthersOff()
    {
        if (Group == 0 || Owner.World is null) return;
        foreach (var other in Owner.World.Interface.Toggles)
            if (IsRival(other) && other.value)
            {
                other.value = false;
                other.Show();
            }
    }

    private void Show()
    {
        if (Mark) Mark.Owner.IsActive = value;
        if (OffMark) OffMark.Owner.IsActive = !value;
    }
}
