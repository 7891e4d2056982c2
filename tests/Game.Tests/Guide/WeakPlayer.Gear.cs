using Game.Tests.Balance;

namespace Game.Tests.Guide;

/// <summary>The quests in the bag: he fetches his mail, puts on what is better, and takes the rest to the smith.</summary>
public sealed partial class WeakPlayer
{
    /// <summary>The smith lacks something that the next stage may bring.</summary>
    private bool needsLoot;

    private const int FoodMoney = 600;

    /// <summary>He was advised to grow, and has not yet.</summary>
    private bool isBeaten;

    private static bool IsOnGear => QuestGoal.Of(Goal).Place == QuestPlace.Bag && Quest is { Completed: false } && QuestHelper.IsOn(Goal);
    private bool WorksOnGear => isBeaten || IsOnGear;
    private bool HasMail => WorksOnGear && Saved.Gifts.Count > 0;
    private bool HasErrand => HasMail || needsLoot || isBeaten || starsToWin.Count > 0;

    /// <summary>To strengthen: his weapon first, then what has the lowest level. To evolve: what can be.</summary>
    private vt_PlayerItem Workpiece => isBeaten
        ? Campaigner.Worn.OrderBy(item => item.Elv - (item == Campaigner.Weapon ? 2 : 0)).FirstOrDefault(CanStrengthen) ?? Campaigner.Weapon
        : Campaigner.Worn.Concat(Goal == QuestCode.LimitBreak ? Me.ListPlayerItem.FindAll(item => item.IsEquipment) : [])
        .Where(item => item.Rank == (int)ItemRank.Normal && ItemGrowth.Grows(item))
        .OrderByDescending(item => EvolutionChain.UpRank(item) is not EvolutionChain.Lack).FirstOrDefault() ?? Campaigner.Weapon;

    private void SetOutOnErrand()
    {
        if (!HasMail && !isBeaten && starsToWin.TryPeek(out var stage))
        {
            PVEDataHelper.DirectGoStage(stage);
            Root.ShowFormTypeToAsync(EFormType.PVEChapterForm, null);
        }
        else Click(HasMail ? TutorialButtonName.PostButton
            : isBeaten ? Root.GetButton(TutorialButtonName.InvenButton) ? TutorialButtonName.InvenButton : "recyclableBtn"
            : Root.GetButton("QuietCampaign") ? "QuietCampaign" : "GoldenCampaign");
    }

    private void WorkOnGear(InventoryForm bag)
    {
        var better = Me.ListPlayerItem.Find(item => item.IsEquipment && Campaigner.Wants(item.Item)
            && item.Item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor);
        if (better is not null)
        {
            Click(Show(bag, better)._btnEquipOn);
            return;
        }
        isBeaten &= CanStrengthen(Workpiece);
        if (!WorksOnGear) return;
        var (piece, work) = (Workpiece, isBeaten || Goal == QuestCode.EnchantAnyGear ? "UI_Basic_Button_Enchant_On" : "Advancement");
        if (!Campaigner.Worn.Contains(piece))
        {
            Click(Show(bag, piece), work);
            return;
        }
        Click(bag.Gear.AllBelow<EquipSlot>()
            .First(slot => slot.Category == piece.Item.MainCategory
                && (slot.Kind == ItemSubCategory.None || slot.Kind == piece.Item.SubCategory))
            .Card.Card!.Owner);
        Click(work);
    }

    private static bool CanStrengthen(vt_PlayerItem piece) => piece.Elv < Me.SelectedPlayer!.Level
        && ItemGrowth.NextLevelOf(piece) is { } step && step.OnlyCoinCount + FoodMoney <= Me.SelectedPlayer.Gold;

    /// <returns>Its half of the details.</returns>
    private ItemDetailInfoPopup_RightItem Show(InventoryForm bag, vt_PlayerItem spare)
    {
        Click(bag._tabs[spare.Item.MainCategory == ItemMainCategory.Weapon ? 0 : 1].Owner);
        ClickCard(bag.Shelf, bag.Shelf.Items.FindIndex(item => item.ItemUiid == spare.ItemUiid));
        return Root.AllBelow<ItemDetailInfoPopup_RightItem>().First(page => page.PlayerItem?.ItemUiid == spare.ItemUiid);
    }

    private void Smith(ForgeForm forge)
    {
        if (forge.IsBusy) return;
        if (forge is not ItemAdvancementForm evolving)
        {
            isBeaten &= CanStrengthen(forge.Target);
            if (!WorksOnGear) return;
            // Before something has evolved he keeps what it may need.
            var bench = (ItemEnchantForm)forge;
            Click(Goal != QuestCode.LimitBreak && bench._EnchantBtn.IsOn ? "_EnchantBtn"
                : Goal != QuestCode.LimitBreak && bench.FillButton.IsOn ? "FillButton"
                : "_ImmediatelyEnchantBtn");
            return;
        }
        switch (EvolutionChain.UpRank(forge.Target))
        {
            case EvolutionChain.Lack lack:
                Note($"cannot evolve {forge.Target.ItemId}: {lack.Tip}");
                var offer = OfferFor(forge.Target, lack.Tip);
                needsLoot = offer is null || offer.MoneyAmount > Me.SelectedPlayer!.Gold;
                if (!needsLoot) Buy(offer!);
                // The first press may only close what he was told.
                for (; Root.currentForm == forge; Pass(0.5f)) Back();
                break;
            case EvolutionChain.Disassemble(var finer):
                Make(evolving, MaterialRecipe.Breaking(l_Item.Find(finer)!)!.MadeId, chain => chain.Disassemble);
                break;
            case EvolutionChain.Compose(var material): Make(evolving, material, chain => chain.Compose); break;
            default:
                ClickCard(forge.Shelf, 0);
                Click("EvolveButton");
                break;
        }
    }

    private void Make(ItemAdvancementForm forge, int material, Func<MaterialDetailPopup, MaterialSource> way)
    {
        Click(forge._materialType1Object[ItemGrowth.NextRankOf(forge.Target)!.MaterialId1 == material ? 0 : 1].Card!.Owner);
        Click(way(Root.GetActiveForm<MaterialDetailPopup>()!).AllBelow<Button>().Last().Owner);
    }

    /// <summary>The list is brought there without the wheel.</summary>
    private void ClickCard(ItemShelf shelf, int index)
    {
        shelf.List.StartSetPosition(index);
        Pass(0.4f);
        Click(shelf.List.ItemList.First(entry => entry.Index == index).Target);
    }
}
