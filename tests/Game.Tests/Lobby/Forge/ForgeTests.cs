namespace Game.Tests;

/// <summary>Strengthening and evolving, one step at a time.</summary>
public sealed class ForgeTests : ForgeTest
{
    [Theory]
    [InlineData(1, 0, 1, 2, 1, 2)]
    [InlineData(3, 40, 3, 3, 5, 3)]
    [InlineData(9, 47000, 9, 2, 10, 2)]
    [InlineData(9, 49950, 1, 6, 10, 2)]
    public void The_account_gets_what_was_promised(int level, int exp, int spareLevel, int spares, int reached, int used)
    {
        LoadTexts();
        (piece.Elv, piece.Exp) = (level, exp);
        for (var i = 0; i < spares; i++) Give(Bow).Elv = spareLevel;
        var form = Enchanting();
        var (gold, things) = (Rider.Player.Gold, Rider.Items.Count);
        if (spareLevel == 1) Host.Press("FillButton");
        else form.Shelf.Items.ForEach(form.OnClickInven);
        Pass(1);
        var (price, share) = (form._costCoins.Sum.Text, form.Gauge._enchantExpPer.Text);
        var promised = form.Figures.Main.After.Text;
        Assert.Equal(($"Lv. {level}", $"Lv. {reached}"), (form.Gauge._enchantLevel.Text, form.Gauge._enchantNextLevel.Text));
        Host.Press("_EnchantBtn");
        Assert.Equal(spareLevel > 1, Box is not null);
        Box.OrNull()?.Click_ButtonOK();
        Finish(form);

        Assert.Equal((reached, things - used, price), (Held.Elv, Rider.Items.Count, $"{gold - Rider.Player.Gold:#,0}"));
        if (reached > level) Assert.Equal(promised, $"{Held.BaseStatValue:#,0}");
        Assert.Equal((share, Held.Exp), (form.Gauge._enchantExpPer.Text, form.Target.Exp));
        Assert.Equal(reached == 10, Scenes.First<MaxEnchantLvPopup>() != null);
    }

    /// <summary>The bow that every rider starts with lies first in the bag, and is the one that a newcomer pays for.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_has_been_strengthened_is_offered_last_and_used_up_only_after_a_question(bool evolves)
    {
        var (fed, risen) = (Give(Bow), Give(Bow));
        (fed.Exp, risen.Elv) = (40, 2);
        Give(Bow);
        GiveMaterials();
        ForgeForm form = evolves ? Evolving() : Enchanting();
        Assert.Equal(risen.ItemUiid, form.Shelf.Items[^1].ItemUiid);
        if (form is ItemEnchantForm enchanting)
        {
            enchanting.ClickSimpleRegist();
            Assert.Equal("1/6", enchanting._meterialCount.Text);
        }
        form.OnClickInven(form.Shelf.Items.First(item => item.ItemUiid == (evolves ? risen : fed).ItemUiid));
        Host.Press(evolves ? "EvolveButton" : "_EnchantBtn");
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ForgeUsesStrengthened), Message);
        Assert.DoesNotContain(Server.Calls, call => call.Name is "Enchant" or "Evolution");
        Box!.Click_ButtonOK();
        Host.Until(() => Server.Calls.Any(call => call.Name is "Enchant" or "Evolution"), "the smith");
    }

    [Fact]
    public void What_is_worn_or_locked_is_neither_offered_nor_used_up()
    {
        var (worn, locked) = (Give(Bow), Give(Bow));
        locked.IsLocked = true;
        Do(end => InventoryRpcHelper.Equip(worn.ItemUiid, end));
        LockAllBut(piece, worn);
        GiveMaterials();
        Assert.Empty(Enchanting().Shelf.Items);
        var form = Evolving();
        Assert.Empty(form.Shelf.Items);
        form.GotoAllAdvancement();
        Finish(form);
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.AdvanceEquipNotEnough), Message);
        Assert.Empty(Server.CallsOf("Evolution"));
    }

    [Theory, InlineData("_EnchantBtn"), InlineData("_ImmediatelyEnchantBtn"), InlineData("EvolveButton")]
    public void Without_the_gold_nothing_is_sent(string button)
    {
        Give(Bow);
        GiveMaterials();
        Rider.Player.Gold = 199;
        ForgeForm form = button == "EvolveButton" ? Evolving() : Enchanting();
        form.OnClickInven(form.Shelf.Items[0]);
        Assert.False(Root.IsAsking());
        Host.Press(button);
        Pass(1);
        Assert.True(Root.IsAsking());
        Assert.DoesNotContain(Server.Calls, call => call.Is("Enchant") || call.Is("EnchantImmediately") || call.Is("Evolution"));
    }

    [Theory, InlineData(true, UI_MESSAGE.ForgeChoosePieces), InlineData(false, UI_MESSAGE.AdvanceEquipNotEnough)]
    public void Evolving_without_a_chosen_piece_asks_for_it_where_there_is_one(bool hasSpare, UI_MESSAGE told)
    {
        // A server may hand out gear without a class.
        if (hasSpare) Give(Bow).Quality = 0;
        GiveMaterials();
        Assert.Equal(hasSpare, Evolving().Shelf.Items.Count == 1);
        Host.Press("EvolveButton");
        Assert.Equal(UIHelper.GetLocalSwitchUI(told, 0, 1), Message);
    }

    [Fact]
    public void Who_lacks_a_material_reads_where_it_is_to_be_had_and_is_led_there()
    {
        LoadTexts();
        Give(Bow);
        Give(Horn, 5 - EvolutionChain.Owned(Horn));
        Give(Wax, 20);
        var form = Evolving();
        Assert.Equal(["5/6", $"{EvolutionChain.Owned(Wax)}/3"], form._materialType1CountText.Select(count => Markup.Strip(count.Text)));
        form.OnClickInven(form.Shelf.Items[0]);
        Host.Press("EvolveButton");
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.AdvanceMaterialNotEnough), Message);
        Box!.Click_ButtonOK();
        Host.Until(() => ShopNewForm.IsAlive, "the shop");
        Assert.Equal(Horn, l_Product.Find(ShopDataHelper.SelectProductId)!.ItemId);
    }

    [Fact]
    public void A_refusal_keeps_the_choice_and_a_second_press_sends_nothing()
    {
        Give(Bow);
        var form = Enchanting();
        Host.Press("FillButton");
        Server.Next("Enchant").Refuse().Late(0.5f);
        form.ClickEnchant();
        form.ClickEnchant();
        Finish(form);
        Assert.Single(Server.CallsOf("Enchant"));
        Box!.Click_ButtonOK();
        form.ClickEnchant();
        Finish(form);
        Assert.Equal(40, Held.Exp);
    }

    [Fact]
    public void When_the_bag_does_not_come_the_next_level_is_not_offered_at_the_old_price()
    {
        var form = Enchanting();
        Server.Next("GetInventoryItem").Refuse();
        Host.Press("_ImmediatelyEnchantBtn");
        Box!.Click_ButtonOK();
        Finish(form);
        Assert.Equal((2, 2, "1,120"), (Held.Elv, form.Target.Elv, form._ImmediatelycostCoins.Sum.Text));
        Assert.NotEqual(E_BUTTONSTYLE.BUTTON_PRICE, Box!.ButtonStyle);
    }

    [Fact]
    public void Gold_buys_one_level_at_a_press_up_to_the_riders_own()
    {
        Rider.Player.Level = 3;
        var form = Enchanting();
        for (var pressed = 0; pressed < 3; pressed++)
        {
            Host.Press("_ImmediatelyEnchantBtn");
            Assert.Equal(pressed < 2, Box != null);
            Box.OrNull()?.Click_ButtonOK();
            Finish(form);
            Assert.Null(Box);
        }
        Assert.Equal((3, 100_000 - 800 - 1120), (Held.Elv, Rider.Player.Gold));
    }

    /// <summary>The usual way to finer gear, and nobody can take his weapon off to put it on again.</summary>
    [Fact]
    public void What_becomes_rare_while_it_is_worn_counts_as_put_on()
    {
        var worn = Give(Bow + 1);
        vt_PlayerCostume.Equip(Rider.Costume, worn);
        List<long> others = [Give(Bow + 1).ItemUiid, Give(Bow + 1).ItemUiid];
        var needs = ItemGrowth.NextRankOf(worn)!;
        Give(needs.MaterialId1, needs.MaterialCount1);
        Give(needs.MaterialId2, needs.MaterialCount2);
        Rider.Player.Gold = needs.CoinCount;
        Evolving(worn);
        ItemRpcHelper.Evolution(worn.ItemUiid, others);
        Pass(1);
        Assert.Equal(1, Rider.Deeds.Ever.Counts.GetValueOrDefault(AchievementCode.FirstGetRareWeapon));
    }

    /// <summary>Its box would lie over the ceremony.</summary>
    [Fact]
    public void A_quest_that_the_smith_completes_is_told_in_the_bag()
    {
        const int Charm = 1305, QuestBefore = 122;
        (Rider.Costume.Helmet, Rider.Costume.Chest, Rider.Costume.Arms, Rider.Costume.Boots) = (0, 0, 0, 0);
        vt_PlayerCostume.Equip(Rider.Costume, Give(Charm));
        vt_PlayerCostume.Equip(Rider.Costume, piece);
        Rider.QuestsDone = [QuestBefore];
        Give(Bow);
        GiveMaterials();
        var form = Evolving();
        QuestRpcHelper.CheckOngoingQuest();
        Pass(0.5f);
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        form.OnClickInven(form.Shelf.Items[0]);
        Host.Press("EvolveButton");
        Host.Until(() => Scenes.First<ItemAdvanceResultForm>() != null, "the ceremony");
        Pass(1);
        Assert.Null(Message);
        Open<InventoryForm>(EFormType.InventoryForm);
        Host.Until(() => Message is not null, "the quest");
    }

    [Fact]
    public void An_option_that_comes_with_the_next_rank_is_promised_by_its_own_name_and_tells_what_it_does()
    {
        var (now, next) = (Give(Bow + 2), l_Item.Find(Bow + 3)!);
        var shown = Evolving(now).Figures.Option;
        var name = LocalSwitch.GetSpecialOptionMessage(next.SpecialOption1).NAME;
        Assert.Equal((name, "–", UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, 1)),
            (shown.Caption.Text, shown.Before.Text, shown.After.Text));
        shown.Require<ClickController>().OnHover(true);
        Pass(0.6f);
        Assert.Equal(UIHelper.GetSpecialOptionDescription(l_SpecialOption.Find(next.SpecialOption1)!),
            ToolTipController.Instance!.Below<ToolTipInfo_ETC>()!.Desc.Text);
    }
}
