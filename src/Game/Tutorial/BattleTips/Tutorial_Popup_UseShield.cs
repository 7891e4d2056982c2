namespace Game.Tutorial;

/// <summary>Before the first duel: what the shield is, and how to mend it.</summary>
public sealed class Tutorial_Popup_UseShield : BattleTipsPopup
{
    public override EPopUpType Type => EPopUpType.Tutorial_Popup_UseShield;

    protected override TutorialCode Code => TutorialCode.UseShield;
}
