/*
 * Checks the small parts that fill item panels and tooltips: comparison lines, bars, descriptions,
 * the summary of worn gear and the overflow of a tooltip. Most tests build the scene objects a
 * part looks up by name under Table, run its update, then read the outcome back from the same
 * objects as texts, slider values, positions or active sprites. The scene is thus both input and
 * result, so names and paths must match what the part searches for. Objects have to exist before
 * the part that uses them is constructed.
 */
using static Game.Ui.ItemInfoGroup;

namespace Game.Tests.Ui;

public sealed class ItemPanelTests : ItemTest
{
    [Theory]
    [InlineData(true, 120, 100, "Health|120|(20)", "IconUpSprite")]
    [InlineData(true, 100, 120, "Health|100|(-20)", "IconDownSprite")]
    [InlineData(true, 100, 100, "Health|100", null)]
    [InlineData(false, 100, 120, "Health|100", null)]
    public void A_line_shows_the_difference(bool isCompare, int value, int other, string texts, string? arrow)
    {
        // The order of these names matters: Texts reads labels in tree order, so it decides the
        // order of the expected columns.
        foreach (var name in new[] { "ValueNameLabel", "BaseValueLabel", "CompareValueLabel" }) Add<Label>(name);
        foreach (var name in new[] { "IconUpSprite", "IconDownSprite" }) Add<Sprite>(name);
        new ValueCompareLabel(Table).Update(isCompare, "Health", value, other);
        // Both sprites start active, so Update has to switch off the wrong one, or both when the
        // values are equal or no comparison is wanted. An emptied label drops out of Texts, which
        // is why equal values give only "Health|100".
        Assert.Equal((texts, arrow), (Texts(Table.Require<Panel>()), Table.Below<Sprite>().OrNull()?.Owner.Name));
    }

    [Theory]
    [InlineData(false, 80, 20, new[] { 0.2f, 0.8f })]
    [InlineData(false, 20, 80, new[] { 0.2f, 0.8f })]
    [InlineData(true, 0, 0, new[] { 1f })]
    public void A_bar_shows_the_lesser_value_before_the_greater(bool isReversed, float value, float other, float[] shown)
    {
        var slider = Add<Slider>("Bar");
        foreach (var name in new[] { "Bar/DiffValSlider01", "Bar/DiffValSlider02" }) Add<Slider>(name);
        // Without the two icon sprites the bar reports itself invalid. A second instance is made
        // once they exist, and that one is used for the values.
        Assert.False(new ItemOptionSldier(slider).isValid);
        foreach (var name in new[] { "Bar/IconUpSprite", "Bar/IconDownSprite" }) Add<Sprite>(name);
        var bar = new ItemOptionSldier(slider) { optionMax = 100 };
        bar.SetReverseCompare(isReversed);
        bar.UpdateSlider(value, other, true);
        // Sliders come in tree order. With a maximum of 100, both 80 against 20 and 20 against 80
        // read 0.2 then 0.8, while two zeros in reverse leave a single full slider.
        Assert.Equal(shown, slider.AllBelow<Slider>().Select(part => part.Value));
    }

    [Theory]
    [InlineData(typeof(ArmorGroup), "Old|", -25)]
    [InlineData(typeof(AccessoryGroup), "Old|", -25)]
    [InlineData(typeof(CostumeGroup), "", -25)]
    [InlineData(typeof(EtcGroup), "Old|Old|", 0)]
    public void A_description_takes_the_place_of_the_options(Type kind, string kept, int y)
    {
        const string areas = "ItemDetailGroup/ScrollView";
        var view = Add<Panel>(areas);
        // The expected -25 equals this label's own -5 less its height of 20, so changing either
        // number moves the expected place of the description.
        var option = Add<Label>(areas + "/OptionGroup/ItemOptionLabel01");
        (option.Text, option.Size, option.Transform.LocalPosition) = ("Old", new(100, 20), new(0, -5));
        Add<Label>(areas + "/SetOptionGroup/ItemOptionLabel01").Text = "Old";
        var description = Add<Label>(areas + "/ItemDescGroup/DescLabel");
        ((GroupBase)Activator.CreateInstance(kind, args: Table.Owner)!).UpdateInfo(Item(301), null);
        Assert.Equal(kept + "Changes the look, not the strength.", Texts(view));
        Assert.Equal((y, 1), (description.Transform.Parent!.LocalPosition.Y, view.Depth));
    }

    [Fact]
    public void A_mount_shows_its_paces_and_how_close_it_has_grown()
    {
        var mount = l_Vehicle.Find(1005)!;
        var item = Item(mount.Id);
        // Half of the mount's Exp is what the intimacy slider must show as 0.5.
        item.Exp = mount.Exp / 2;
        Slider[] bars = [Bar("MoveSlider"), Bar("AcceleratorSlider"), Bar("DirectionSlider"), Add<Slider>("BaseStatGroup/IntimacySlider")];
        Add<Panel>("ItemDetailGroup/ScrollView");
        new MiniToolTipVehicleGroup(Table.Owner).UpdateInfo(item, null);
        new VehicleGroup(Table.Owner).UpdateInfo(item, null);
        Assert.Equal([1, 0.14f, 0.15f, 0.5f], bars.Select(bar => bar.Value));

        var (closeness, percent) = (Bar("ClosenessSlider"), Add<Label>("ClosenessSlider/ClosenessNumLabel"));
        new VehicleClosenessSlider(closeness) { optionMax = 300 }.UpdateSlider(100, 200, true);
        // 200 of 300 is 66.67 percent, cut to 66 and not rounded. The text follows the second
        // value, as 100 would give 33.
        Assert.Equal("66", percent.Text);
    }

    [Fact]
    public void A_costume_shows_the_last_of_three_signs()
    {
        // Signs 1 and 2 start active and sign 3 inactive, the reverse of the expected outcome, so
        // an update that does nothing fails.
        for (var sign = 1; sign <= 3; sign++) Add<Sprite>($"StatIcon0{sign}Sprite").Owner.IsActive = sign < 3;
        new MiniToolTipCostumeGroup(Table.Owner).UpdateInfo(Item(301), null);
        Assert.Equal("StatIcon03Sprite", Assert.Single(Table.AllBelow<Sprite>()).Owner.Name);
    }

    [Theory]
    [InlineData(80, 20, "Gain")]
    [InlineData(20, 80, "Loss")]
    public void Of_three_loose_bars_the_one_behind_tells_gain_or_loss(int value, int other, string behind)
    {
        var (bar, loss, gain) = (Add<Slider>("Bar"), Add<Slider>("Loss"), Add<Slider>("Gain"));
        // Both coloured bars start hidden, so CompareSlider must itself show the right one. For 80
        // against 20, "Bar" takes the lesser 0.2 and "Gain" reaches 0.8; swapping the values
        // brings up "Loss" instead.
        loss.Owner.IsActive = gain.Owner.IsActive = false;
        CompareSlider(bar, loss, gain, value, other, 100);
        Assert.Equal([("Bar", 0.2f), (behind, 0.8f)], Table.AllBelow<Slider>().Select(part => (part.Owner.Name, part.Value)));
    }

    [Fact]
    public void Further_lines_stand_below_the_first()
    {
        List<Label> lines = [Add<Label>("Line")];
        lines[0].Size = new(100, 20);
        // Adds the missing labels to the very list it is given, which grows from one to three,
        // each a height of 20 lower than the one before.
        AutoLabelAttach(lines, 3);
        Assert.Equal([0, -20, -40], lines.Select(line => line.Transform.LocalPosition.Y));
    }

    [Fact]
    public void What_is_worn_is_summed_up_once_and_lines_go_with_their_items()
    {
        var summary = SceneObjectAllocator.AllocatePool("CharacterDetailInfo", "commonui.assetbundle", Table)!
            .Require<CharacterDetailInfo>();
        // Single throws unless the new player wears exactly one chest piece.
        var coat = Cache.Me.ListPlayerEquipItem.Single(item => item.Item.SubCategory == ItemSubCategory.Chest);
        // The boots and the cap get distinct ids of their own below, which keeps the two apart.
        var (boots, cap) = (Item(1004), Item(1001));
        (coat.BaseStatValue, boots.BaseStatValue, boots.ItemUiid, cap.BaseStatValue, cap.ItemUiid) = (200, 100, -1, 60, -2);
        Cache.Me.ListPlayerItem = [coat];
        // The coat is in both lists but counts once: 200 and 100 from the boots make Health 300,
        // not 500.
        Cache.Me.ListPlayerEquipItem = [coat, boots, cap];
        summary.UpdateInfo();
        Assert.Equal("Gear|Health 300|Shield 60|Extra stats|–|Set bonuses|Health 3%|Shield 5%|Special options|–", Texts(summary));
        Cache.Me.ListPlayerEquipItem = [];
        // With nothing in the worn list, the coat still counts through ListPlayerItem, so Health
        // falls to 200, while the Shield line and the set bonuses vanish.
        summary.UpdateInfo();
        Assert.Equal("Gear|Health 200|Extra stats|–|Set bonuses|–|Special options|–", Texts(summary));
    }

    [Fact]
    public void A_tooltip_is_told_where_it_sticks_out()
    {
        var (room, tip, result) = (Add<BoxCollider>("Room"), Add<BoxCollider>("Tip"), new ToolTipDisplayInfo.ToolTipDisplayCollideResult());
        (room.Size, room.IsOn, tip.Size, tip.Centre) = (new(100, 100, 1), false, new(20, 20, 1), new(45, 50, 0));
        // The room reaches 50 from its centre. The tip reaches 50 + 10 = 60 upwards and 45 + 10 =
        // 55 to the right, so it sticks out by 10 and 5. The room's collider is switched off and
        // still serves as the measure.
        Assert.True(new ToolTipDisplayInfo(room).DisplayCheck(tip, result));
        Assert.Equal(["COLLIDE_TOP 10", "COLLIDE_RIGHT 5"], result.collideInfos.Select(side => $"{side.collideInfo} {side.outSideLength}"));
    }

    /// <summary>
    /// Adding a part by path first creates a bare object for the bar, and the last line puts the
    /// slider on that same object.
    /// </summary>
    private Slider Bar(string name)
    {
        foreach (var part in new[] { "/DiffValSlider01", "/DiffValSlider02" }) Add<Slider>(name + part);
        foreach (var part in new[] { "/IconUpSprite", "/IconDownSprite" }) Add<Sprite>(name + part);
        return Add<Slider>(name);
    }

    /// <summary>
    /// Walks the path down from Table, reusing a child that exists and creating one that doesn't,
    /// then adds the component to the last object. Calls that share a prefix therefore build one
    /// common branch.
    /// </summary>
    private T Add<T>(string path) where T : Component => path.Split('/').Aggregate(Table, (parent, name) =>
    {
        var child = parent.Child(name).OrNull() ?? new SceneObject(name).Transform;
        child.MoveUnder(parent, keepWorld: false);
        return child;
    }).Owner.Add<T>();
}
