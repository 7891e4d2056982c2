namespace Game.Tests;

/// <summary>Which piece lies on the anvil, and how another takes its place.</summary>
public sealed class AnvilTests : ForgeTest
{
    [Fact]
    public void The_picker_changes_the_piece_and_the_screen_and_closes_with_it()
    {
        var (other, last) = (Give(Bow + 1), Give(Bow + 4));
        var form = Enchanting();
        var picker = EquipSelectLeft.Instance!;
        Pick(last);
        Host.Press("OtherItem");
        Pass(0.5f);
        Host.Press("Goto");
        Assert.True(form != null, "a piece of the last rank went on to evolve");
        Host.Press("SlideArrowObj");
        Pass(3);

        Pick(other);
        Host.Press("OtherItem");
        Pass(0.5f);
        Host.Press("Goto");
        Assert.Equal((other.ItemUiid, picker), (Root.GetActiveForm<ItemAdvancementForm>()!.Target.ItemUiid, EquipSelectLeft.Instance));
        Root.OnBack();
        Host.Until(() => Root.GetActiveForm<LeisureModeForm>() != null, "the screen before the forge");
        Assert.False(EquipSelectLeft.IsAlive);

        void Pick(vt_PlayerItem item)
        {
            Host.Press("OtherItem");
            Pass(0.5f);
            var card = picker.Shelf.List.Rows<ItemCard>().First(row => row.PlayerItem!.ItemUiid == item.ItemUiid)
                .Require<ClickController>();
            card.OnClick();
            card.OnClick();
            Assert.IsType<ItemDetailInfoPopup>(Root.currentForm);
            Root.OnBack();
            Pass(1);
            Host.Press("SelectButton");
            Pass(0.5f);
        }
    }

    [Fact]
    public void The_way_back_from_another_screen_finds_the_piece_on_the_anvil()
    {
        Evolving();
        Open<AdventureForm>(EFormType.AdventureForm);
        Pass(0.5f);
        Root.OnBack();
        Pass(1);
        Assert.Equal(piece.ItemUiid, Root.GetActiveForm<ItemAdvancementForm>()!.Target.ItemUiid);
    }
}
