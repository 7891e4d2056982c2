/*
 * Plays challenges between friends against a test server: sent, accepted, refused, taken back,
 * timed out, crossed, or cut by a lost line. The player's side goes mostly through the screens
 * with Challenge and Press, while the rival's goes straight to the server's service with Rival.Do.
 * BeInvited joins both: the rival asks and the player presses a button. When a fight comes of it,
 * WinByHisLeaving plays it and stops on the result, from where a test asks again, goes home or
 * ends.
 */
namespace Game.Tests.Battle.Duels;

public sealed class FriendlyMatchTests : OnlineDuelTest
{
    public FriendlyMatchTests()
    {
        Rival.IsAround = true;
        FriendService.Join(Player, Rival);
    }

    /// <summary>
    /// What the server holds for the player, whereas IsWaiting below looks at the popup of the
    /// game. They can differ until a message has travelled, so the tests let the host run before
    /// they compare them.
    /// </summary>
    private static Member? Invited => Player.Service<FriendlyMatchService>().Invited;
    private static bool IsWaiting => FriendlyMatcRpcHelper._waitPopup != null;

    [Fact]
    public void The_player_asks_from_his_list_fights_and_is_asked_again_on_the_result()
    {
        Challenge();
        Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchAccept(Player.PlayerId, []));
        WinByHisLeaving();

        // The result of the first fight is still open here, so this invitation is answered through
        // a different button than on the main screen.
        BeInvited("Challenged");
        Press("Accept");
        WinByHisLeaving();
        Assert.Equal(2, Server.World.Rooms.Count);
        // Two fights were won, yet a friendly match must not count among the matches of the day.
        ComeHome(booked: 0);
    }

    [Fact]
    public void The_player_accepts_with_the_picker_open_and_asks_again_on_the_result()
    {
        BeInvited("Invitation");
        Press("SkillInfos0");
        Press("Accept");
        // Accepting has to close the picker that SkillInfos0 opened as well as the question. The
        // test fails if either is left.
        Assert.False(BattleReadySettingPopup.IsAlive || FriendlyMatcRpcHelper._settingPopup);
        WinByHisLeaving();

        Press("Challenge");
        Assert.True(IsWaiting);
        Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchAccept(Player.PlayerId, []));
        WinByHisLeaving();
        Assert.Equal(2, Server.World.Rooms.Count);
    }

    [Fact]
    public void An_invitation_is_accepted_in_front_of_the_friend_screen()
    {
        UIManager.BaseScene!.topHud!.OnShowFriend();
        BeInvited("InvitationInFront/Answer");
        Press("Accept");
        WinByHisLeaving();
        ComeHome(booked: 0);
    }

    [Fact]
    public void An_invitation_ends_with_its_time_or_a_refusal()
    {
        Challenge();
        // The popup must outlast Run(840) and be gone within 3 seconds more, which holds the time
        // limit between two bounds.
        Host.Run(28 * 30);
        Assert.True(IsWaiting);
        Host.Until(() => !IsWaiting && Invited is null, "the end of the time", 3);
        Assert.True(Scenes.First<SimpleToastPopup>().Alive());

        Press("Duel");
        // Only calls from here on count for the check below, so a cancel that belongs to the first
        // challenge cannot fail it.
        Server.Calls.Clear();
        Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchReject(Player.PlayerId));
        Host.Run(15);
        Assert.False(IsWaiting);
        // The refusal has already ended the challenge, so closing the popup for it must not send a
        // cancel as well.
        Assert.DoesNotContain(Server.Calls, call => call.Method.Name == "FriendlyMatchCancel");
    }

    [Fact]
    public void A_second_press_does_not_take_the_challenge_back()
    {
        Challenge();
        FriendlyMatcRpcHelper.FriendlyMatchRequest(Rival.PlayerId, false);
        Host.Run(15);
        Assert.True(IsWaiting && Invited == Rival);
    }

    [Fact]
    public void An_invitation_that_is_taken_back_or_refused_leaves_nothing_behind()
    {
        BeInvited("Invitation");
        Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchCancel());
        Host.Run(15);
        Assert.True(Scenes.First<SimpleToastPopup>().Alive());
        Assert.False(UIManager.BaseScene!.IsAsking() || UIManager.BaseScene.topHud!._friendlyMatchObject.IsActive);

        BeInvited("Invitation");
        Press("Refuse");
        Assert.Null(Rival.Service<FriendlyMatchService>().Invited);
        Assert.False(UIManager.BaseScene.IsAsking() || UIManager.BaseScene.topHud!._friendlyMatchObject.IsActive);
    }

    /// <summary>The server says nothing of it by itself.</summary>
    [Theory, InlineData("Accept"), InlineData("Refuse")]
    public void An_answer_to_a_friend_who_has_gone_ends_his_invitation(string answer)
    {
        BeInvited("Invitation");
        Rival.IsAround = false;
        // Even the refusal fails on the server, so the game has to drop the invitation without
        // waiting for a success.
        Server.Every("FriendlyMatchReject").Refuse(ContentsErrorCode.FriendlyMatchRequestFail);
        Press(answer);
        Assert.False(UIManager.BaseScene!.IsAsking() || UIManager.BaseScene.topHud!._friendlyMatchObject.IsActive);
        // Only who wanted to fight is told that it came to nothing. After Refuse there must be no
        // toast.
        Assert.Equal(answer == "Accept", Scenes.First<SimpleToastPopup>().Alive());
        Assert.Empty(Server.World.Rooms);
    }

    [Fact]
    public void Who_waits_for_an_answer_without_a_line_is_asked_to_connect_again_and_can_ask_anew()
    {
        Challenge();
        Player.Line!.Break();
        Host.Until(() => !IsWaiting && Scenes.All<Popup_ReconnectPopup>().Any(box => box.IsShow), "the question", 2);
        ComeHome(booked: 0);

        // The server still knows of the first one.
        UIManager.BaseScene!.topHud!.OnShowFriend();
        Host.Run(15);
        Press("Duel");
        // The press brings up a box instead of a new challenge. Once it is left, Challenge must
        // work and find the rival in Invited again.
        OpenBox()!.OnBack();
        Challenge();
    }

    /// <summary>
    /// No one accepts here: the second request itself makes the match. With true it is the rival's,
    /// with false the player's press on Duel. The latter cannot use Challenge, which insists on a
    /// waiting popup.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Two_who_challenge_each_other_meet(bool isAtOnce)
    {
        if (isAtOnce) Challenge();
        Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchRequest([Player.PlayerId], [], false));
        if (!isAtOnce)
        {
            UIManager.BaseScene!.topHud!.OnShowFriend();
            Host.Run(15);
            Press("Duel");
        }
        WinByHisLeaving();
        Assert.Null(Invited);
    }

    [Fact]
    public void Who_has_taken_his_challenge_back_is_asked_before_he_meets_that_friend()
    {
        Challenge();
        // Closing the popup takes the challenge back. The rival's request must then arrive as a
        // plain invitation and not start a match as two crossing challenges do.
        FriendlyMatcRpcHelper._waitPopup!.OnClose();
        BeInvited("InvitationInFront/Answer");
        Press("Refuse");
        Assert.Empty(Server.World.Rooms);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_end_of_his_own_challenge_leaves_him_that_of_another_until_it_is_old(bool isRefused)
    {
        Challenge();
        Server.World["Batu"].Do<FriendlyMatchService>(his => his.FriendlyMatchRequest([Player.PlayerId], [], false));
        if (isRefused) Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchReject(Player.PlayerId));
        else FriendlyMatcRpcHelper._waitPopup!.OnClose();
        Host.Run(15);
        Assert.Equal((false, true), (IsWaiting, UIManager.BaseScene!.topHud!._friendlyMatchObject.IsActive));
        // As a stage does at its end.
        TimeScheduler.I.ClearSchedule();
        // The mark must go out although the schedule was emptied, so its end may not depend on an
        // entry that was waiting there.
        Host.Until(() => !UIManager.BaseScene.topHud._friendlyMatchObject.IsActive, "its end", 40);
    }

    protected override void Settle() => Pass(0.5f);

    /// <summary>
    /// Clears open dialogs first, so it also works after an earlier challenge. It returns only when
    /// game and server agree that the rival is asked.
    /// </summary>
    private void Challenge()
    {
        UIManager.BaseScene!.ClearDialog();
        UIManager.BaseScene.topHud!.OnShowFriend();
        Host.Run(15);
        Press("Duel");
        Assert.Equal((true, Rival), (IsWaiting, Invited));
    }

    /// <summary>
    /// The button depends on what is open: "Invitation" on the main screen,
    /// "InvitationInFront/Answer" with the friend screen open, "Challenged" on a result.
    /// </summary>
    private void BeInvited(string button)
    {
        UIManager.BaseScene!.ClearDialog();
        Rival.Do<FriendlyMatchService>(his => his.FriendlyMatchRequest([Player.PlayerId], [], false));
        Host.Run(15);
        Press(button);
    }

    /// <summary>
    /// Needs a match that both sides have agreed to. Such a match came without an arena search, so
    /// BackAt sets the step to Matched. Otherwise GoOnTo would start from an older step and request
    /// a search.
    /// </summary>
    private void WinByHisLeaving()
    {
        Host.Until(() => MainStorage.PVPMatchingRoomForm && MainStorage.PVPMatchingRoomForm!.VSSprite.IsActive, "the opponent", 20);
        Assert.False(IsWaiting);
        BackAt(Step.Matched);
        GoOnTo(Step.Fighting);
        // Somebody else takes a challenge back meanwhile.
        new FriendlyMatchNotiRpcProcessor().FriendlyMatchCancelNoti();
        His.Leave();
        AwaitResult();
        Assert.Equal((true, EMatchingStyle.Friend), (Duel.Results[Player].IsWin, Duel.Results[Player].MatchStyle));
        Host.Run(8 * 30);
        Assert.Null(Scenes.First<PVPResultForm>()!.UserResultInfo);
    }
}
