namespace Game.Tutorial;

/// <summary>Dims the screen and lifts some things out of the dark, until one of them is pressed.</summary>
public sealed class TutorialMask : Component
{
    private const string ScreenButton = "TutorialMaskScreenButton";
    private static readonly Rect NoHole = new(-10, -10, 1, 1);

    public UIMaskTexture maskTexture;
    /// <summary>What is lifted stands below it.</summary>
    public Panel ButtonParent;
    public bool ScreenTouch;

    /// <summary>Each puts back one thing that the mask has changed.</summary>
    private readonly List<Action> undo = [];
    private BaseFormScene root = null!;
    private Action? OnDestoryCallback;

    /// <param name="isButtonBlock">No other button hears meanwhile.</param>
    /// <param name="isMask">The dark has a hole where the button is.</param>
    public static TutorialMask CreateMask(Button button, bool isButtonBlock, bool isMask)
    {
        var mask = Make(UIManager.BaseScene!.currentForm!.Transform);
        if (isButtonBlock) mask.root.GetButtonAndBlock<Button>(button.Owner.Name);
        if (isMask) mask.maskTexture.ClipRect = mask.HoleFor(button.Require<BoxCollider>());
        mask.EndBy(button.Clicked);
        mask.Lift(button.Owner);
        return mask;
    }

    public static TutorialMask CreateMask(MaskObjectList list, Action? onDestroyed)
    {
        var mask = Make(UIManager.BaseScene!.Transform);
        (mask.OnDestoryCallback, mask.ScreenTouch) = (onDestroyed, list.TouchNext);
        mask.root.GetButtonAndBlock<Button>(ScreenButton);
        mask.root.GetButtonAndBlock<Toggle>("");
        foreach (var entry in list.objs)
        {
            var lifted = entry.IsScrollPanel || entry.IsScrollItem ? mask.Hold(entry) : entry.Obj;
            mask.Lift(entry.IsButtonBlock ? mask.Offer(lifted, entry.ButtonName) : lifted);
        }
        return mask;
    }

    public void OnScreenTouch()
    {
        if (ScreenTouch) DestoryMask();
    }

    public void DestoryMask()
    {
        undo.ForEach(step => step());
        undo.Clear();
        Owner.IsActive = false;
        Owner.Destroy();
        BaseDialog.RunOnce(ref OnDestoryCallback);
    }

    protected override void OnDisabled() => root.OrNull()?.AllRelieveButtonBlock();

    private static TutorialMask Make(Transform parent)
    {
        var mask = SceneObjectAllocator.ResAllocate("Prefab/UI/TutorialMask", parent)!.Require<TutorialMask>();
        (mask.root, mask.maskTexture.ClipRect) = (UIManager.BaseScene!, NoHole);
        return mask;
    }

    private Rect HoleFor(BoxCollider area)
    {
        var corner = (area.Transform.Position - root.Transform.Position) / root.Transform.LocalScale.X + area.Centre - area.Size / 2;
        return new(corner.X + maskTexture.Size.X / 2, corner.Y + maskTexture.Size.Y / 2, area.Size.X, area.Size.Y);
    }

    /// <summary>Keeps a list from scrolling, and answers what of it is lifted.</summary>
    private SceneObject Hold(MaskObject entry)
    {
        var list = entry.Obj.Require<UIDraggablePanel2>();
        var (panel, before) = (list.Panel, (list.Panel.SortingOrder, list.Panel.Depth));
        list.IsOn = false;
        undo.Add(() => (list.IsOn, (panel.SortingOrder, panel.Depth)) = (true, before));
        if (entry.IsScrollItem) return list.ItemList[entry.ScrollItemIndex].Target;
        (panel.SortingOrder, panel.Depth) = (ButtonParent.SortingOrder, ButtonParent.Depth);
        return entry.Obj;
    }

    /// <summary>Makes a control the way out, and answers its object.</summary>
    private SceneObject Offer(SceneObject holder, string buttonName)
    {
        var button = buttonName == "" ? holder.Get<Button>() : holder.AllBelow<Button>().FirstOrDefault(it => it.Owner.Name == buttonName);
        if (button)
        {
            (holder, button.IsOn) = (button.Owner, true);
            root.SetButtonEnable<Toggle>(holder.Name);
            QuestHelper.ShowIndicator(button);
            EndBy(button.Clicked);
            // The button's own handlers find it back in its place.
            button.Clicked.Reverse();
        }
        if (holder.Get<TouchListener>() is var listener && !listener) return holder;
        QuestHelper.ShowIndicator(listener);
        root.GetButtonAndBlock<Button>("");
        listener.Clicked += End;
        undo.Add(() => listener.Clicked -= End);
        return holder;

        void End(SceneObject clicked) => DestoryMask();
    }

    private void EndBy(Handlers clicks)
    {
        clicks.Add(DestoryMask);
        undo.Add(() => clicks.Remove(DestoryMask));
    }

    /// <summary>An empty widget keeps its place in a row meanwhile.</summary>
    private void Lift(SceneObject lifted)
    {
        var home = lifted.Transform.Parent!;
        var following = home.Children.SkipWhile(child => child != lifted.Transform).Skip(1).ToList();
        var gap = new SceneObject("Gap").Add<Widget>();
        gap.Size = lifted.Get<Widget>().OrNull()?.Size ?? default;
        lifted.Transform.MoveUnder(ButtonParent.Transform, true);
        Seat(gap.Transform);
        undo.Insert(0, () =>
        {
            gap.OrNull()?.Owner.DestroyNow();
            if (lifted && home) Seat(lifted.Transform);
        });

        // What is moved in stands last, so those that followed are moved in after it.
        void Seat(Transform first)
        {
            foreach (var child in following.Where(child => child && child.Parent == home).Prepend(first).ToList())
            {
                child.MoveUnder(ButtonParent.Transform, true);
                child.MoveUnder(home, true);
            }
        }
    }
}
