namespace Game.Tutorial;

/// <summary>Before the first duel: what the shield is, and how to mend it.</summary>
public sealed class Tutorial_Popup_UseShield : BattleTipsPopup
{
    /// <summary>
    /// Not <see cref="TutorialCode.UseShield"/>: that is the bits of the lessons on skills and on the arena, so a player would get
    /// either those or these tips. Nothing else uses this one.
    /// </summary>
    private const TutorialCode OwnCode = TutorialCode.Battle;

    /// <summary>For so long a living opponent is kept waiting. Who has not read to the end finds the tips again next time.</summary>
    private const float Patience = 25;

    /// <summary>Who has had the arena's first chest has duelled before.</summary>
    public static bool IsDue => !TutorialManager.I.CheckTutorial(OwnCode) && !TutorialManager.I.CheckTutorial(TutorialCode.ArenaBox);

    public override EPopUpType Type => EPopUpType.Tutorial_Popup_UseShield;

    protected override TutorialCode Code => OwnCode;

    protected override void OnStarted()
    {
        if (!Rpc.I.IsLocalBattleRule) CallLater(BeginBattle, Patience);
    }
}
