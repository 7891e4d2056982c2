namespace Game.Ui;

using static SurvivalUtil;
using LastState = BattleEndEventController.LastState;

/// <summary>What the player takes from a fight before he rides on: one of two cards, and perhaps a piece of the other's gear.</summary>
public sealed partial class SurvivalResultForm
{
    /// <summary>Seconds after which the way out is shown.</summary>
    private const float ChoicePatience = 10;

    /// <summary>1 or 2; 0 while none is chosen.</summary>
    private int selectButtonIndex;

    /// <summary>The choice is on its way: the cards are no longer heard.</summary>
    public bool IsEndSceneStarting { get; private set; }

    /// <param name="changesItem">The card offers the loot.</param>
    public void SetSelectButtonIndex(int card, bool changesItem)
    {
        selectButtonIndex = card;
    }

    /// <summary>The player goes on, or his time is over.</summary>
    public void OnNextButton() => StartEndCutScene();

    private void StartEndCutScene()
    {
        if (IsEndSceneStarting) return;
        IsEndSceneStarting = true;
        tabView.OrNull()?.SetButtonLock();
        if (selectButtonIndex == 0)
        {
            selectButtonIndex = 1;
            tabView.OrNull()?.OnLeftButtonCompulsion();
        }
        Set_SurvivalChoiceState(SURVIVAL_CHOICE.CHOICE);
        Rpc.I.SurvivalBattleRpc.SurvivalResultChoice(selectButtonIndex, 0, SurvivalResultChoiceResult);
    }

    private void SurvivalResultChoiceResult(Exception? failure)
    {
        if (!this) return;
        // A choice that comes too late for the run changes nothing: the matching room tells how that has ended.
        if (failure is null || HasSurvivalBattleResult)
        {
            StartRoutine(RideOn());
            return;
        }
        // The message may be closed without an answer.
        bottomObj.IsActive = true;
        RpcExceptionHandling.ShowCommonPopup(failure, OnExitButton);
    }

    /// <summary>The server tells when everybody has chosen. The player need not wait for one that has forgotten him.</summary>
    private IEnumerator RideOn()
    {
        var patience = Clock.Now + ChoicePatience;
        yield return Wait.Until(() => IsDue() || Clock.Now > patience);
        if (!IsDue()) bottomObj.IsActive = true;
        yield return Wait.Until(IsDue);
        yield return GotoNextPlay(LastState.Match);

        static bool IsDue() =>
            eSurvivalChoiceState == SURVIVAL_CHOICE.CHOICE_COMPLETE || HasSurvivalBattleResult || SurvivalManager.I.IsServerGone;
    }
}
