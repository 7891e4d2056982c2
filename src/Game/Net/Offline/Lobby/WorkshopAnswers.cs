namespace Game.Net;

/// <summary>Gear grows by levels and ranks; materials are made of each other.</summary>
public sealed class WorkshopAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), ItemRpc.Iface
{
    /// <summary>Uses up pieces of the same kind.</summary>
    public EnchantResult Enchant(long itemuiid, List<long> materialList)
    {
        var (piece, materials) = (Enchantable(itemuiid), Materials(itemuiid, materialList));
        Require(materials.Count > 0, ContentsErrorCode.NotEnoughtMaterialForEnchant);
        Require(materials.Count <= Setting(SystemVariable.EnchantMaterialCount));
        foreach (var material in materials)
        {
            Require(material.Item.SubCategory == piece.Item.SubCategory, ContentsErrorCode.InvalideSubCategory);
            var worth = Gear.LevelRow(material) ?? new();
            Spend(ItemSubCategory.Gold, worth.CoinCount);
            piece.Exp += worth.MaterialExp;
            Rider.Drop(material, 1);
        }

        while (NextLevel(piece) is { } level && piece.Exp >= level.NeedExp)
        {
            piece.Exp -= level.NeedExp;
            Gear.SetLevel(piece, piece.Elv + 1);
        }

        return Enchanted(piece);
    }

    public EnchantResult EnchantImmediately(long itemuiid)
    {
        var piece = Enchantable(itemuiid);
        Require(piece.Elv < Rider.Player.Level, ContentsErrorCode.NotEnoughLevel);
        Spend(ItemSubCategory.Gold, NextLevel(piece)!.OnlyCoinCount);
        Gear.SetLevel(piece, piece.Elv + 1);
        return Enchanted(piece);
    }

    public EvolutionResult Evolution(long itemuiid, List<long> materialList)
    {
        var (piece, others) = (Rider.Item(itemuiid), Materials(itemuiid, materialList));
        Require(piece.IsEquipment, ContentsErrorCode.InvalideMainCategory);
        var step = StepFrom(piece.Item);
        Require(others.Count == step.NeedItemCount
            && others.TrueForAll(other => other.Rank == piece.Rank && other.Item.MainCategory == piece.Item.MainCategory),
            ContentsErrorCode.NotEnoughMaterialForUpRank);
        foreach (var other in others) Rider.Drop(other, 1);
        foreach (var (itemId, count) in step.MaterialId.Zip(step.MaterialCount).Where(material => material.First != 0))
            Rider.Take(itemId, count);
        Spend(ItemSubCategory.Gold, step.CoinCount);

        piece.evolute();
        piece.TakeMissingOptions();
        piece.OrigBaseStatValue = piece.BaseStatValue;
        Gear.SetLevel(piece, piece.Elv);
        Rider.Deeds.Count(AchievementCode.Evolution);
        return new() { Account = Me.Account, Player = Rider.Player, TargetItem = piece };
    }

    /// <param name="itemid">What is to be made.</param>
    public ItemMixResult Mix(int itemid, int mixCount)
    {
        var lower = l_Item.List.Find(row => itemid != 0 && row.EvolutionItemId == itemid && !Gear.Is(row))
            ?? throw Refuse(ContentsErrorCode.MaterialItemDoesNotExist);
        var step = StepFrom(lower);
        Rider.Take(lower.Id, (long)mixCount * step.MaterialCount1);
        Spend(ItemSubCategory.Gold, (long)mixCount * step.CoinCount);
        Receive(itemid, mixCount);
        return new() { Account = Me.Account, Player = Rider.Player };
    }

    public ItemBreakResult Break(int itemid, int breakCount)
    {
        var recipe = l_Disassemble.List.Find(row => row.ItemId == itemid) ?? throw Refuse(ContentsErrorCode.MaterialItemDoesNotExist);
        Rider.Take(itemid, breakCount);
        Spend(ItemSubCategory.Gold, (long)breakCount * recipe.CoinCount);
        Receive(recipe.ResultItemId, int.CreateSaturating((long)breakCount * recipe.ResultItemCount));
        return new() { Account = Me.Account, Player = Rider.Player };
    }

    /// <summary>The row that tells what the next level takes; null at the last one.</summary>
    private static l_Enchant? NextLevel(vt_PlayerItem piece) =>
        piece.Elv < Setting(SystemVariable.EnchantMaxLevel) && Gear.LevelRow(piece) is { NeedExp: > 0 } row ? row : null;

    private static l_Evolution StepFrom(l_Item item) =>
        l_Evolution.List.Find(row => item.EvolutionItemId != 0 && row.SubCategory == item.SubCategory && row.Rank == item.Rank)
        ?? throw Refuse(ContentsErrorCode.MaxRankReached);

    private vt_PlayerItem Enchantable(long uiid) =>
        Rider.Item(uiid) is var piece && NextLevel(piece) is not null ? piece : throw Refuse(ContentsErrorCode.MaxElvReached);

    private List<vt_PlayerItem> Materials(long targetId, List<long>? uiids) =>
        uiids?.Contains(targetId) == true ? throw Refuse() : Rider.Spare(uiids);

    private EnchantResult Enchanted(vt_PlayerItem piece)
    {
        if (NextLevel(piece) is null) piece.Exp = 0;
        Rider.Deeds.Count(AchievementCode.EnchantTry);
        Rider.Deeds.Reach(AchievementCode.EnchantLevel, piece.Elv);
        return new() { Account = Me.Account, Player = Rider.Player, TargetItem = piece };
    }
}
