namespace Game.Battle;

using EUiKind = ReplayManager.EUiKind;

/// <summary>
/// The draw pad: press to draw, let go to shoot. It stays in view between two arrows, and a press that comes meanwhile counts as soon as
/// the next one lies on the string.
/// </summary>
public sealed partial class UIArrowLoaderBow : UIArrowLoader
{
    /// <summary>A finger that has moved less has not drawn.</summary>
    private const float c_fPullingValue = 0.2f;

    /// <summary>The bow on the pad; there while it can be drawn.</summary>
    public SceneObject feather;
    public Slider frameSlider;
    public Button featherbutton;
    public SceneObject ReLoadEffect;

    private bool IsDrag, isSmartBowPulling, waitforShot, isButtonReady = true;

    public override bool IsPulling => GameManager.CanGetInstance() && GameManager.I.IsPulling;
    public override bool IsBowDrop => IsDrag;

    /// <summary>An arrow lies on the string, and nobody has hold of it.</summary>
    public bool CanDraw => feather.InScene && !IsPulling && !waitforShot;

    /// <summary>A key or a device has the string; the finger has no say meanwhile.</summary>
    public void ActiveSmartBowPulling(bool isPulling) => isSmartBowPulling = isPulling;

    public override void Active()
    {
        feather.IsActive = Owner.IsActive = isButtonReady = true;
        ReLoadEffect.Restart();
        _time = 0;
        GameManager.I.IsPulling = false;
    }

    public override void InActive()
    {
        feather.IsActive = false;
        LetGo();
    }

    public override void Disable()
    {
        InActive();
        if (!waitforShot) GameManager.I.IsPulling = false;
    }

    public override void InvokeByReplay(EUiKind kind)
    {
        switch (kind)
        {
            case EUiKind.BowPull:
                Highlight(true);
                BattleUIManager.I.PullBowTrigger();
                break;
            case EUiKind.BowRelease:
                Highlight(false);
                NoteShot();
                BattleUIManager.I.ReleaseBowTrigger();
                break;
            case EUiKind.Sound_Press or EUiKind.Sound_Pick when isButtonReady:
                isButtonReady = false;
                BattleUISoundPlayer.PlayArrowPickSound();
                break;
            case EUiKind.Sound_Click or EUiKind.Sound_Hover:
                isButtonReady = true;
                break;
        }
    }

    protected override void OnCreated()
    {
        ReLoadEffect.IsActive = false;
        frameSlider.DragEnded.Add(LiftFinger);
        featherbutton.Pressed.Add(() => Highlight(true));
        featherbutton.Released.Add(() => Highlight(false));
        BattleUIManager.I.UnstableShot += ShootNow;
        Highlight(false);
    }

    protected override void OnFrame()
    {
        if (IsPulling) _time += Clock.FrameTime;
        ShowDraw();
        if (isSmartBowPulling || !CanDraw || frameSlider.Value <= c_fPullingValue || ReplayManager.I.IsReplayMode) return;
        InvokeByReplay(EUiKind.Sound_Press);
        BattleUIManager.I.PullBowTrigger();
        IsDrag = IsPulling;
    }

    protected override void OnDestroyed() => BattleUIManager.I.UnstableShot -= ShootNow;

    private void LiftFinger()
    {
        if (isSmartBowPulling) LetGo();
        else Release();
    }

    /// <summary>A device that has gone out of reach must not keep the string.</summary>
    private void ShootNow()
    {
        (frameSlider.Value, isSmartBowPulling) = (0, false);
        Release();
    }

    /// <summary>Shoots at the end of the frame, once, and also when the pad is hidden meanwhile.</summary>
    private void Release()
    {
        if (ReplayManager.I.IsReplayMode)
        {
            LetGo();
            return;
        }
        NoteShot();
        IsDrag = false;
        if (waitforShot) return;
        waitforShot = true;
        GameManager.I.StartRoutine(Shoot());
    }

    private IEnumerator Shoot()
    {
        yield return Wait.FrameEnd;
        waitforShot = false;
        if (this) LetGo();
        if (GameManager.I.IsPulling) BattleUIManager.I.ReleaseBowTrigger();
    }

    private void LetGo() => (frameSlider.Value, IsDrag) = (0, false);
}
