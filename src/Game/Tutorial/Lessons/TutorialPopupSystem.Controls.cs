namespace Game.Tutorial;

/// <summary>
/// A step that waits for a press: its control is the only one that hears. The control is looked for in every frame until it is there,
/// and again when it has gone, so a screen need not tell the lesson that it has changed.
/// </summary>
public sealed partial class TutorialPopupSystem
{
    private const string SkipButton = "UI_Basic_Button_Skip_Btn";

    /// <summary>Only these are switched on again; others were off for their screen's own reasons.</summary>
    private readonly HashSet<BoxCollider> blocked = [];
    /// <summary>Of the top bar, whose ways out would else look as open as ever.</summary>
    private readonly HashSet<Button> greyed = [];
    private Tutorial_Indicator? Indicator, BoxIndicator;
    /// <summary>In a dialog that has just opened it is not laid out yet, so its frame follows its size.</summary>
    private Widget? framed;
    private Vec2 framedSize;
    /// <summary>The list that holds the control; it does not scroll meanwhile.</summary>
    private UIDraggablePanel2? heldList;
    private Handlers? clicks;
    private bool awaitsPress;
    private float missingFor;

    /// <summary>What the player is to press now.</summary>
    public SceneObject? TargetObject { get; private set; }

    public void Rebind()
    {
        if (!awaitsPress) return;
        RemoveAllActionAndIndicator();
        SetBoxColliderEnable();
    }

    public void SetBoxColliderEnable()
    {
        var control = GetBoxColliderEnable();
        TargetObject = control.OrNull()?.Owner;
        Block();
        if (control == null) return;
        if (blocked.Remove(control)) control.IsOn = true;
        (clicks = ClicksOf(control))!.Add(OnClickButton);
        (heldList = control.Above<UIDraggablePanel2>()).OrNull()?.IsOn = false;
        QuestHelper.HideIndicator();
        AddBoxIndicator();
        Indicator = Tutorial_Indicator.CreateIndicator(control.Owner, true, true);
    }

    public void RemoveAllActionAndIndicator()
    {
        clicks?.Remove(OnClickButton);
        heldList.OrNull()?.IsOn = true;
        Indicator.OrNull()?.Destory();
        BoxIndicator.OrNull()?.Destory();
        clicks = null;
        heldList = null;
        TargetObject = null;
        Indicator = null;
        BoxIndicator = null;
        framed = null;
    }

    public void RelieveBoxColiderEnable()
    {
        foreach (var collider in blocked) collider.OrNull()?.IsOn = true;
        blocked.Clear();
        foreach (var way in greyed) way.OrNull()?.IsOn = true;
        greyed.Clear();
    }

    private void AwaitPress()
    {
        (awaitsPress, missingFor) = (true, 0);
        SetBoxColliderEnable();
    }

    private void FollowScreen()
    {
        // Its screen may come after the step, too.
        if (framed ? framed.Size != framedSize : Step.BoxIndicator != "") AddBoxIndicator();
        if (TargetObject && TargetObject.InScene) Block();
        else if ((missingFor += Clock.RealFrameTime) < ControlPatience) Rebind();
        else TutorialManager.I.ForceStopTutorial();
    }

    /// <summary>Runs after the control's own handlers.</summary>
    private void OnClickButton()
    {
        if (TargetObject && TargetObject.Get<BoxCollider>() is var pressed && pressed) SwitchOff(pressed);
        awaitsPress = false;
        RemoveAllActionAndIndicator();
        NextStep();
    }

    private void Block()
    {
        foreach (var collider in Root.AllBelow<BoxCollider>())
            if (collider.Owner != TargetObject && collider.Owner.Name != SkipButton) SwitchOff(collider);
        foreach (var way in Root.topHud.OrNull()?.AllBelow<Button>() ?? [])
            if (way.IsOn && greyed.Add(way)) way.IsOn = false;
    }

    private void SwitchOff(BoxCollider collider)
    {
        if (collider.IsOn) blocked.Add(collider);
        collider.IsOn = false;
    }

    private BoxCollider? GetBoxColliderEnable()
    {
        var (name, place) = Split(Step.ObjectName);
        var named = Root.AllBelow<BoxCollider>().Where(part => part.Owner.Name == name && ClicksOf(part) is not null);
        return place is { } n ? named.ElementAtOrDefault(n).OrNull() ?? EntryOf(name, n) : named.LastOrDefault();
    }

    private void AddBoxIndicator()
    {
        var (name, place) = Split(Step.BoxIndicator);
        BoxIndicator.OrNull()?.Destory();
        framed = name == "" ? null : Root.AllBelow<Widget>().Where(part => part.Owner.Name == name).ElementAtOrDefault(place ?? 0);
        if (framed == null) return;
        framedSize = framed.Size;
        BoxIndicator = Tutorial_Indicator.CreateBoxIndicator(framed.Owner, (int)framedSize.X, (int)framedSize.Y);
    }

    /// <summary>None for what hears no click now.</summary>
    private static Handlers? ClicksOf(BoxCollider control) =>
        control.Get<Button>() is var button && button ? button.IsOn ? button.Clicked : null
        : control.Get<Toggle>().OrNull()?.Pressed ?? control.Get<ClickController>().OrNull()?.Clicked;

    /// <summary>A list goes by the name of its frame.</summary>
    private static BoxCollider? EntryOf(string listName, int index) => Root.AllBelow<UIDraggablePanel2>()
        .Where(list => list.Owner.Name == listName || list.Transform.Parent!.Owner.Name == listName)
        .SelectMany(list => list.ItemList).Where(item => item.Index == index)
        .SelectMany(item => item.Target.AllBelow<BoxCollider>()).FirstOrDefault(part => ClicksOf(part) is not null);

    private static (string Name, int? Place) Split(string entry) =>
        entry.Split('/') is [var name, var number] && int.TryParse(number, out var place) ? (name, place) : (entry, null);
}
