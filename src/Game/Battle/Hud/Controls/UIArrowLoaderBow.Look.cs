namespace Game.Battle;

/// <summary>What the pad shows: the arrow in hand, how far it is drawn, and how soon the next one comes.</summary>
public sealed partial class UIArrowLoaderBow
{
    /// <summary>Take the colours of the chosen arrow: the ground of the pad, the light under a finger, and the arrow itself.</summary>
    public Sprite fxFrameSprite, featherActive, Arrow;
    /// <summary>Fill around the pad.</summary>
    public Sprite DrawRing, ReloadRing;
    /// <summary>The string is drawn all the way; the arm begins to shake; there is no arrow yet.</summary>
    public SceneObject FullDraw, Tiring, Empty;

    private l_ArrowResource? defaultArrowResource;
    private string activeFxName = "";
    private float pulledSeconds;

    public override void UpdateDefaultResourceData(c_BattlePlayerSkill? plainArrow)
    {
        if (plainArrow is null) throw new Orin2ClientException("Null c_BattlePlayerSkill");
        defaultArrowResource = l_ArrowResource.Find(plainArrow.skillId) ?? throw new Orin2ClientException($"l_ArrowResource({plainArrow.skillId}) Not Found");
        ChangeArrowLoader(null);
    }

    public override void ChangeArrowLoader(l_ArrowResource? look)
    {
        look ??= defaultArrowResource!;
        Arrow.Colour = featherActive.Colour = ColourOf(look.UiBowButtonNormalColor, "UiBowButtonNormalSpriteName", look);
        fxFrameSprite.Colour = ColourOf(look.UiBowBackgroundColor, "UiBowBackgroundSpriteName", look);
        if (look.UiBowEffectName == activeFxName) return;
        if (activeFxName != "") EffectPlayer.I.TryEndEffect(activeFxName, "", 0);
        activeFxName = look.UiBowEffectName;
        EffectPlayer.I.TryStartEffect(activeFxName, fxFrameSprite.Transform, "", Vec3.Zero, 0);
    }

    /// <summary>Who has not had his first lesson sees the light all the time.</summary>
    private void Highlight(bool isTouched) => featherActive.IsOn = isTouched || !Cache.Me.Account.IsFinishedTutorial;

    private void ShowDraw()
    {
        var bow = PlayerManager.I.RepPlayer as TheLocalBow;
        pulledSeconds = IsPulling ? pulledSeconds + Clock.FrameTime : 0;
        var share = bow is { NeedTimeForPulling: > 0 and var needed } ? Maths.Clamp01(pulledSeconds / needed) : 0;
        DrawRing.FillAmount = share;
        feather.Require<ClipPlayer>().SampleAt("DrawPad", share);
        Tiring.IsActive = IsPulling && bow?.StateNow == TheLocalBow.SkillState.UNSTABLE_AIM;
        FullDraw.IsActive = share == 1 && !Tiring.IsActive;
        Empty.IsActive = !feather.IsActive;
        ReloadRing.FillAmount = BattleUIManager.BaseScene.AimZoom.ReloadShare;
    }

    private static Colour ColourOf(string text, string what, l_ArrowResource look) =>
        text != "" ? Colour.Parse(text) : throw new Orin2ClientException($"{what} is Null or Empty. skillID:{look.SkillId}");
}
