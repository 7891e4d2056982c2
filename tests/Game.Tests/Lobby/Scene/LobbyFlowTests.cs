namespace Game.Tests;

using LobbyState = MainSceneManager.LobbyState;

public sealed class LobbyFlowTests : LobbySceneTest
{
    public LobbyFlowTests() => Enter();

    private static Transform Rider => ModelManager.I.MyCharacter!.SkeletalSceneObject.Transform;

    [Fact]
    public void Back_leads_to_the_main_screen_and_asks_there_before_quitting()
    {
        var ui = (LobbySceneUI)Root;
        ui.ShowFormType(EFormType.AdventureForm, false);
        Assert.Equal((true, false), (ui.topHud!.isShow, ui.HudOfLobby!.isShow));
        Host.Key(Key.Escape);
        AwaitLobby();
        Assert.Same(ui.HudOfLobby, ui.topHud);
        Host.Key(Key.Escape);
        Assert.True(GameClosePopup.closePopup.Alive());
        Host.Key(Key.Escape);
        Assert.False(Root.IsDialog() || Host.HasQuit);
    }

    [Fact]
    public void Back_closes_an_open_list_before_its_screen()
    {
        Root.ShowFormType(EFormType.InventoryForm, false);
        DropDown? list = null;
        Host.Until(() => (list = Scenes.First<ItemShelf>().OrNull()?.LevelSortPopupList) is { Items.Count: > 0 }, "the bag", 5);
        list!.OnClick();
        Assert.True(list.IsOpen);
        Host.Key(Key.Escape);
        Assert.Equal((false, true), (list.IsOpen, Root.currentForm is InventoryForm));
        Host.Key(Key.Escape);
        AwaitLobby();
    }

    [Fact]
    public void The_rider_turns_while_he_is_dragged_and_stops_when_let_go()
    {
        Host.HoldDown("TouchRider");
        Host.PointAt(Input.Pointer - new Vec2(128, 0));
        Host.Run(15);
        Host.LetGo();
        var turned = Rider.LocalEuler.Y;
        Host.Run(15);
        Assert.InRange(turned, 50, 70);
        Assert.Equal(turned, Rider.LocalEuler.Y);
    }

    [Fact]
    public void The_mount_answers_a_touch()
    {
        Host.Press("TouchMount");
        Host.Run(3);
        Assert.False(ModelManager.I.MyVechicle!.SkeletalSceneObject.Require<StateAnimator>().StateOf(0).Is("Idle"));
    }

    [Fact]
    public void A_lost_lobby_that_is_found_again_begins_on_the_main_screen()
    {
        Root.ShowFormType(EFormType.AdventureForm, false);
        Server.Drop();
        Lobby.StateControl.ChangeState(SceneStateId.Reconnect);
        Host.Run(10);
        Host.Press("ReconnectButton");
        Host.Until(() => Lobby.StateControl.GetCurrentStateId() == SceneStateId.RestoreLobby, "the restoring");
        AwaitLobby();
        Assert.IsType<LobbyMainForm>(Root.currentForm);
        Assert.True(NetOrin2.NevlinController.LobbyConnected);
    }

    [Fact]
    public void An_invitation_to_a_team_is_declined_once()
    {
        Lobby.OnBattleInviteFriendJoinTeam(l_Raid.List[0].Id, 7, new() { PlayerName = "Ilse" });
        Lobby.Popup!.Click_ButtonCancel();
        Host.Run(3);
        Assert.Equal([7L, 1], Assert.Single(Server.CallsOf("FriendReplyInviteJoinTeam")).Values);
        Assert.Equal(["[B8151D]a[-]", "[1EB41F]a[-]", "a"], new[] { 3, 4, -1 }.Select(id => MainSceneManager.SetRaidNameColor(id, "a")));
    }

    [Fact]
    public void The_raid_area_sets_its_mode_and_a_found_match_asks_for_its_scene()
    {
        Lobby.StateControl.ChangeState(SceneStateId.RaidMatch);
        Host.Run();
        Assert.Equal(BattleMode.DType, Cache.Status.CurrentBattleMode);
        ((LobbyBattleStateControllerMain)Lobby.StateControl).CompleteMatching(isSurvival: false);
        Lobby.StateUpdate();
        Assert.Equal((LobbyState.PVPBATTLE, SceneType.Pvp, SceneStateId.ExitPureState),
            (Lobby.NowLobbyState, GameManager.I.nextSceneType, Lobby.StateControl.GetCurrentStateId()));
    }

    [Fact]
    public void States_wait_for_a_cut_scene_and_then_come_one_a_frame()
    {
        Lobby.AddStateQueue(LobbyState.WAIT);
        Assert.Equal(LobbyState.WAIT, Lobby.NowLobbyState);

        CutSceneManager.I.AddCutScene(CutSceneManager.CutSceneName.Idle, new EndlessScene());
        CutSceneManager.I.AddCutSceneQueue(CutSceneManager.CutSceneName.Idle);
        Host.Run();
        Lobby.AddStateQueue(LobbyState.BOSSRAID);
        Host.Run(5);
        CutSceneManager.I.Stop();
        Lobby.AddStateQueue(LobbyState.LOBBY);
        foreach (var expected in new[] { LobbyState.WAIT, LobbyState.BOSSRAID, LobbyState.LOBBY })
        {
            Assert.Equal(expected, Lobby.NowLobbyState);
            Host.Run();
        }
    }

    [Theory]
    [InlineData(typeof(WorldStageState), BattleMode.AType, true)]
    [InlineData(typeof(RaidReadygState), BattleMode.DType, false)]
    [InlineData(typeof(PVPReadyState), BattleMode.PvP, false)]
    public void A_state_that_marks_a_place_sets_its_mode_and_can_be_left(Type state, BattleMode mode, bool closesLoading)
    {
        var machine = new FSM2.StateMachine<SceneStateId>();
        machine.AddState(SceneStateId.WorldStage, (SceneState)Activator.CreateInstance(state, args: Lobby)!);
        machine.AddState(SceneStateId.ExitPureState, new ExitState(Lobby));
        Cache.Status.CurrentBattleMode = BattleMode.AType;
        LoadingViewerUtil.CreateLoadingViewer(true);
        machine.Start(SceneStateId.WorldStage);
        Step();
        Assert.Equal(mode, Cache.Status.CurrentBattleMode);
        machine.GotoState(SceneStateId.ExitPureState);
        Step();
        Assert.Equal((SceneStateId.ExitPureState, !closesLoading), (machine.CurentStateID, LoadingViewerUtil.IsBattleLoading));

        void Step()
        {
            for (var frame = 0; frame < 30; frame++)
            {
                machine.Update();
                Host.Run();
            }
        }
    }

    [Fact]
    public void A_preview_gives_rider_and_mount_back_as_they_stood()
    {
        var mount = ModelManager.I.MyVechicle!.SkeletalSceneObject.Transform;
        var before = (Rider.Parent, Rider.Position, mount.Parent, mount.Position);
        PreviewCam.I.PlayerPreviewLink();
        Host.Run(2);
        Assert.Equal(PreviewCam.I.Transform, Rider.Root);
        PreviewCam.I.PlayerPreviewUnLink();
        Assert.Equal(before, (Rider.Parent, Rider.Position, mount.Parent, mount.Position));
    }

    [Fact]
    public void The_small_helpers_of_a_stand_do_their_work()
    {
        var (thing, smoke) = (new SceneObject("Thing"), new SceneObject("Smoke") { IsActive = false });
        thing.Add<ObjectRotation>().OnDrag(new(-Window.Width / 4f, 0));
        Assert.Equal(30, thing.Transform.LocalEuler.Y, 2);

        thing.Add<boneflinchingTest>();
        Host.Hold(Key.A, true);
        Host.Run();
        Host.Hold(Key.A, false);
        Host.Run();
        Assert.Equal(40, thing.Transform.LocalEuler.Y, 2);
        Host.Run();
        Assert.Equal(30, thing.Transform.LocalEuler.Y, 2);

        var puff = thing.Add<LobbyFXController>();
        puff.smokeFx = smoke;
        puff.SmokePlay();
        Assert.True(smoke.IsActive);

        var quad = thing.Add<MeshRenderer>();
        (quad.Mesh, quad.SharedMaterial) = (new() { Points = new Vec3[4] }, new(Shader.Find("Flat")!));
        var wide = Root.AllBelow<Sprite>().First(sprite => sprite.Picture == "btn_gold");
        UIUtility.ConvertSpriteTexToQuadUV(wide, thing);
        Assert.True(quad.Mesh.Points[0] is { X: 0.5f, Y: > 0 and <= 0.5f } && quad.Mesh.Uv[0] != quad.Mesh.Uv[1]);

        var look = new NetLookInfo();
        UIUtility.ConvertNetLookinfo(new(), Me.SelectedPlayer!, [vt_PlayerItem.CreateItem(0, 21057, 1, true)!], ref look);
        Assert.Equal((21057, l_Equip.GetBaseLookItemId(BodyType.Normal, EquipSlotType.Vehicle)), (look.weapon, look.vehicle));
        Assert.Equal([0, 0.5f], new[] { 0, 7 }.Select(n => UIUtility.GetScrollRate(n, "CharacterNameStringMin", "CharacterNameStringMax")));
    }

    private sealed class EndlessScene : ICutScene
    {
        public bool IsPlaying { get; private set; }
        public Camera CutSceneCamera => Camera.Main!;

        public void Play() => IsPlaying = true;
        public void PlayReverse() => Play();
        public void Stop() => IsPlaying = false;
        public void SetActive(bool isActive) { }
        public void Destroy() { }
    }
}
