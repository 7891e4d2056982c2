namespace Game.Lobby;

using static UI_MESSAGE;

public sealed partial class ItemEnchantForm
{
    /// <summary>No piece may be of a higher level than its rider.</summary>
    private bool HasReachedRider => Target.Elv >= Cache.Me.SelectedPlayer!.Level;

    public void ClickEnchant()
    {
        if (IsBusy || Chosen.Count == 0 || !CanPay(Plan.Cost)) return;
        if (IsStaged) Work(Rehearse(Plan.Result));
        else if (Chosen.Select(Doubt).FirstOrDefault(doubt => doubt is not null) is { } question)
            Tell(Text(question), E_BUTTONSTYLE.BUTTON_OKCLOSE, SendEnchant);
        else SendEnchant();
    }

    public void ClickImmediatelyEnchant()
    {
        if (IsBusy || InstantPrice == 0 || !CanPay(InstantPrice)) return;
        if (HasReachedRider)
        {
            SimpleToastPopup.Tell(EnchantNeedsRider);
            return;
        }
        var box = UIManager.I.ShowLabelOnlyPopup(Text(EnchantNow), Text(EnchantNowQuestion, Target.Elv + 1),
            E_BUTTONSTYLE.BUTTON_PRICE, E_LABELSTYLE.LABEL_ONLY, SendImmediatelyEnchant);
        if (box) box.SetPriceButtonString(ItemSubCategory.Gold, InstantPrice, Text(EnchantNow), false);
    }

    /// <summary>The question for a material that is better than the piece that it is to feed, or has cost the player something.</summary>
    private UI_MESSAGE? Doubt(vt_PlayerItem material) =>
        material.Quality > Target.Quality ? EnchantAboveClass
        : material.Rank > Target.Rank ? EnchantAboveRank
        : material.Elv > Target.Elv ? EnchantAboveLevel
        : ItemGrowth.IsStrengthened(material) ? ForgeUsesStrengthened
        : null;

    private void SendEnchant() => Work(Enchant(isInstant: false));
    private void SendImmediatelyEnchant() => Work(Enchant(isInstant: true));

    private IEnumerator Rehearse(vt_PlayerItem result)
    {
        yield return Anvil.Strike(_materialsPos);
        ShowStagedOutcome(result);
    }

    private IEnumerator Enchant(bool isInstant)
    {
        var order = isInstant
            ? new SmithOrder(end => ItemRpcHelper.EnchantImmediately(Target.ItemUiid, (_, failure) => end(failure)),
                static () => AchievementUtil.UpdateImmediatelyEnchantAchievement(null))
            : new SmithOrder(end => ItemRpcHelper.Enchant(Target.ItemUiid, ChosenUiids, (_, failure) => end(failure)),
                static () => AchievementUtil.IncreaseQuestCount(QuestCode.EnchantAnyGear, false, 1));
        yield return order.End();
        if (!order.IsDone) yield break;

        yield return Anvil.Strike(isInstant ? [] : _materialsPos);
        ShowOutcome();
        // No dialog is to cover the sparks.
        yield return Wait.Until(() => !Anvil.IsPlaying);
        QuestHelper.TellSuccess();
        if (!order.IsWhole) yield break;
        if (!Takes(Target)) ShowTopLevel();
        PayPushPopup.OpenIfPushed(this);
    }

    private void ShowTopLevel() => Root!.ShowPopUpType<MaxEnchantLvPopup>(EPopUpType.MaxEnchantLvPopup).OrNull()?.SetMaxEnchant(Target);

    /// <summary>If not, the player is offered what he lacks.</summary>
    private static bool CanPay(long gold)
    {
        var missing = UIHelper.GetDifferenceGoods(ItemSubCategory.Gold, gold);
        if (missing > 0) ShopDataHelper.ShowGoodsCharge(missing, ItemSubCategory.Gold);
        return missing <= 0;
    }
}
