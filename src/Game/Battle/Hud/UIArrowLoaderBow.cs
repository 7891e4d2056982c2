/// <summary>
/// The draw pad: press to draw, let go to shoot. A press that comes while the next arrow is being taken counts as soon as it lies on the string.
/// </summary>
public sealed class UIArrowLoaderBow : UIArrowLoader
{
    /// <summary>A finger that has moved less has not drawn.</summary>
    private const float c_fPullingValue = 0.2f;
    private const string DrawClip = "DrawPad";

    /// <summary>The bow on the pad; there while it can be drawn.</summary>
    public SceneObject feather;
    public Slider frameSlider;
    /// <summary>Takes the colours of the chosen arrow.</summary>
    public Sprite fxFrameSprite, featherActive;
    public SceneObject ReLoadEffect;
    /// <summary>How far the string is drawn, and the glow when that is all the way.</summary>
    public Sprite DrawRing;
    public SceneObject FullDraw;

    private ClipPlayer drawing;
    private l_ArrowResource? defaultArrowResource;
    private string activeFxName = "";
    private float pulledSeconds;
    private bool isDrawnByFinger, isKeyHeld, waitforShot;

    public override bool IsPulling => GameManager.CanGetInstance() && GameManager.I.IsPulling;
    public override bool IsBowDrop => isDrawnByFinger;

    /// <summary>Draws without the pad, until it is called with false.</summary>
    public void HoldString(bool isHeld)
    {
        isKeyHeld = isHeld;
        if (!isHeld) Release();
    }

    public override void Active()
    {
        feather.IsActive = Owner.IsActive = true;
        ReLoadEffect.IsActive = false;
        ReLoadEffect.IsActive = true;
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

    public override void UpdateDefaultResourceData(c_BattlePlayerSkill? plainArrow)
    {
        if (plainArrow is null) throw new Orin2ClientException("Null c_BattlePlayerSkill");
        defaultArrowResource = l_ArrowResource.Find(plainArrow.skillId) ?? throw new Orin2ClientException($"l_ArrowResource({plainArrow.skillId}) Not Found");
        ChangeArrowLoader(null);
    }

    public override void ChangeArrowLoader(l_ArrowResource? look)
    {
        look ??= defaultArrowResource!;
        featherActive.Colour = ColourOf(look.UiBowButtonNormalColor, "UiBowButtonNormalSpriteName", look);
        fxFrameSprite.Colour = ColourOf(look.UiBowBackgroundColor, "UiBowBackgroundSpriteName", look).WithAlpha(fxFrameSprite.Alpha);
        if (look.UiBowEffectName == activeFxName) return;
        if (activeFxName != "") EffectPlayer.I.TryEndEffect(activeFxName, "", 0);
        activeFxName = look.UiBowEffectName;
        EffectPlayer.I.TryStartEffect(activeFxName, fxFrameSprite.Transform, "", Vec3.Zero, 0);
    }

    protected override void OnCreated()
    {
        drawing = feather.Require<ClipPlayer>();
        ReLoadEffect.IsActive = false;
        frameSlider.DragEnded.Add(Release);
        BattleUIManager.I.UnstableShot += ShootNow;
        ShowDraw(0);
    }

    protected override void OnFrame()
    {
        pulledSeconds = IsPulling ? pulledSeconds + Clock.FrameTime : 0;
        ShowDraw(IsPulling && PlayerManager.I.RepPlayer is TheLocalBow { NeedTimeForPulling: > 0 and var needed } ? Maths.Clamp01(pulledSeconds / needed) : 0);
        var isFingerDown = frameSlider.Value > c_fPullingValue;
        if (IsPulling || waitforShot || !feather.IsActive || !isFingerDown && !isKeyHeld) return;
        SoundController.I.playOneShot("UI_Battle", "UI_Arrow_Pick", 0);
        BattleUIManager.I.PullBowTrigger();
        isDrawnByFinger = isFingerDown && IsPulling;
    }

    protected override void OnDestroyed() => BattleUIManager.I.UnstableShot -= ShootNow;

    private void ShootNow()
    {
        LetGo();
        Release();
    }

    /// <summary>Shoots at the end of the frame, once, and also when the pad is hidden meanwhile.</summary>
    private void Release()
    {
        isDrawnByFinger = false;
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

    private void LetGo()
    {
        frameSlider.Value = 0;
        isDrawnByFinger = isKeyHeld = false;
    }

    private void ShowDraw(float share)
    {
        DrawRing.FillAmount = share;
        FullDraw.IsActive = share == 1;
        drawing.SampleAt(DrawClip, share);
    }

    private static Colour ColourOf(string text, string what, l_ArrowResource look) =>
        text != "" ? Colour.Parse(text) : throw new Orin2ClientException($"{what} is Null or Empty. skillID:{look.SkillId}");
}
