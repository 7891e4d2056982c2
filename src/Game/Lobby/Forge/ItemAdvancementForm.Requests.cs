namespace Game.Lobby;

using static UI_MESSAGE;

public sealed partial class ItemAdvancementForm
{
    /// <summary>Between the breaking or mixing of one material and the next, so that the counts can be seen to move.</summary>
    private const float MaterialPause = 0.1f;

    public void ClickAdvancementItem()
    {
        if (IsBusy || _EvolutionInfo is not { } row) return;
        if (Chosen.Count != row.NeedItemCount)
            Tell(EquipHelper.GetAdvancementEquipList(Target).Count < row.NeedItemCount
                ? Text(AdvanceEquipNotEnough)
                : Text(ForgeChoosePieces, Chosen.Count, row.NeedItemCount));
        else if (!IsStaged && !HasMaterials(row)) ShowTipPopup(AdvanceMaterialNotEnough);
        else if (!UIHelper.IsEnoughGoods(ItemSubCategory.Gold, row.CoinCount)) ShowTipPopup(AdvanceGoldNotEnough);
        else Work(IsStaged ? Rehearse() : EvolveOnce());
    }

    public void ClickAllAdvancement()
    {
        if (IsBusy || !Takes(Target)) return;
        Tell(Text(AdvanceTip), E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, GotoAllAdvancement).OrNull()
            ?.SetOkCancelButtonLabel(Text(UIInven_EquipTab_11), Text(NoticePopup_01));
    }

    public void GotoAllAdvancement() => Work(OneClick());

    private static bool HasMaterials(l_Evolution row) => EvolutionChain.Owned(row.MaterialId1) >= row.MaterialCount1
        && EvolutionChain.Owned(row.MaterialId2) >= row.MaterialCount2;

    private IEnumerator Rehearse()
    {
        var former = Target;
        yield return Anvil.Strike(_materialsPos);
        if (!IsStaged) yield break;
        ShowStagedOutcome(ItemGrowth.Evolved(former)!);
        HandleEvolutionResult(former);
    }

    private IEnumerator EvolveOnce()
    {
        var former = Target.CloneItem();
        var order = Evolve(Target, ChosenUiids);
        yield return order.End();
        if (!order.IsDone) yield break;

        yield return Anvil.Strike(_materialsPos);
        ShowOutcome();
        // A new screen would close the box that tells why the bag did not come.
        if (order.IsWhole && (CanPlayAnim(Type) || Target.Rank == (int)ItemRank.Legend)) HandleEvolutionResult(former);
        else
        {
            SimpleToastPopup.Tell(LvupTitleString);
            QuestHelper.TellSuccess();
        }
    }

    /// <summary>Step by step, each after the answer to the one before. It ends with the screen.</summary>
    private IEnumerator OneClick()
    {
        ShowOutcome();
        var former = Target.CloneItem();
        while (Target.Rank < (int)ItemRank.Legend)
        {
            var step = EvolutionChain.UpRank(Target);
            if (step is EvolutionChain.Lack lack)
            {
                ShowTipPopup(lack.Tip);
                yield break;
            }
            var order = Send(step);
            yield return order.End();
            if (order.IsDone) yield return step is EvolutionChain.Evolve ? Anvil.Strike([]) : Wait.Seconds(MaterialPause);
            ShowOutcome();
            if (!order.IsWhole) yield break;
        }
        HandleEvolutionResult(former);
    }

    private static SmithOrder Send(EvolutionChain.Step step) => step switch
    {
        EvolutionChain.Evolve(var piece, var others) => Evolve(piece, others),
        EvolutionChain.Disassemble(var itemId) => new(end => ItemRpcHelper.Break(itemId, 1, (_, failure) => end(failure))),
        EvolutionChain.Compose(var wantedId) => new(end => ItemRpcHelper.Mix(wantedId, 1, (_, failure) => end(failure))),
        _ => throw new ArgumentOutOfRangeException(nameof(step)),
    };

    /// <summary>The piece may be worn, and looks different afterwards.</summary>
    private static SmithOrder Evolve(vt_PlayerItem piece, List<long> others) =>
        new(end => ItemRpcHelper.Evolution(piece.ItemUiid, others, (_, failure) => end(failure)), PresetDataHelper.RefreshEquipItem);

    private void HandleEvolutionResult(vt_PlayerItem former) =>
        (Root!.ShowFormType(EFormType.ItemAdvanceResultForm, false) as ItemAdvanceResultForm).OrNull()
            ?.SetAdvanceItem(Target, former);

    /// <summary>Only gold is to be had in the shop.</summary>
    private static void ShowTipPopup(UI_MESSAGE tip)
    {
        if (tip != AdvanceGoldNotEnough) Tell(Text(tip));
        else Tell(Text(tip), E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, GotoStoreShop).OrNull()
            ?.SetOkCancelButtonLabel(Text(AdvanceGotoStore), Text(NoticePopup_01));
    }

    private static void GotoStoreShop() => ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.Money), 0);
}
