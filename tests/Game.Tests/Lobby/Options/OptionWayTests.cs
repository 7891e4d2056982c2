namespace Game.Tests;

/// <summary>What leads out of the options, or reaches beyond them, pressed in the real lobby.</summary>
public sealed class OptionWayTests : LobbySceneTest
{
    public OptionWayTests() => Enter();

    [Fact]
    public void A_lower_quality_draws_fewer_pixels_and_leaves_nothing_in_the_way()
    {
        var width = Window.Width;
        Press("Options", "Quality/Low");
        Assert.True(Window.Width < width);
        Press("Quality/High");
        Assert.Equal((width, 2, false), (Window.Width, OptionInfo.I.Quality, UIManager.I.IsLoadingView()));
    }

    [Fact]
    public void Back_leads_from_the_riders_to_the_main_screen_with_rider_and_mount()
    {
        Press("Options", "Account", "SelectButton/Do");
        Assert.IsType<CharSelectForm>(Root.currentForm);
        Host.Key(Key.Escape);
        Host.Run(60);
        AwaitLobby();
        Assert.IsType<LobbyMainForm>(Root.currentForm);
        Assert.Contains(Scenes.All<PlayerAnimationLobby>(), figure => figure.Owner == ModelManager.I.MyCharacter!.SkeletalSceneObject);
        Host.Press("TouchMount");
        Assert.False(ModelManager.I.MyVechicle!.SkeletalSceneObject.Require<StateAnimator>().StateOf(0).Is("Idle"));
        Press("Options");
        Assert.IsType<OptionForm>(Root.currentForm);
    }

    [Fact]
    public void Logging_out_leaves_the_lobby_only_when_confirmed()
    {
        Press("Options", "Account", "LogoutButton/Do", "CencelBtn");
        Assert.Empty(Server.CallsOf("Leave"));
        Press("LogoutButton/Do", "LogOutBtn");
        Host.Until(() => MainSceneManager.Instance == null, "the end of the lobby");
        Assert.Single(Server.CallsOf("Leave"));
    }

    [Fact]
    public void A_refused_withdrawal_keeps_the_player_and_a_granted_one_signs_him_out()
    {
        Server.Next("Withdraw").Refuse();
        Press("Options", "Account", "DropOutButton/Do", "DropOutBtn");
        Assert.NotNull(Message);
        Root.OnBack();
        Host.Run(30);
        Assert.Empty(Server.CallsOf("Leave"));

        Server.Next("Withdraw").Answer(null);
        Press("DropOutButton/Do", "DropOutBtn", "CenterOKBtn");
        Host.Until(() => MainSceneManager.Instance == null, "the end of the lobby");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Closing_the_last_notice_does_not_leave_a_withdrawn_player_in_the_lobby(bool byKey)
    {
        Server.Next("Withdraw").Answer(null);
        Press("Options", "Account", "DropOutButton/Do", "DropOutBtn");
        if (byKey) Host.Key(Key.Escape);
        else Host.Press(Scenes.First<NoticeOptionPopup>()!.Owner.Path + "/Frame/Close");
        Host.Until(() => MainSceneManager.Instance == null, "the end of the lobby");
    }

    [Theory, InlineData(nameof(SYSTEM_MESSAGE.MESSAGE_TITLE), true), InlineData("16", false), InlineData("Nonsense", false)]
    public void The_answer_to_a_coupon_is_told_when_it_names_a_message(string answer, bool isTold)
    {
        Server.Next("Coupon").Answer(answer);
        Press("Options", "Service", "Coupon");
        Host.Type("CheckInput", "SPRING24");
        Press("OkButton");
        Assert.Equal(["SPRING24"], Assert.Single(Server.CallsOf("Coupon")).Values);
        Assert.Equal(isTold, Message is not null);
    }

    protected override void Settle() => Pass(1.5f);
}
