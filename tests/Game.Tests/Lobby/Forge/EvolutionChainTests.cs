namespace Game.Tests;

/// <summary>Evolving all at once, with the materials that are still to be made.</summary>
public sealed class EvolutionChainTests : ForgeTest
{
    /// <summary>From rank 4 it takes four more of that rank: three are there, and one is made of four of rank 3.</summary>
    [Fact]
    public void All_at_once_makes_what_is_lacking_and_ends_on_the_result()
    {
        LockAllBut();
        var heroic = Give(Bow + 3);
        foreach (var rank in new[] { 4, 4, 4, 3, 3, 3, 3 }) Give(Bow + rank - 1);
        foreach (var (itemId, count) in new[] { (Horn + 3, 51), (Horn + 2, 28), (Wax + 3, 14), (Wax + 2, 14) }) Give(itemId, count);
        Rider.Player.Gold = 300_000;
        var form = Evolving(heroic);
        var before = form.Figures.Main.Before.Text;
        Host.Press("EvolveAllButton");
        Box!.Click_ButtonOK();
        Host.Until(() => form == null, "the result", 20);

        Assert.Equal((2, 1, 1), (Server.CallsOf("Evolution").Count, Server.CallsOf("Break").Count, Server.CallsOf("Mix").Count));
        Assert.Equal(Bow + 4, Assert.Single(Rider.Items, item => item.IsEquipment && !item.IsLocked).ItemId);
        Pass(2.5f);
        Assert.False(EquipSelectLeft.IsAlive);
        var told = Scenes.First<ItemAdvanceResultForm>()!.Figures.Main;
        Assert.Equal((before, $"{Rider.Item(heroic.ItemUiid).BaseStatValue:#,0}"), (told.Before.Text, told.After.Text));
        Host.Press("Done");
        Host.Until(() => Root.GetActiveForm<LeisureModeForm>() != null, "the screen before the forge");
    }

    /// <summary>One wax is lacking, and there are just the three that it is mixed of.</summary>
    [Theory, InlineData(100_000, 1, UI_MESSAGE.AdvanceEquipNotEnough), InlineData(49, 0, UI_MESSAGE.AdvanceGoldNotEnough)]
    public void A_chain_mixes_whenever_recipe_and_purse_allow(int gold, int mixes, UI_MESSAGE end)
    {
        LockAllBut();
        var fine = Give(Bow + 1);
        Give(Bow + 1);
        Give(Bow + 1);
        var needs = ItemGrowth.NextRankOf(fine)!;
        Give(needs.MaterialId1, needs.MaterialCount1);
        Give(needs.MaterialId2, needs.MaterialCount2 - 1);
        Give(Wax, 3);
        Rider.Player.Gold = gold;
        var form = Evolving(fine);
        form.GotoAllAdvancement();
        Finish(form);
        Assert.Equal((mixes, UIHelper.GetLocalSwitchUI(end)), (Server.CallsOf("Mix").Count, Message));
    }

    [Fact]
    public void A_chain_ends_with_its_screen_and_the_late_answer_still_reaches_the_bag()
    {
        LockAllBut(piece);
        Give(Bow);
        Give(Horn + 1, 3);
        Give(Wax, 3);
        var form = Evolving();
        Server.Next("Break").Late(1);
        form.GotoAllAdvancement();
        form.GotoAllAdvancement();
        Root.OnBack();
        Pass(3);
        Assert.Single(Server.CallsOf("Break"));
        Assert.Equal((2, 2), (EvolutionChain.Owned(Horn), EvolutionChain.Owned(Horn + 1)));
    }

    [Fact]
    public void A_chain_that_is_refused_leaves_nothing_chosen()
    {
        Give(Bow);
        GiveMaterials();
        var form = Evolving();
        Server.Next("Evolution").Refuse();
        form.GotoAllAdvancement();
        Finish(form);
        Box!.Click_ButtonOK();
        form.ClickAdvancementItem();
        Pass(1);
        Assert.Single(Server.CallsOf("Evolution"));
    }
}
