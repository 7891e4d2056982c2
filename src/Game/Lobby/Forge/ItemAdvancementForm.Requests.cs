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
        else if (!IsStaged && EvolutionChain.MissingMaterial(row) is { } missing) ShowTipPopup(AdvanceMaterialNotEnough, missing);
        else if (!UIHelper.IsEnoughGoods(ItemSubCategory.Gold, row.CoinCount)) ShowTipPopup(AdvanceGoldNotEnough);
        else if (IsStaged) Work(Rehearse());
        else if (Chosen.Exists(ItemGrowth.IsStrengthened)) Tell(Text(ForgeUsesStrengthened), E_BUTTONSTYLE.BUTTON_OKCLOSE, SendEvolution);
        else SendEvolution();
    }

    public void ClickAllAdvancement()
    {
        if (IsBusy || !Takes(Target)) return;
        Tell(Text(AdvanceTip), E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, GotoAllAdvancement).OrNull()
            ?.SetOkCancelButtonLabel(Text(UIInven_EquipTab_11), Text(NoticePopup_01));
    }

    public void GotoAllAdvancement() => Work(OneClick());

    private void SendEvolution() => Work(EvolveOnce());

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
                ShowTipPopup(lack.Tip, lack.MaterialId);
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

    /// <summary>Offers the way to the shop for what it sells: gold, and the simple materials.</summary>
    private static void ShowTipPopup(UI_MESSAGE tip, int? materialId = null)
    {
        var way = tip == AdvanceGoldNotEnough ? GotoStoreShop : ShopDataHelper.WayTo(materialId);
        if (way is null) Tell(Text(tip));
        else Tell(Text(tip), E_BUTTONSTYLE.BUTTON_GOTOMATERIAL, way).OrNull()
            ?.SetOkCancelButtonLabel(Text(AdvanceGotoStore), Text(NoticePopup_01));
    }

    private static void GotoStoreShop() => ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.Money), 0);
}
