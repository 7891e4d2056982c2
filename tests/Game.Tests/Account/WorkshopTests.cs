using static Rules.ContentsErrorCode;

namespace Game.Tests.Account;

/// <summary>Gear becomes what the screens compute beforehand.</summary>
public sealed class WorkshopTests : AccountTest
{
    [Fact]
    public void Found_gear_has_its_values_class_and_options()
    {
        var found = Lobby.Change(() => Rider.Receive(1401, 40, Lobby.Me));
        var row = found[0].Item;
        Assert.All(found, piece =>
        {
            Assert.InRange(piece.BaseStatValue, row.BaseOptionValueMin, row.BaseOptionValueMax);
            Assert.InRange(piece.NormalOptionValue, row.NormalOptionValueMin, row.NormalOptionValueMax);
            Assert.Equal((1, piece.BaseStatValue, 1), (piece.Count, piece.OrigBaseStatValue, piece.getSpecialOptions().Count));
        });
        var classes = found.OrderBy(piece => piece.BaseStatQuality).Select(piece => piece.Quality).ToList();
        Assert.Equal(classes.Order(), classes);
        Assert.True(classes[0] >= 1 && classes.Distinct().Count() > 3);
    }

    [Fact]
    public void Levels_and_ranks_come_as_foretold_and_stay()
    {
        Prepare(rider => (rider.Player.Gold, rider.Player.Level) = (10_000, 5));
        var bow = Give(ShortBow);
        List<long> fodder = [Give(ShortBow), Give(ShortBow), Give(ShortBow)];
        var foretold = vt_PlayerItemCalc.GetEnchantItemOriginal(Rider.Item(bow), l_Enchant.List[1]);

        var fed = Ask((WorkshopAnswers shop) => shop.Enchant(bow, fodder));
        Assert.Equal((2, 3 * 40 - 100, foretold), (fed.TargetItem.Elv, fed.TargetItem.Exp, fed.TargetItem.BaseStatValue));
        Assert.Equal((10_000 - 600, 1), (fed.Player.Gold, Owned(ShortBow)));
        Assert.Equal(10_000 - 600 - 1120, Ask((WorkshopAnswers shop) => shop.EnchantImmediately(bow)).Player.Gold);

        Give(Horn, 7);
        foretold = vt_PlayerItemCalc.GetAdvanceItem(Rider.Item(bow));
        Ask<WorkshopAnswers>(shop => shop.Evolution(bow, [Give(ShortBow)]));
        Restart();
        var grown = Rider.Item(bow);
        Assert.Equal((ShortBow + 1, 2, 3, foretold, 1), (grown.ItemId, grown.Rank, grown.Elv, grown.BaseStatValue, Owned(Horn)));
        Assert.Equal((0, 2), (Owned(ShortBow), Owned(Wax)));
        Assert.Equal(foretold, vt_PlayerItemCalc.GetEnchantItemOriginal(grown, l_Enchant.List[2]));
    }

    /// <summary>Some begin without what their next rank has: a second virtue, a special option.</summary>
    [Fact]
    public void A_piece_from_the_smith_has_all_that_a_found_one_has() =>
        Assert.All(l_Item.List.Where(row => Gear.Is(row) && row.EvolutionItemId != 0), row =>
        {
            var (piece, found) = (Give(row.Id), Give(row.EvolutionItemId));
            Evolve(piece);
            Assert.Equal(Virtues(found), Virtues(piece));
        });

    /// <summary>Its special option comes with the rank after this one, and grows with the next.</summary>
    [Fact]
    public void The_last_form_is_shown_with_the_options_that_it_will_have()
    {
        var bow = Give(ShortBow + 2);
        var shown = ItemGrowth.MaximumOf(Rider.Item(bow));
        Evolve(bow);
        Evolve(bow);
        var (piece, option) = (Rider.Item(bow), l_SpecialOption.Find(shown.SpecialOption01)!);
        Assert.Equal((piece.ItemId, piece.Rank, piece.NormalOptionValue, piece.SpecialOption01, 2),
            (shown.ItemId, shown.Rank, shown.NormalOptionValue, option.Id, option.Level));
    }

    [Fact]
    public void The_last_level_ends_the_walk()
    {
        var bow = Give(ShortBow);
        Prepare(rider => (rider.Item(bow).Elv, rider.Item(bow).Exp) = (9, 49990));
        var (first, second) = (Give(ShortBow), Give(ShortBow));
        var last = Ask((WorkshopAnswers shop) => shop.Enchant(bow, [first])).TargetItem;
        Assert.Equal((10, 0), (last.Elv, last.Exp));
        Refused<WorkshopAnswers>(MaxElvReached, shop => shop.Enchant(bow, [second]));
    }

    [Fact]
    public void Materials_are_mixed_and_broken_by_their_recipes()
    {
        Give(Horn, 7);
        Ask<WorkshopAnswers>(shop => shop.Mix(FineHorn, 2));
        Ask<WorkshopAnswers>(shop => shop.Break(FineHorn, 1));
        Assert.Equal((3, 1, 1500 - 100 - 20), (Owned(Horn), Owned(FineHorn), Rider.Player.Gold));
    }

    /// <summary>Evolving all at once picks as many pieces as the rank says, and makes a missing material of its neighbours.</summary>
    [Fact]
    public void Every_recipe_can_be_followed_and_every_material_is_in_one()
    {
        var recipes = l_Item.List.Where(row => Gear.Is(row) && row.EvolutionItemId != 0)
            .Select(row => l_Evolution.List.Single(step => step.SubCategory == row.SubCategory && step.Rank == row.Rank)).ToList();
        Assert.All(recipes, step =>
        {
            Assert.Equal(step.Rank, step.NeedItemCount);
            Assert.NotEqual(l_Item.find(step.MaterialId1).SubCategory, l_Item.find(step.MaterialId2).SubCategory);
        });
        // Whichever weapon one likes best.
        Assert.All(recipes.Where(step => WeaponCodes.Of(step.SubCategory) is not null).GroupBy(step => step.Rank),
            rank => Assert.Single(rank.Select(step => step.CoinCount).Distinct()));
        var materials = l_Item.List.Where(row => row.SubCategory == ItemSubCategory.EnchantMaterial
            || row.MainCategory is >= ItemMainCategory.WeaponMaterial and <= ItemMainCategory.VehicleMaterial);
        Assert.All(materials, material =>
        {
            Assert.Contains(recipes, step => step.MaterialId.Contains(material.Id));
            if (material.Rank == 1) return;
            Prepare(rider => rider.Player.Gold = 2000);
            Give(material.Id - 1, 3);
            Ask<WorkshopAnswers>(shop => shop.Mix(material.Id, 1));
            Ask<WorkshopAnswers>(shop => shop.Break(material.Id, 1));
        });
    }

    [Fact]
    public void Bad_orders_are_refused_whole()
    {
        var (bow, spare, locked, helmet, worn) = (Give(ShortBow), Give(ShortBow), Give(ShortBow), Give(Helmet), Give(ShortBow));
        var hero = Give(ShortBow + 2);
        Ask<InventoryAnswers>(bag => bag.SetItemLock(locked, true));
        Ask<InventoryAnswers>(bag => bag.Equip(worn));
        Give(Horn, 6);
        foreach (var other in new[] { spare, bow, locked, worn })
            Refused<WorkshopAnswers>(InvalidRequest, shop => shop.Enchant(bow, [spare, other]));
        Refused<WorkshopAnswers>(InvalideSubCategory, shop => shop.Enchant(bow, [spare, helmet]));
        Refused<WorkshopAnswers>(ItemDoesNotExist, shop => shop.Enchant(bow, [spare, 999]));
        Refused<WorkshopAnswers>(NotEnoughtMaterialForEnchant, shop => shop.Enchant(bow, null!));
        Refused<WorkshopAnswers>(NotEnoughLevel, shop => shop.EnchantImmediately(bow));
        Refused<WorkshopAnswers>(NotEnoughMaterialForUpRank, shop => shop.Evolution(hero, [spare]));
        foreach (var count in new[] { 0, -1, int.MinValue }) Refused<WorkshopAnswers>(InvalidRequest, shop => shop.Mix(FineHorn, count));
        foreach (var count in new[] { 3, 1431655766, int.MaxValue })
            Refused<WorkshopAnswers>(NotEnoughMaterialItem, shop => shop.Mix(FineHorn, count));
        Refused<WorkshopAnswers>(InvalidRequest, shop => shop.Break(FineHorn, -5));
        Refused<WorkshopAnswers>(MaterialItemDoesNotExist, shop => shop.Mix(ShortBow + 1, 1));

        Prepare(rider => rider.Player.Gold = 199);
        Refused<WorkshopAnswers>(NotEnoughGold, shop => shop.Enchant(bow, [spare]));
        Refused<WorkshopAnswers>(NotEnoughGold, shop => shop.Evolution(bow, [spare]));
    }

    /// <summary>With all that it takes.</summary>
    private void Evolve(long piece)
    {
        var row = Rider.Item(piece).Item;
        var step = l_Evolution.List.Single(step => step.SubCategory == row.SubCategory && step.Rank == row.Rank);
        Prepare(rider => rider.Player.Gold = step.CoinCount);
        foreach (var (material, count) in step.MaterialId.Zip(step.MaterialCount).Where(material => material.First != 0))
            Give(material, count);
        Ask<WorkshopAnswers>(shop => shop.Evolution(piece, [.. Enumerable.Range(0, step.NeedItemCount).Select(_ => Give(row.Id))]));
    }

    /// <summary>The kinds of what a piece can do: how well depends on its making.</summary>
    private (int Item, StatOption Second, int? Special) Virtues(long piece) =>
        (Rider.Item(piece).ItemId, Rider.Item(piece).NormalOptionType, Rider.Item(piece).getSpecialOptions().SingleOrDefault()?.Category);
}
