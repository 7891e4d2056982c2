using Game.Tests.Battle.Fights;

namespace Game.Tests.Battle.CutScenes;

using GameState = GameStateManager.GameState;

public class BattleCutSceneTests : FightTest
{
    private static BattleEndCutSceneManager Ending => BattleEndCutSceneManager.I;

    [Fact]
    public void The_road_ends_with_a_film_that_can_be_skipped()
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        SetOut(80);
        Room.Enemy!.Status!.health = 1;
        Play(() => State == GameState.PLAY_TO_ENDING, "the last blow");
        Host.Until(() => Scenes.First<EndingPanel>(), "the film", 15);
        Host.Run(30);
        Assert.False(MapEngine.I.MapObject.Owner.IsActive || Scenes.First<PVEResultForm>());
        Assert.True(BGMPlayer.I.IsHushed);

        // A land is whole in its first picture, and waits with its giant while the window is away.
        FilmPlace? land = null;
        Host.Until(() => land = Scenes.All<FilmPlace>().FirstOrDefault(place => place.Owner.Name == "Threshold"), "the next land", 9);
        var giant = land!.Stand!.Below<StateAnimator>()!;
        Assert.Equal((-18, true), (land.Stand!.LocalPosition.Z, giant.StateOf(0).Is("BattleIdle")));
        Host.Run(40);
        Host.Minimise();
        Host.Run(2);
        var (place, time) = (land.Stand.LocalPosition.Z, giant.StateOf(0).Time);
        Host.Run(300);
        Assert.Equal((place, time), (land.Stand.LocalPosition.Z, giant.StateOf(0).Time));
        Host.Minimise(false);
        Host.Run(10);
        Assert.True(land.Stand.LocalPosition.Z > place && giant.StateOf(0).Time > time);

        Host.Key(Key.Escape);
        Host.Until(() => State == GameState.RESULT, "the result", 3);
        Assert.True(MapEngine.I.MapObject.Owner.IsActive && !Scenes.First<EndingPanel>() && !BGMPlayer.I.IsHushed);
    }

    [Theory]
    [InlineData(2, false, false)]
    [InlineData(9, true, true)]
    [InlineData(10, true, false)]
    public void A_stage_is_played_from_its_opening_to_its_ending_and_the_lobby(int stageId, bool isNamed, bool countsTheFallen)
    {
        var fallen = l_Stage.List.Count(stage => stage.ChapterId == 1 && stage.Id < stageId && stage.StageMonsterType == 0);
        CutSceneManager.I.SkipsBattleScenes = false;
        var (words, shown, goal, story, isStoryUnderWord) = (new HashSet<string>(), 0, "", "", false);
        GameManager.I.StartRoutine(Watch());
        SetOut(stageId);
        Assert.Equal((Room.Stage!.Goals()[2].Text, LocalSwitch.GetLocalStageMessage(stageId).Scenario), (goal, story));
        Assert.False(isStoryUnderWord || Scenes.First<OpeningGoals>());
        Assert.Equal(isNamed ? [LocalSwitch.GetLocalMonsterName(Room.Stage!.MonsterId).Name] : [], words);
        Assert.Equal((countsTheFallen ? fallen : 0, 0), (shown, Banners()));
        Assert.Equal(BattleField.I.EnemyAgent.Transform, PlayerManager.I.AnyEnemy!.Transform.Parent);
        Assert.Equal((MainCameraRoot.I.Transform, 1f, 50f), (MainCamera.I.Transform.Parent, Eyes.Viewport.Height, Eyes.FieldOfView));
        Assert.False(PlayerManager.I.MyPlayerCharacter!.Transform.Owner.InScene);

        Room.Enemy!.Status!.health = 1;
        var sky = MapEngine.I.SkyBoxPhase.OrNull();
        sky?.SetSkyBoxColorByPhase(4);
        Play(() => State == GameState.PLAY_TO_ENDING, "the last blow");
        Host.Run(5);
        Assert.True(DamageUIRoot.I.cam.IsOn && DamageUIRoot.I.Below<Tracking3DPanel>()!.Below<FightNumber>());
        Host.Run(55);
        Assert.False(DamageUIRoot.I.cam.IsOn || Scenes.First<FightHints>());
        Host.Key(Key.Escape);
        Assert.False(Scenes.First<PVEResultForm>());
        Host.Until(() => State == GameState.RESULT, "the result");
        Assert.Equal(isNamed ? 2 : 1, words.Count);
        // The giant's rage has left the sky.
        Assert.Equal(sky?.PhaseColors[0], sky?.SkyMaterial.Colour(ShaderPropertyIDs._Tint));
        Assert.False(Scenes.First<BattleWordBox>());
        // The fallen stay down, whatever the opening told them.
        foreach (var body in PlayerManager.I.AnyEnemy.Transform.AllBelow<StateAnimator>()) Assert.False(body.StateOf(0).Is("Run"));
        // He stands beside the panel, in a narrow window too.
        foreach (var width in new[] { 600, 1280 })
        {
            Window.Resize(width, 720, false);
            Host.Run(2);
            Assert.InRange(Eyes.ToViewport(PlayerManager.I.MyPlayerCharacter.Transform.Position).X, 0.1f, 0.35f);
        }

        BattleSceneManager.Manager!.GotoLobby(true);
        AwaitLobby();
        Assert.True(ModelManager.I.MyCharacter!.SkeletalSceneObject && ModelManager.I.MyVechicle!.SkeletalSceneObject);

        static int Banners() => Scenes.First<ClearedMonsterGroup>().OrNull()?.clearedMonsterObjects.Count(banner => banner.IsActive) ?? 0;

        IEnumerator Watch()
        {
            while (State != GameState.RESULT)
            {
                if (BattleStartCutSceneManager.I.IsPlayingOpening) shown = Math.Max(shown, Banners());
                if (Scenes.First<BattleWordBox>() is var box && box) words.Add(box.Below<Label>()!.Text);
                if (Scenes.First<OpeningGoals>() is var goals && goals)
                {
                    (goal, story) = (goals.GoalTexts[2].Text, goals.Story.Text);
                    if (box) isStoryUnderWord = goals.Story.Owner.IsActive;
                }
                yield return null;
            }
        }
    }

    [Fact]
    public void Back_at_every_moment_of_an_opening_leaves_the_fight_as_it_is()
    {
        BeginOpening();
        Host.Until(() =>
        {
            Host.Key(Key.Escape);
            Assert.False(BattleUIManager.BaseScene.IsDialog() && !Scenes.First<BattleWordBox>());
            return !BattleStartCutSceneManager.I.IsPlayingOpening;
        }, "the opening's end");
        AwaitFight();
        Assert.Equal(1, Clock.Scale);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_window_may_close_under_the_word_of_a_film(bool isEnding)
    {
        BeginOpening();
        if (isEnding)
        {
            AwaitFight();
            Room.Enemy!.Status!.health = 1;
            Play(() => State == GameState.PLAY_TO_ENDING, "the last blow");
        }
        Host.Until(() => Scenes.First<BattleWordBox>(), "the word");
        Assert.Equal(isEnding, Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages.Any(stage => stage is { StageId: 9, ClearCount: 1 }));
        CloseWindow();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_victory_has_one_result_however_many_enemies_there_were(int count)
    {
        SetOut();
        CutSceneManager.I.SkipsBattleScenes = false;
        var enemies = PlayerManager.I.GetEnemyList();
        if (count == 0) enemies.Clear();
        else enemies.Add(PlayerFactory.CreateMonster(Room.Enemy!));
        Assert.Equal(count == 0 ? [] : ["Monster_Win"], ScenesOfEnding(true));
    }

    [Theory]
    [InlineData(true, false, 0, 25, "Win_Pvp_1 Win_Pvp_2_SHOT_BODY Win_Pvp_3_B")]
    [InlineData(false, false, 0, 25, "Lose_Pvp_1 Lose_Pvp_2_A")]
    [InlineData(false, false, 0, 26, "Lose_Pvp_1 Lose_Pvp_2_B")]
    [InlineData(false, false, 1, 25, "Lose_Pvp_1 Lose_Pvp_2_C")]
    [InlineData(false, true, 0, 25, "")]
    public void A_match_ends_with_the_scenes_that_tell_how_it_went(bool isWin, bool isTimeOut, int shield, int health, string expected)
    {
        SetOut(2);
        CutSceneManager.I.SkipsBattleScenes = false;
        var rival = new Rival(PlayerManager.I.AnyEnemy!);
        PlayerManager.I.GetEnemyList()[0] = rival;
        rival.Creature!.CutScene = PlayerManager.I.MyPlayerCharacter!.Creature!.CutScene =
            [.. Enum.GetValues<CutSceneAniTrigger>().Select(Blank)];
        (Cache.Status.CurrentBattleMode, Room.isTimeOut) = (BattleMode.PvP, isTimeOut);
        Room.randAnimContType = AnimationControllerType.CUT_SCENE_PVP_WIN_RAND2;
        (Room.Enemy!.Status!.shield, Room.Enemy.Status.health, Room.Enemy.Ability!.CalcHealth) = (shield, health, 100);

        Assert.Equal(expected, string.Join(' ', ScenesOfEnding(isWin)));
        Ending.StopCutScene();
        Host.Run(2);
        Assert.Equal(BattleField.I.EnemyAgent.Transform, rival.Transform.Parent);
        Assert.Equal(MainCameraRoot.I.Transform, MainCamera.I.Transform.Parent);
    }

    [Fact]
    public void A_marker_that_moves_in_a_film_opens_its_picture()
    {
        SetOut();
        Assert.True(ProfileUtil.IsBattleRunning());
        var cue = new SceneObject("Cue").Transform;
        new SceneObject("Film").Add<BattleResultUICaller>().DummyUiTr = cue;
        CameraUtil.ShowLetterBoxCameraView(true);
        Host.Run(2);
        Assert.True(Eyes.Viewport.Height < 1);
        cue.LocalPosition = Vec3.Up;
        Host.Run();
        Assert.Equal(1, Eyes.Viewport.Height);
    }

    /// <summary>The ping has no anchor: nothing flies there.</summary>
    [Fact]
    public void A_ping_names_the_part_under_the_pointer()
    {
        SetOut(10);
        var head = PlayerManager.I.AnyEnemy!.Creature!.FindColliderByHitpoint(HitPoint.Head)[0];
        var seen = Eyes.ToScreen(head.Bounds.Centre);
        Host.PointAt(new Vec2(seen.X, seen.Y));
        Host.Run(1);
        var ping = AimUtil.SmartPingAim()!;
        Assert.True(ping.ColliderIndex != 0 && ping.CharColliderTransform && !ping.Anchor);
    }

    [Fact]
    public void The_bars_glide_once_and_then_leap()
    {
        Camera[] cameras = [new SceneObject("Film").Add<Camera>()];
        Ending.ChangeViewPortValue(cameras, 0.8f);
        Host.Run(10);
        Assert.InRange(cameras[0].Viewport.Height, 0.85f, 0.95f);
        Host.Run(11);
        Assert.Equal(0.8f, cameras[0].Viewport.Height);
        Ending.ChangeViewPortValue(cameras, 1);
        Assert.Equal(new(0, 0, 1, 1), cameras[0].Viewport);
    }

    private static Camera Eyes => MainCamera.I.camera;

    /// <summary>Of a beast whose name is shown.</summary>
    private void BeginOpening()
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        PressStart(9);
        Host.Until(() => BattleStartCutSceneManager.I.IsPlayingOpening, "the opening");
    }

    /// <summary>A scene whose last picture stays, called like its trigger.</summary>
    private static CutSceneData Blank(CutSceneAniTrigger trigger)
    {
        var scene = ResourceLoader.Load("CutScene_Win", "character.assetbundle")!.Copy();
        (scene.Name, scene.IsActive, scene.Require<ClipPlayer>().Default) = (trigger.ToString(), false, CutSceneSystemTests.Still(0.2f));
        return new() { trigger = trigger, CutScene = scene.Require<CutSceneSystem>() };
    }

    private IEnumerable<string> ScenesOfEnding(bool isWin)
    {
        List<string> played = [], told = [];
        BattleUtil.EndClientBattleController();
        GameStateManager.I.ChangeState(GameState.PLAY_TO_ENDING);
        Ending.ProcessEnd(isWin, () => told.Add("result"), () => told.Add("over"));
        for (var frame = 0; frame < 150; frame++)
        {
            if (Ending.CurCutSceneInst is var scene && scene) played.Add(scene.Name);
            Host.Run(1);
        }
        Assert.Equal(["over", "result"], told);
        return played.Distinct();
    }

    /// <summary>Another rider, in a raider's body.</summary>
    private sealed class Rival : TheBasePlayer
    {
        public Rival(TheBasePlayer body) => (PLAYERID, Creature, Transform) = (body.PLAYERID, body.Creature, body.Transform);

        public override void Update() { }
    }
}
