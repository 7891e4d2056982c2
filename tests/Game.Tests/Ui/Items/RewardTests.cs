/*
 * Covers the way rewards are read from text, claimed for stars and chosen from a gift. The choice
 * runs through the offline proxy: a gift is posted to its account, the popup sends the chosen
 * item, and the player's items in Cache show what arrived. Confirming and claiming are done twice
 * on purpose, since a repeated click must have no effect.
 */
namespace Game.Tests.Ui;

public sealed class RewardTests : ItemTest
{
    private const int PedlarsGift = 15102, ChoiceOfMounts = 15103, SoftLeather = 512;

    /// <summary>
    /// An entry is an item id, # and a count; a semicolon parts entries and a bar parts days.
    /// Entries that are empty, incomplete or of an unknown item are skipped, and two bars in a row
    /// leave an empty day between them.
    /// </summary>
    [Theory]
    [InlineData(" 2#10;1#3 ", "2x10 1x3")]
    [InlineData("2#10", "2x10")]
    [InlineData("2#10;;2;x#1;999999#1;1#3", "2x10 1x3")]
    [InlineData("2#1||1#2;2#3", "2x1 /  / 1x2 2x3")]
    [InlineData("", "")]
    public void Reward_texts_are_read_as_far_as_they_make_sense(string text, string read) => Assert.Equal(
        read,
        string.Join(" / ", RewardText.Days(text).Select(day => string.Join(' ', day.Select(entry => $"{entry.Item.Id}x{entry.Count}")))));

    [Theory]
    [InlineData(0, "Not earned yet", 0), InlineData(1, "Received", 0), InlineData(2, "Claim", 3)]
    public void Only_earned_stars_are_claimed_and_only_once(int state, string last, int claimed)
    {
        var (popup, sum) = ((RewardReceivePopup)Root.ShowFormType(EFormType.RewardReceivePopup, true)!, 0);
        // The callback receives the index 3, so a second claim would make the sum 6.
        popup.SetPVEStarData(state, 3, RewardText.List("2#1500"), index => sum += index);
        Assert.Equal($"Rewards for stars|1,500|Gold|{last}", Texts(popup));
        popup.ClickReceiveReward();
        popup.ClickReceiveReward();
        Assert.Equal(claimed, sum);
    }

    [Fact]
    public void A_gift_of_choice_brings_what_was_chosen_once_and_a_refusal_leaves_the_dialog_usable()
    {
        var account = Rpc.I.LobbyOfflineProxy!.Me;
        account.Selected.Post(PedlarsGift, 1, account, UI_MESSAGE.GiftOfTheDay);
        var (gift, before, received) = (account.Selected.Gifts[^1].GiftId, Owned(), 0);
        var popup = Root.ShowPopUpType<RewardOptionalPopup>(EPopUpType.RewardOptionalPopup)!;

        // No gift has this id, so the request is refused and the same popup must serve the next
        // choice.
        Choose(gift + 1000);
        Host.Until(() => Scenes.First<Popup_LabelOnlyPopup>().Alive(), "the refusal");
        Assert.Equal((true, 0), (popup.Alive(), received));

        Choose(gift);
        Host.Until(() => Owned() > before, "the leather");
        // Two confirmations bring three pieces of leather and one callback.
        Assert.Equal((false, 1, before + 3), (popup.Alive(), received, Owned()));
        Assert.DoesNotContain(account.Selected.Gifts, left => left.GiftId == gift);

        static int Owned() => vt_PlayerItem.GetItemCount(SoftLeather, Cache.Me.ListPlayerItem);

        void Choose(long giftId)
        {
            popup.SetSelectItemData(giftId, PedlarsGift, () => received++);
            // Filling the popup clears an earlier choice, so confirming is off until a row is
            // clicked.
            Assert.False(popup.Confirm.IsOn);
            popup.AllBelow<RewardReceiveItem>().Single(row => row.NameLabel.Text == "Soft Leather").ClickRewardItem();
            popup.ConfirmChooseItem();
            popup.ConfirmChooseItem();
        }
    }

    [Fact]
    public void A_choice_of_mounts_dims_the_one_that_would_not_carry_the_rider()
    {
        var popup = Root.ShowPopUpType<RewardOptionalPopup>(EPopUpType.RewardOptionalPopup)!;
        foreach (var (build, own) in new[] { (BodyType.Big, "Storm"), (BodyType.Small, "Winter") })
        {
            // The build must be set before the popup is filled, as the rows are dimmed for the
            // rider of that moment.
            Cache.Me.SelectedPlayer!.BodyType = build;
            popup.SetSelectItemData(1, ChoiceOfMounts, null);
            var rows = popup.AllBelow<RewardReceiveItem>();
            Assert.All(rows, row => Assert.Equal(row.NameLabel.Text == own, row.IconTexture.Alpha == 1));
        }
    }
}
