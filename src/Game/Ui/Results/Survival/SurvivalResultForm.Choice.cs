namespace Game.Ui;

using static SurvivalUtil;
using LastState = BattleEndEventController.LastState;

/// <summary>What the player takes from a fight before he rides on: one of two cards, and perhaps a piece of the other's gear.</summary>
public sealed partial class SurvivalResultForm
{
    /// <summary>Seconds after which the way out is shown.</summary>
    private const float ChoicePatience = 10;

    /// <summary>The loot, to choose from.</summary>
    public SceneObject obj_SelectItemView;
    public UIDraggablePanel2 scroll_SelectItem;

    /// <summary>1 or 2; 0 while none is chosen.</summary>
    private int selectButtonIndex;
    private int selectItemId, selectChangeItemIndex = -1;
    /// <summary>The chosen card is the one that offers it.</summary>
    private bool takesLoot;

    /// <summary>The choice is on its way: the cards are no longer heard.</summary>
    public bool IsEndSceneStarting { get; private set; }

    /// <param name="changesItem">The card offers the loot.</param>
    public void SetSelectButtonIndex(int card, bool changesItem)
    {
        (selectButtonIndex, takesLoot) = (card, changesItem);
        ShowSelectItemView(changesItem);
    }

    /// <summary>The player goes on, or his time is over.</summary>
    public void OnNextButton() => StartEndCutScene();

    private void ShowSelectItemView(bool isShown)
    {
        obj_SelectItemView.IsActive = isShown;
        if (!isShown)
        {
            selectChangeItemIndex = -1;
            return;
        }
        var loot = survivalResult.RootableItemList ?? [];
        scroll_SelectItem.Fill<SurvivalChangeListItem>(loot.Count, (row, i) =>
        {
            row.SetInfo(Get_MyItem(loot[i].Item.SubCategory), loot[i], OnSelectChangeItemButton);
            row.SetActive(i == selectChangeItemIndex);
        });
    }

    private void OnSelectChangeItemButton(SurvivalChangeListItem chosen, int itemId)
    {
        (selectItemId, selectChangeItemIndex) = (itemId, chosen.ListItem!.Index);
        foreach (var row in scroll_SelectItem.Rows<SurvivalChangeListItem>()) row.SetActive(row == chosen);
        tabView.OrNull()?.SetSelectItem(survivalResult.RootableItemList[selectChangeItemIndex]);
    }

    private void StartEndCutScene()
    {
        if (IsEndSceneStarting) return;
        IsEndSceneStarting = true;
        ShowSelectItemView(false);
        tabView.OrNull()?.SetButtonLock();
        if (selectButtonIndex == 0 || takesLoot && selectItemId == 0)
        {
            (selectButtonIndex, takesLoot) = (1, false);
            tabView.OrNull()?.OnLeftButtonCompulsion();
        }
        Set_SurvivalChoiceState(SURVIVAL_CHOICE.CHOICE);
        Rpc.I.SurvivalBattleRpc.SurvivalResultChoice(selectButtonIndex, selectItemId, SurvivalResultChoiceResult);
    }

    private void SurvivalResultChoiceResult(Exception? failure)
    {
        if (!this) return;
        // A choice that comes too late for the run changes nothing: the matching room tells how that has ended.
        if (failure is null || HasSurvivalBattleResult)
        {
            if (takesLoot) Wear(survivalResult.RootableItemList.Find(item => item.ItemId == selectItemId)!);
            StartRoutine(RideOn());
            return;
        }
        // The message may be closed without an answer.
        bottomObj.IsActive = true;
        if (failure is Orin2Exception) RpcExceptionHandling.ShowCommonPopup(failure, OnExitButton);
        else SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Battle_NetworkError), OnExitButton);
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
