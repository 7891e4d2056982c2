namespace Game.Tests;

public sealed class BoxTests : InLobbyTest
{
    private int closings;

    private static ShopGatchyaPopup Box => Scenes.First<ShopGatchyaPopup>()!;

    [Fact]
    public void Each_press_turns_one_card_with_its_own_glow_and_nothing_closes_before_all_were_seen()
    {
        Reveal(21021, 501);
        Box.ClickBg();
        Pass(2.2f);
        Assert.Equal((21021, 1), Turned());
        Box.OnBack();
        Box.ClickBg();
        Assert.Equal((501, 0), Turned());
        Box.ClickBg();
        Box.ClickBg();
        Assert.Equal((true, 0), (Box.SingleResult.Parent.IsActive, closings));

        Pass(0.6f);
        var box = Box;
        box.ClickBg();
        box.OnCustomClose();
        Pass(0.1f);
        Assert.Equal((1, false), (closings, Root.UICam!.Below<ShopGachaCutSceen>(true).Alive()));

        static (int Item, int Glows) Turned() =>
            (Box.CardEffect.pos.Card!.PlayerItem!.ItemId, Box.CardEffect.pos.Card.GetEffectTrans().ChildCount);
    }

    [Theory, InlineData(2, true), InlineData(0.1f, false)]
    public void A_card_that_came_alone_is_not_shown_again_unless_it_was_still_turning(float look, bool closes)
    {
        Reveal(21021);
        Host.Until(() => Box.CardEffect.animation.Owner.IsActive, "the card");
        Pass(look);
        Box.ClickBg();
        Assert.Equal(closes ? 1 : 0, closings);
    }

    [Fact]
    public void Who_always_skips_sees_all_at_once_in_two_rows()
    {
        BaseDialog.SetNotPlayAnim(EPopUpType.ShopGatchyaPopup, true);
        Reveal([.. Enumerable.Repeat(501, 12)]);
        Pass(0.8f);
        Assert.Equal((5, 7), (Box.ManyResult.CardScroll01.ItemCount, Box.ManyResult.CardScroll02!.ItemCount));
        Assert.True(Box.OkButtonObj.IsActive);
    }

    [Fact]
    public void A_thing_that_is_newer_than_the_game_holds_up_no_box_and_says_what_it_is()
    {
        LoadTexts();
        var known = vt_PlayerItem.CreateItem(0, 501, 1, isFirst: true)!;
        ShopGatchyaPopup.Reveal([new() { ItemId = 987654, Count = 1 }, known], 15001, () => closings++);
        Pass(1);
        Box.OnSkip();
        Pass(1);
        Assert.Contains(Box.AllBelow<Label>(), label => label.Text == "Something new");
        Box.OnCustomClose();
        Pass(0.1f);
        Assert.Equal(1, closings);
    }

    [Fact]
    public void Gold_from_several_purses_is_one_card_and_each_bow_its_own()
    {
        const int gold = 2, bow = 21019, unknown = 987654;
        var things = new[] { (bow, 1), (gold, 900), (unknown, 1), (bow, 1), (gold, 1300), (unknown, 1) };
        var heaps = RewardHeaps.Of(things.Select(thing => new vt_PlayerItem { ItemId = thing.Item1, Count = thing.Item2 }));
        Assert.Equal([(bow, 1), (gold, 2200), (unknown, 2), (bow, 1)], heaps.Select(heap => (heap.ItemId, heap.Count)));
    }

    private void Reveal(params int[] things) =>
        ShopGatchyaPopup.Reveal([.. things.Select(id => vt_PlayerItem.CreateItem(0, id, 1, isFirst: true)!)], 15001, () => closings++);
}
