namespace Game.Tutorial;

/// <summary>Before the first great beast: how to break off its attacks, and how to break its parts.</summary>
public sealed class Tutorial_Popup_BossBattle : BattleTipsPopup
{
    public override EPopUpType Type => EPopUpType.Tutorial_Popup_BossBattle;

    protected override TutorialCode Code => TutorialCode.SkillCancel;
}
