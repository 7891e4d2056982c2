namespace Game.Tutorial;

/// <summary>Shows the player where to press: a pointer with sparks, or a frame. It goes with the control on which it sits.</summary>
public sealed class Tutorial_Indicator : Component
{
    /// <summary>Pixels from a list's edge within which sparks, which nothing clips, would fly out of it.</summary>
    private const float particleSize = 20;
    private const int AbovePanel = 20;
    /// <summary>Between what is framed and its frame, so that no letter lies under it.</summary>
    private const int BoxMargin = 12;
    /// <summary>
    /// So near the window's right or lower edge the pointer comes from the other side; so near the left one stands the main screen's menu.
    /// </summary>
    private const float SideRim = 108, FootRim = 61;
    /// <summary>The share of a control's width, and the pixels, by which the pointer touches it beside the word in its middle.</summary>
    private const float Aside = 0.28f, Below = 18;
    /// <summary>How far it reaches below its tip.</summary>
    private const float Reach = 66;

    public SceneObject IndicatorObject, ParticleObject;
    public Panel IndicatorPanel, BoxPanel;
    public ParticleRenderqCtrl IndicatorParticle;
    public Sprite BoxSpr;
    public Transform Pointer;

    /// <summary>None where it sits on something else.</summary>
    public Button? PointedButton { get; private set; }

    private TouchListener? parentEventListener;
    private UIDraggablePanel2? draggablePanel;
    private Camera? uiCam;
    private Vec3 prePosition;
    /// <summary>What it points at. A row may give it its size only later.</summary>
    private Widget? control;

    /// <summary>Goes when the button is clicked.</summary>
    /// <param name="otherParent">Carries it in place of the button.</param>
    public static Tutorial_Indicator? CreateIndicator(Button? button, Transform? otherParent = null)
    {
        if (!button || Create(otherParent ? otherParent.Owner : button.Owner) is var made && !made) return null;
        if (otherParent) made.Transform.Position = button.Transform.Position;
        made.PointAt(button.Owner, true, true);
        made.draggablePanel = button.Above<UIDraggablePanel2>();
        made.PointedButton = button;
        button.Clicked.Add(made.OnDestroyButton);
        return made;
    }

    public static Tutorial_Indicator? CreateIndicator(ClickController? controller)
    {
        if (!controller) return null;
        var made = CreateIndicator(controller.Owner, true, true);
        if (made) made.draggablePanel = controller.Above<UIDraggablePanel2>();
        return made;
    }

    /// <summary>Goes when the listener is clicked.</summary>
    public static Tutorial_Indicator? CreateIndicator(TouchListener? listener)
    {
        if (!listener || CreateIndicator(listener.Owner, true, true) is var made && !made) return null;
        made.parentEventListener = listener;
        listener.Clicked += made.OnDestroyEventListener;
        return made;
    }

    public static Tutorial_Indicator? CreateIndicator(SceneObject? target, bool isOnIndicator, bool isOnParticle)
    {
        var made = Create(target);
        if (made) made.PointAt(target!, isOnIndicator, isOnParticle);
        return made;
    }

    public static Tutorial_Indicator? CreateOnlyIndicatorEffect(SceneObject? target, float size)
    {
        var made = Create(target);
        if (!made) return null;
        made.CheckPosition(target!, false, true, false);
        foreach (var sparks in made.IndicatorParticle.AllBelow<Particles>(true)) sparks.StartSize = size;
        return made;
    }

    public static Tutorial_Indicator? CreateBoxIndicator(SceneObject? target, int width, int height)
    {
        var made = Create(target);
        if (!made) return null;
        made.CheckPosition(target!, false, false, true);
        made.BoxSpr.Size = new(width + 2 * BoxMargin, height + 2 * BoxMargin);
        return made;
    }

    public void HideIndicator() => IndicatorObject.IsActive = false;

    /// <summary>Shows the chosen parts in front of the panel in which the object lies. Outside every panel nothing changes.</summary>
    public void CheckPosition(SceneObject target, bool isOnIndicator, bool isOnParticle, bool IsOnBox)
    {
        if (target.Above<Panel>() is var below && !below) return;
        IndicatorObject.IsActive = true;
        Raise(IndicatorPanel, isOnIndicator);
        Raise(BoxPanel, IsOnBox);
        IndicatorParticle.Owner.IsActive = isOnParticle;
        IndicatorParticle.m_SortingOrder = below.SortingOrder;

        void Raise(Panel panel, bool isShown)
        {
            (panel.Owner.IsActive, panel.Depth, panel.SortingOrder) = (isShown, below.Depth + AbovePanel, below.SortingOrder);
            panel.Refresh();
        }
    }

    public void Destory() => Owner.Destroy();

    protected override void OnFrame()
    {
        if (!uiCam || Transform.Position == prePosition) return;
        prePosition = Transform.Position;
        var (seen, window) = (uiCam.ToViewport(prePosition), uiCam.Above<InterfaceRoot>()!.Size);
        var (x, y) = (seen.X * window.X, seen.Y * window.Y);
        var side = x > window.X - SideRim ? -1 : 1;
        // From below it would hide the mark of the menu's next button.
        var isInMenu = x < SideRim && y < window.Y - FootRim;
        Pointer.LocalScale = new(side, y < FootRim || isInMenu ? -1 : 1, 1);
        Touch(side, isInMenu ? 0 : y - Reach);
        if (draggablePanel) ParticleObject.IsActive = IsWellInside(draggablePanel, uiCam);
    }

    protected override void OnDestroyed()
    {
        if (PointedButton) PointedButton.Clicked.Remove(OnDestroyButton);
        if (parentEventListener) parentEventListener.Clicked -= OnDestroyEventListener;
    }

    private static Tutorial_Indicator? Create(SceneObject? parent)
    {
        if (!parent) return null;
        var made = SceneObjectAllocator.AllocatePool(nameof(Tutorial_Indicator), SystemResourcePath.CommonUIAssetBundle, parent.Transform)
            .OrNull()?.Get<Tutorial_Indicator>();
        if (!made) return null;
        foreach (var part in made.AllBelow<Transform>(true)) part.Owner.Layer = parent.Layer;
        made.uiCam = UIManager.BaseScene.OrNull()?.UICam;
        // A widget's own place may be one of its corners.
        if (parent.Get<Widget>() is var widget && widget) made.Transform.Position = (widget.Corners[0] + widget.Corners[2]) / 2;
        return made;
    }

    private void PointAt(SceneObject target, bool isOnIndicator, bool isOnParticle)
    {
        HideIndicator();
        control = target.Get<Widget>();
        Touch(1, float.PositiveInfinity);
        CheckPosition(target, isOnIndicator, isOnParticle, false);
    }

    /// <param name="side">1 at the right of the middle, -1 at the left.</param>
    /// <param name="room">Below the pointer.</param>
    private void Touch(int side, float room)
    {
        var size = control ? control.Size : default;
        IndicatorObject.Transform.LocalPosition = new(side * Aside * size.X, -Math.Clamp(room, 0, control ? Below : 0));
    }

    private bool IsWellInside(UIDraggablePanel2 list, Camera camera)
    {
        var corners = list.Panel.Corners;
        var (at, low, high) = (camera.ToScreen(prePosition), camera.ToScreen(corners[0]), camera.ToScreen(corners[2]));
        return list.Movement switch
        {
            ScrollMovement.Horizontal => low.X + particleSize < at.X && at.X < high.X - particleSize,
            ScrollMovement.Vertical => low.Y + particleSize < at.Y && at.Y < high.Y - particleSize,
            _ => false,
        };
    }

    private void OnDestroyButton() => Destory();
    private void OnDestroyEventListener(SceneObject clicked) => Destory();
}
