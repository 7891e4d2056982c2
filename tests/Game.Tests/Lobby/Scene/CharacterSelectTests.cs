namespace Game.Tests;

/// <summary>A player with a man, at the fire.</summary>
public sealed class CharacterSelectTests : LobbySceneTest
{
    private readonly CharSelectForm seats;

    public CharacterSelectTests()
    {
        Enter();
        seats = (CharSelectForm)Root.ShowFormType(EFormType.CharSelectForm, false)!;
        seats.hasBackMainForm = true;
        Host.Until(() => seats.Woman.IsTaken, "the figures");
        Server.Calls.Clear();
    }

    [Fact]
    public void Names_that_cannot_be_had_are_refused_before_anything_is_sent()
    {
        AskForName();
        foreach (var name in new[] { "", "A", "Il se", "A&B", "[FF0000]x", "a\u0007b", "Ilse🏹", "ThirteenSigns", new('W', 200) })
        {
            Create(name);
            Assert.NotNull(Message);
            Host.Key(Key.Escape);
        }
        Assert.Empty(Server.CallsOf("CreatePlayer"));
    }

    [Fact]
    public void The_game_can_begin_anew_while_it_asks_for_a_name()
    {
        AskForName();
        SocialManager.I.Restart();
        Host.Until(() => Scenes.First<CharacterNameInputPopup>() == null, "the end of the question");
    }

    [Theory, InlineData(Key.Escape), InlineData(Key.Return)]
    public void After_a_refused_name_the_player_types_on(Key answer)
    {
        AskForName();
        Host.Type("A B");
        Host.Key(Key.Return);
        Assert.NotNull(Message);
        Host.Key(answer);
        Host.Run(3);
        Assert.Null(Message);
        Host.Type("C");
        Assert.Equal("A BC", Scenes.First<CharacterNameInputPopup>()!.NameInput.Value);
    }

    [Theory]
    [InlineData("Io")]
    [InlineData("TwelveSigns1")]
    public void A_double_press_makes_one_rider_who_enters_the_lobby(string name)
    {
        Me.CachedGuildEnterance = new() { PopupMsgs = [nameof(UI_MESSAGE.GuildPopupExileExplain)], PopupParams = ["His guild"] };
        // Left by a rider of an account that was removed.
        var duels = Directory.CreateDirectory(Path.Join(Files.Data, "RecentBattleInfo", $"{Server.Player.Account.LastId + 1}"));
        AskForName();
        Server.Next("CreatePlayer").Late(0.5f);
        Host.Type(name);
        Press("Create");
        Scenes.First<CharacterNameInputPopup>()!.createPlayer();
        Host.Until(() => !seats.Alive(), "the way into the lobby");
        AwaitLobby();
        Assert.Single(Server.CallsOf("CreatePlayer"));
        Assert.Equal((duels.Name, false), ($"{Me.SelectedPlayer!.PlayerId}", Directory.Exists(duels.FullName)));
        Assert.Equal((name, BodyType.Small), (Me.SelectedPlayer!.PlayerName, ModelManager.I.MyCharacter!.ModelBodyType));
        Assert.Single(Scenes.All<PlayerAnimationFacial>());
        Assert.Empty(Me.CachedGuildEnterance?.PopupMsgs ?? []);
        Assert.Equal([SkillIds.Dumpling, SkillIds.RiceBall], ActionItemHelper.GetUseItemList());
    }

    [Fact]
    public void A_new_rider_whose_selection_fails_can_be_chosen_again()
    {
        AskForName();
        Server.Next("SelectPlayer").Refuse();
        Create("Ilse");
        Host.Until(() => Message is not null, "the refusal");
        Host.Key(Key.Escape);
        Press("Woman/Profile/Card/Select", "GoOn");
        AwaitLobby();
        Assert.Equal("Ilse", Me.SelectedPlayer!.PlayerName);
    }

    /// <summary>It once still showed what the other rider had to do, while the guide greeted the new one.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_guides_pointer_does_not_follow_to_another_rider(bool isNew)
    {
        Host.Key(Key.Escape);
        Host.Until(() => Root.currentForm is LobbyMainForm, "the camp");
        QuestHelper.ShowIndicator(Root.GetButton(TutorialButtonName.PostButton));
        Assert.True(Scenes.First<Tutorial_Indicator>());
        var seats = (CharSelectForm)Root.ShowFormType(EFormType.CharSelectForm, false)!;
        Host.Until(() => seats.Woman.IsTaken, "the figures");
        if (isNew)
        {
            AskForName();
            Create("Ilse");
        }
        else Press("Man/Profile/Card/Select", "GoOn");
        AwaitLobby();
        Assert.Null(Scenes.First<Tutorial_Indicator>());
    }

    [Fact]
    public void Only_the_exact_word_deletes_and_then_Back_cannot_lead_to_the_lobby()
    {
        Press("Man/Profile/Card/Delete");
        Confirm("delete");
        Assert.Empty(Server.CallsOf("DeletePlayer"));
        Press("OkButton");
        Confirm(UIHelper.GetLocalSwitchUI(UI_MESSAGE.DeletePlayerWarning));
        Assert.Empty(Me.ListPlayer);
        Assert.True(seats.Man.NotMake.IsActive);
        Host.Key(Key.Escape);
        Assert.True(GameClosePopup.closePopup.Alive());

        void Confirm(string word)
        {
            Scenes.First<Popup_LabelMessageInput>()!.CheckInput.Value = word;
            Press("OkButton");
        }
    }

    [Fact]
    public void The_hidden_taps_count_only_in_their_order()
    {
        // The downloads of a test are the built content itself.
        var patch = Path.Combine(Files.Data, "Patch");
        Directory.Delete(patch);
        Directory.CreateDirectory(patch);
        File.WriteAllText(Path.Combine(patch, "some.assetbundle"), "");
        Tap(HiddenTaps.Sequence[..^2] + "L" + HiddenTaps.Sequence[^2..]);
        Host.Run(60);
        Assert.False(Host.HasQuit);
        Tap("R" + HiddenTaps.Sequence);
        Assert.False(File.Exists(Path.Combine(patch, "some.assetbundle")));
        Host.Until(() => Host.HasQuit, "the end");

        void Tap(string taps)
        {
            foreach (var tap in taps) Host.Press(tap == 'L' ? "Corners/Left" : "Corners/Right");
        }
    }

    [Fact]
    public void Who_is_called_from_the_fire_into_a_team_has_only_his_own_riders_things()
    {
        var (player, team) = (Server.Player, Server.World["Batu"].Team!);
        var own = player.PlayerId;
        player.Answer(new(AuthRPC.Service, typeof(AuthRPC.Iface).GetMethod("CreatePlayer")!, [BodyType.Small, "Ilse"]));
        player.Account.Account.LastPlayerId = own;
        seats.InitModel();
        Host.Until(() => Me.ListPlayerItem.Exists(item => item.PlayerId != own), "the things of both");
        team.TakeIn(player);
        Host.Until(() => TeamRoomPopup.IsAlive && !seats.Alive(), "the team");
        Host.Run(10);
        Assert.All(Me.ListPlayerItem, item => Assert.Equal(own, item.PlayerId));
    }

    private void AskForName() => Press("Woman/NotMake/Card/Make", "GoOn");

    private void Create(string name)
    {
        Scenes.First<CharacterNameInputPopup>()!.NameInput.Value = name;
        Press("Create");
    }

    protected override void Settle() => Host.Run(10);
}
