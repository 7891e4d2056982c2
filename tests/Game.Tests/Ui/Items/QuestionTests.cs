/*
 * Drives dialogs, toasts and small animated pieces the way a player would, through their button
 * handlers or through keys and text sent by Host. Callbacks write into the shared list heard, and
 * tests compare it with the texts on screen to see both what was shown and what was reported.
 * Where a result needs time, Host.Run or Host.Until lets frames pass before the check.
 */
using static Game.Ui.Popup_LabelMessageInput;

namespace Game.Tests.Ui;

/// <summary>The dialogs and toasts that every screen may open.</summary>
public sealed class QuestionTests : ItemTest
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so the list starts empty every time.
    /// </summary>
    private readonly List<string> heard = [];

    private string Heard => string.Join(' ', heard);
    /// <summary>
    /// Looked up anew at each use, since one click may bring up another message. It must not be
    /// used before such a popup exists.
    /// </summary>
    private static Popup_LabelOnlyPopup Box => Scenes.First<Popup_LabelOnlyPopup>()!;
    private static vt_Player Player => Cache.Me.SelectedPlayer!;

    [Fact]
    public void A_full_bag_keeps_a_chest_shut_and_offers_room_for_what_it_costs()
    {
        var (slots, things) = (Player.Inventory, Cache.Me.GetInvenEquipItems().Count);
        // One free slot is enough: the bag is not full and no dialog opens.
        Player.Inventory = things + 1;
        Assert.Equal((false, false), (Root.CheckInventoryFull(), Root.IsDialog()));

        (Player.Inventory, Cache.Me.Account.Cash) = (things, 20);
        // The bag now holds exactly as many things as it has slots, so the chest asks for room
        // first and its callback stays unheard.
        LobbyArenaBoxUtil.OpenBoxRpc(new TimeBox(), () => heard.Add("opened"));
        Box.Click_ButtonOK();
        var shortage = Scenes.First<Popup_IconLabelPopup>()!;
        // With 20 in hand and 30 missing, the price of room is 50, which is the exact amount given
        // for the second attempt.
        Assert.Equal(("You are 30 Gold Bars short.", ""), (shortage._CaptionLabel.Text, Heard));
        shortage.OnClose();

        Cache.Me.Account.Cash = 50;
        Root.CheckInventoryFull();
        Box.Click_ButtonOK();
        // The new size is counted from slots, the number noted before the test overwrote
        // Inventory, and not from the lowered value.
        Assert.Equal((slots + 10, "There is room for 10 more items."), (Player.Inventory, Texts(Scenes.First<SimpleToastPopup>()!)));
    }

    [Fact]
    public void The_largest_bag_is_offered_no_room_and_the_next_message_has_its_own_button()
    {
        // At 160 slots no more room is sold, so the message offers a way elsewhere in place of a
        // purchase.
        Player.Inventory = 160;
        for (var i = 1; i <= 160; i++) Cache.Me.ListPlayerItem.Add(Item(21023));
        Root.CheckInventoryFull();
        Assert.EndsWith("Go there", Texts(Box));
        Root.ShowGeneralLabelPopup("Title", "Text", null, E_BUTTONSTYLE.BUTTON_OKCANCEL);
        // Asks again with fewer buttons, to show that neither "Go there" nor Cancel is left over
        // from the earlier messages.
        Root.ShowGeneralLabelPopup("Title", "Text", null, E_BUTTONSTYLE.BUTTON_OKONLY);
        Assert.Equal("Title|Text|OK", Texts(Box));
    }

    /// <summary>
    /// One word for a two-button style is too few, so both buttons keep their default texts.
    /// OKCLOSE shows only the first word, as its close button has no text. Closing a BUTTON_OKONLY
    /// question reports nothing, hence the lone "Ok".
    /// </summary>
    [Theory]
    [InlineData(E_BUTTONSTYLE.BUTTON_START, "Yes No", "No|Yes", "Ok Cancel")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKCANCEL, "Yes", "Cancel|OK", "Ok Cancel")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKCLOSE, "Yes No", "Yes", "Ok Close")]
    [InlineData(E_BUTTONSTYLE.BUTTON_OKONLY, "Yes", "Yes", "Ok")]
    public void A_general_question_reports_its_buttons(E_BUTTONSTYLE style, string words, string shown, string results)
    {
        Assert.Equal("Title|Text|" + shown, Texts(Ask()));
        Box.Click_ButtonOK();
        Ask().Click_CloseButton();
        Assert.Equal(results, Heard);

        Popup_LabelOnlyPopup Ask() => Root.ShowGeneralLabelPopup("Title", "Text", result => heard.Add($"{result}"), style, words.Split())!;
    }

    [Fact]
    public void A_box_of_its_own_goes_with_its_answer()
    {
        var box = UIManager.I.CreateLabelOnlyPopup("Title", "Text", Table, E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY)!;
        box.Click_ButtonOK();
        // The box goes only after a frame has passed, so checking earlier would be too soon.
        Host.Run();
        Assert.False(box.Alive());
    }

    /// <summary>
    /// The dialog closes only for type Close with a text and a close action that returns true. An
    /// empty text is not confirmed at all, and Price confirms nothing until a further question is
    /// answered.
    /// </summary>
    [Theory]
    [InlineData(OkButton_Type.Close, "Bora", true, "Bora", false)]
    [InlineData(OkButton_Type.Close, "Bora", false, "Bora", true)]
    [InlineData(OkButton_Type.Close, "", true, "", true)]
    [InlineData(OkButton_Type.Reset, "Bora", true, "Bora", true)]
    [InlineData(OkButton_Type.Price, "Bora", true, "", true)]
    public void Enter_confirms_a_text(OkButton_Type type, string text, bool mayClose, string confirmed, bool stays)
    {
        var dialog = Root.ShowPopUpType<Popup_LabelMessageInput>(EPopUpType.Popup_LabelMessageInput)!;
        dialog.SetPlaceHolder(UIHelper.GetLocalSwitchUI(UI_MESSAGE.InsertName));
        dialog.SetOkButtonType(type, 1);
        dialog.SetConfirmAction(heard.Add);
        dialog.SetCloseAction(() => mayClose);
        Host.Run(10);
        Host.Type("CheckInput", text);
        Host.Key(Key.Return);
        Host.Run();
        Assert.Equal((confirmed, stays), (Heard, dialog.Alive()));
        if (type != OkButton_Type.Price) return;
        Box.Click_ButtonOK();
        // After the further question the text is reported and the field emptied, but the dialog
        // stays open for another entry.
        Assert.Equal((text, "", true), (Heard, dialog.GetInputValue(), dialog.IsShow));
    }

    [Theory]
    [InlineData("2#1500", "You got Gold ×1,500.")]
    [InlineData("512#1;512#3;1#1", "You got Soft Leather. You got Soft Leather ×3. You got Gold Bars ×1.")]
    public void Rewards_are_told_in_turn_and_the_toast_ends(string rewards, string told)
    {
        var ends = 0;
        var toast = ContinuousToastPopup.CreateContinuousToastPopup(RewardText.List(rewards), () => ends++)!;
        // The condition is polled over and over, so the same text is collected many times and
        // Distinct reduces it to one. The toast counts as false once it is gone, which guards the
        // label and ends the wait.
        Host.Until(() =>
        {
            if (toast) heard.Add(Markup.Strip(toast.FrontLabel.Text));
            return !toast;
        }, "the toast's end");
        Assert.Equal((told, 1), (string.Join(' ', heard.Distinct()), ends));
    }

    [Fact]
    public void Skill_points_at_their_limit_are_not_offered_again()
    {
        Player.PurchasedStatPoint = 10;
        var dialog = Root.ShowPopUpType<NoResourcesPopup>(EPopUpType.NoResourcesPopup)!;
        dialog.SetSpData(NoResourcesPopup.ChargeType.Charge);
        dialog.OnGoCharge();
        Assert.Equal("Notice|You can't buy more than 10 skill points.|OK", Texts(dialog));
    }

    [Fact]
    public void The_question_to_quit_stands_once_and_Back_does_not_reach_it_behind_the_loading_screen()
    {
        Root.StartRoutine(GameClosePopup.CreateClosePopup());
        // The second start must find the first dialog and add none.
        Root.StartRoutine(GameClosePopup.CreateClosePopup());
        var dialog = Assert.Single(Scenes.All<GameClosePopup>());
        LoadingViewerUtil.CreateLoadingViewer(true);
        Root.HearBack();
        Assert.True(dialog.IsShow);
        LoadingViewerUtil.CloseLoadingViewer();
        Host.Run();
        Root.HearBack();
        Assert.Null(GameClosePopup.closePopup);
    }

    [Fact]
    public void A_lesson_leaves_one_button_and_then_gives_all_back()
    {
        Root.StartRoutine(GameClosePopup.CreateClosePopup());
        // "Nothing" matches no button, so the search goes on to the next name, "Quit". That button
        // is off because blocking left only "Stay" usable.
        var (stay, quit) = (Root.GetButtonAndBlock<Button>("Stay")!, Root.GetButton(["Nothing", "Quit", "Stay"])!);
        Assert.Equal((true, false), (stay.IsOn, quit.IsOn));
        Root.AllRelieveButtonBlock();
        Assert.True(Root.GetChildButton("Buttons")!.IsOn);
    }

    [Fact]
    public void A_counting_label_takes_values_that_come_right_after_its_showing()
    {
        var label = Table.Owner.Add<Label>();
        var count = Table.Owner.Add<UILabelCounting>();
        (count.Comma, count.ChangeValue) = (true, 123456789);
        // Set after the value but before any frame has run, so it must still be called. It reads
        // the label, which has to hold the final text by then.
        count.SetCallback(() => heard.Add(label.Text));
        // Half of 123,456,789 is about 62 million; seeing a value in this range proves that the
        // count passes through the middle and doesn't jump.
        Host.Until(() => count.OriginValue is > 4e7f and < 8e7f, "half of the count");
        Host.Until(() => Heard == "123,456,789", "its end", 1);
    }

    [Fact]
    public void A_chest_goes_from_its_leap_to_the_next_movement()
    {
        var chest = SceneObjectAllocator.AllocatePool("ChestAnimation", "arenaui.assetbundle", Table)!.Require<ChestAnimation>();
        chest.SetBoxInfo("Chest_Wood", null);
        // The glow appears only through the opening that follows the leap, so waiting for it shows
        // that the leap's callback ran.
        chest.PlayJumpAnimation(() => chest.PlayOpenAnimation());
        Host.Until(() => chest.Child("Aura")!.Owner.IsActive, "the chest's glow");
        chest.PlayLowJumpAnimation(() => heard.Add("hopped"));
        Host.Until(() => Heard == "hopped", "the hop");
        // The hop has to clear the glow that the opening left on.
        Assert.False(chest.Child("Aura")!.Owner.IsActive);
    }
}
