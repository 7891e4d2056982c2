using static Game.Ui.ItemCard;

namespace Game.Tests.Ui;

public sealed class ItemCardTests : ItemTest
{
    private const string Path = "Table/ItemCardSmall";

    private readonly ItemCard card;
    private int clicks;

    public ItemCardTests() => card = Make(ItemCardSize.Small, Table);

    private static string? ToolTip => ToolTipController.Instance is var tip && tip && tip.Owner.IsActive ? Texts(tip) : null;

    [Theory]
    [InlineData(ItemCardSize.Small, 21021, 1, "Rare|Lv.1")]
    [InlineData(ItemCardSize.Big, 21021, 2, "Rare|Lv.1|2|Evening Hawk")]
    [InlineData(ItemCardSize.Small, 301, 1, "Common")]
    [InlineData(ItemCardSize.Small, 2, 1500, "1,500")]
    [InlineData(ItemCardSize.Small, 2, 1, "Gold")]
    [InlineData(ItemCardSize.Big, 502, 3, "×3|Ram's Horn")]
    [InlineData(ItemCardSize.Small, 14001, 3, "Wooden Chest")]
    public void A_card_tells_what_its_kind_needs_and_nothing_of_the_item_before(ItemCardSize size, int id, int count, string texts)
    {
        card.UpdateItem(size, Item(1502, 9));
        card.NewActive(true);
        card.UpdateItem(size, Item(id, count));
        Assert.Equal(texts, Texts(card));
        Assert.Equal(size == ItemCardSize.Big ? new Vec2(165, 195) : new(110, 110), (Vec2)card.Require<BoxCollider>().Size);
    }

    [Fact]
    public void A_slot_keeps_its_card_and_shows_a_record_that_changed_in_place()
    {
        var (slot, bow) = (Table.Owner.Add<CardSlot>(), Item(21021));
        var first = slot.Show(bow);
        bow.Elv = 4;
        slot.Clear();
        Assert.Same(first, slot.Show(bow));
        Assert.Equal("Rare|Lv.4", Texts(first));
        Assert.Null(slot.Show(999_999, 1));
        Assert.False(first.Owner.IsActive);
    }

    [Fact]
    public void A_long_press_shows_the_tooltip_far_from_the_finger_and_leaves_the_record_alone()
    {
        var bow = Bind(21023);
        Host.HoldDown(Path);
        Host.Run(5);
        Assert.Null(ToolTip);
        Host.Run(4);
        Assert.StartsWith("Stormsong|Attack|", ToolTip);
        Assert.DoesNotContain("<", ToolTip);
        Assert.Equal(-640 + 100, ToolTipController.Instance!.ToolTipObj[0].Corners[1].X, 1f);
        Host.LetGo();
        Assert.Equal((null, 1, 0), (ToolTip, clicks, bow.SpecialOption01));
    }

    [Fact]
    public void A_finger_that_slips_shows_nothing()
    {
        Bind(2);
        Host.HoldDown(Path);
        Host.PointAt(Input.Pointer + new Vec2(20, 0));
        Host.Run(30);
        Assert.Null(ToolTip);
    }

    [Theory, InlineData("leaves"), InlineData("presses"), InlineData("card moves"), InlineData("card hides"), InlineData("card changes")]
    public void A_resting_mouse_shows_the_tooltip_until(string end)
    {
        Bind(2);
        Host.PointAt(Path);
        Host.Run(15);
        Assert.Equal("Gold|What a day's work brings.", ToolTip);
        if (end == "leaves") Host.PointAt(new Vec2(5, 5));
        if (end == "presses") Host.Press(Path);
        if (end == "card moves") card.Transform.LocalPosition = new(0, 200);
        if (end == "card hides") card.Owner.IsActive = false;
        if (end == "card changes") Bind(1);
        Host.Run(2);
        Assert.Null(ToolTip);
    }

    [Fact]
    public void An_emptied_cell_answers_nothing()
    {
        Bind(2);
        card.GuideCardSetting(ItemCardSize.Small, null, null);
        Host.HoldDown(Path);
        Host.Run(15);
        Assert.Null(ToolTip);
        Host.LetGo();
        Assert.Equal(("", 0), (Texts(card), clicks));
    }

    [Theory]
    [InlineData(700, 400, 100, 400)]
    [InlineData(640, 150, 880, 210)]
    [InlineData(10, 780, 880, 710)]
    public void A_tooltip_stays_in_the_window(float x, float y, float left, float top) =>
        Assert.Equal(new Vec2(left, top), ToolTipController.AwayFrom(new(x, y), new(300, 200), new(1280, 720)));

    [Fact]
    public void One_card_of_a_group_is_framed_and_a_choice_of_several_keeps_its_limit()
    {
        var cards = new[] { 0, 0, 1 }.Select(group =>
        {
            var made = Make(ItemCardSize.Small, Table);
            made.UpdateItem(ItemCardSize.Small, Item(2), GroupID: group);
            made.SelectActive(true);
            SelectController.Add(made);
            return made;
        }).ToList();
        SelectController.Select(cards[0].PlayerItem!);
        SelectController.Select(cards[1].PlayerItem!);
        Assert.Equal([false, true, true], cards.Select(one => one.Infos.SelectObj.IsActive));
        Assert.Same(cards[1].PlayerItem, SelectController.GetCurrentItem(0));

        var several = Table.Owner.Add<MultiSelectController>();
        several.MaxCount = 2;
        foreach (var one in cards.Prepend(cards[0])) several.Add(one);
        Assert.Equal(cards[..2], MultiSelectController.MultiList);
    }

    private vt_PlayerItem Bind(int id)
    {
        card.UpdateItem(ItemCardSize.Small, Item(id));
        card.SetClick((_, _) => clicks++);
        Host.Run();
        return card.PlayerItem!;
    }
}
