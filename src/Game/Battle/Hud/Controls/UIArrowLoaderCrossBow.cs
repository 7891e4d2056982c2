namespace Game.Battle;

/// <summary>The crossbow's trigger: a press is a shot. Like the draw pad it stays in view while there is nothing to shoot.</summary>
public sealed class UIArrowLoaderCrossBow : UIArrowLoader
{
    /// <summary>The spanned crossbow on the pad; there while it is aimed. The empty one stands in its place meanwhile.</summary>
    public SceneObject feather, Empty;
    public Button featherBtn;
    /// <summary>Take the colour of the chosen bolt: the light that says that it can be shot, and the bolt itself.</summary>
    public Sprite featherActive, Bolt;
    /// <summary>Fill around the pad.</summary>
    public Sprite AimRing, ReloadRing;
    public SceneObject ReLoadEffect;

    /// <summary>Moves the waiting bolts up; none without a magazine.</summary>
    private PositionTween? arrowsAniTween;

    /// <summary>A shot was taken, and the next bolt is not there yet.</summary>
    public bool IsCoolTime { get; private set; }
    public bool IsBattleStart { get; private set; }

    public bool CanFire => IsBattleStart && !IsCoolTime && feather.InScene && featherBtn.IsOn && Clock.Scale != 0;

    public override void Active()
    {
        feather.IsActive = Owner.IsActive = featherBtn.IsOn = true;
        ReLoadEffect.Restart();
    }

    public override void InActive() => feather.IsActive = false;
    public override void Disable() => featherBtn.IsOn = false;

    /// <summary>Also after a shot of the automatic archer, who does not touch the pad.</summary>
    public override void BeginCoolTime() => IsCoolTime = true;
    public override void EndCoolTime() => IsCoolTime = false;

    public override void InvokeByReplay(ReplayManager.EUiKind kind)
    {
        if (kind == ReplayManager.EUiKind.CrossBow) Fire();
    }

    public void TutorialFire()
    {
        if (BattleTutorial.I.TutorialStart && !IsCoolTime) BattleUIManager.I.TouchCrossbowTrigger(false);
    }

    /// <summary>A finger or a key.</summary>
    public void Press()
    {
        if (CanFire && !ReplayManager.I.IsReplayMode) Fire();
    }

    protected override (string Effect, Transform Place) Wear(l_ArrowResource look)
    {
        Bolt.Colour = featherActive.Colour = ColourOf(look.UiCrossbowButtonNormalColor, "UiCrossbowButtonPushedSpriteName", look);
        return (look.UiCrossbowEffectName, featherBtn.Transform);
    }

    protected override void OnCreated()
    {
        var waiting = this.Child("Crossbow/ArrowGroup")!.Owner;
        waiting.IsActive = Cache.Room.Me?.Weapon?.weaponCategory != ItemSubCategory.Crossbow;
        arrowsAniTween = waiting.IsActive ? waiting.Require<PositionTween>() : null;
        feather.IsActive = ReLoadEffect.IsActive = false;
        featherBtn.Pressed.Add(Press);
        BattleAllEvent.EvtBattleStart += OnBattleStart;
        BattleAllEvent.EvtBattleEnd += OnBattleEnd;
    }

    protected override void OnFrame()
    {
        if (IsBattleStart) _time += Clock.FrameTime;
        var aim = BattleUIManager.BaseScene.AimZoom;
        Empty.IsActive = !feather.IsActive;
        featherActive.IsOn = Bolt.IsOn = !IsCoolTime;
        AimRing.FillAmount = !feather.IsActive ? aim.AimShare : IsCoolTime ? 0 : 1;
        ReloadRing.FillAmount = aim.ReloadShare;
    }

    protected override void OnDestroyed()
    {
        BattleAllEvent.EvtBattleStart -= OnBattleStart;
        BattleAllEvent.EvtBattleEnd -= OnBattleEnd;
    }

    private void OnBattleStart()
    {
        IsBattleStart = true;
        if (!BattleTutorial.I.TutorialStart) Owner.IsActive = true;
    }

    private void OnBattleEnd() => IsBattleStart = false;

    /// <summary>A press that nobody takes is not spent.</summary>
    private void Fire()
    {
        BattleTutorial.I.DidFullShot = true;
        if (!BattleUIManager.I.TouchCrossbowTrigger(true)) return;
        IsCoolTime = true;
        NoteShot();
        ChangeArrowLoader(null);
        if (arrowsAniTween && !BattleTutorial.I.TutorialStart) arrowsAniTween.Restart();
    }
}
