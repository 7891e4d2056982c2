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

    private float pulledSeconds;

    protected override (string Effect, Transform Place) Wear(l_ArrowResource look)
    {
        Arrow.Colour = featherActive.Colour = ColourOf(look.UiBowButtonNormalColor, "UiBowButtonNormalSpriteName", look);
        fxFrameSprite.Colour = ColourOf(look.UiBowBackgroundColor, "UiBowBackgroundSpriteName", look);
        return (look.UiBowEffectName, fxFrameSprite.Transform);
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
}
