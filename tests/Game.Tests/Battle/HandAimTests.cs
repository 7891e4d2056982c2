namespace Game.Tests.Battle;

using GameState = GameStateManager.GameState;
using SkillState = TheLocalBow.SkillState;

/// <summary>A player with a mouse in a real fight: what he can reach, and what he sees of it.</summary>
public sealed class HandAimTests : WholeContent
{
    private readonly TheLocalBow bow;
    private readonly Collider head;

    public HandAimTests()
    {
        // Wherever the last fight has left the mouse.
        Input.Lean = new(0.7f, -0.5f);
        PlayerEntry.SignIn();
        StageStart.Begin(l_Stage.Find(1)!, failure => throw failure);
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 20);
        bow = (TheLocalBow)PlayerManager.I.RepPlayer!;
        head = PlayerManager.I.AnyEnemy!.Creature!.FindColliderByHitpoint(HitPoint.Head)[0];
        Host.Until(() => bow.GetCurState() == SkillState.IDLE, "an arrow on the string");
    }

    /// <summary>Pitch and yaw that the hand alone gives.</summary>
    private static Vec2 Aim => AccelerometerCamera.I.LocalRotation;

    [Fact]
    public void The_aim_begins_ahead_and_stays_where_it_is_left_through_zoom_and_shot()
    {
        Assert.True(Aim.Length < 0.01f);
        Draw();
        Move(new(0.3f, 0.1f));
        var aimed = Aim;
        Assert.True(aimed.Y > 5);
        BattleUIManager.I.ReleaseBowTrigger();
        Host.Run(60);
        Assert.True(Vec2.Distance(aimed, Aim) < 0.01f, $"the aim went from {aimed} to {Aim}");
    }

    /// <summary>Opponents of duels ride up to 40 degrees to either side, also while the view is narrow.</summary>
    [Fact]
    public void A_drawn_bow_follows_an_opponent_from_one_side_to_the_other()
    {
        Move(new(-0.54f, 0));
        Assert.Equal(-40, Aim.Y, 1f);
        Draw();
        Move(new(3, 0));
        Assert.True(Aim.Y > 40, $"the aim ends at {Aim.Y}");
    }

    [Fact]
    public void The_mouse_turns_alike_in_every_direction_and_comes_off_a_limit_at_once()
    {
        Move(new(0.1f, 0.1f));
        Assert.Equal(Aim.Y, -Aim.X, 0.01f);
        for (var i = 0; i < 5; i++) Move(new(0, -0.3f));
        var lowest = Aim.X;
        Move(new(0, 0.05f));
        Assert.InRange(lowest - Aim.X, 3, 4);
    }

    [Fact]
    public void A_hand_that_follows_the_head_strikes_it_and_sees_and_feels_every_blow()
    {
        Draw();
        Host.Until(() => FollowHead() == CrosshairsPosition.RaycastHitType.WeakPoint, "the head under the crosshair", 3);
        BattleUIManager.I.ReleaseBowTrigger();
        Host.Until(() => Scenes.Find("FX_Hit_Head_B").Alive(), "the burst of a head shot", 1);
        Host.Until(() => Scenes.Find("FX_HUD_Hit_Claw").Alive(), "the wolf's answer", 20);
    }

    [Fact]
    public void Who_aims_by_dragging_finds_a_pad_behind_the_controls()
    {
        AccelerometerCamera.I.SetAccelerationMode(AccelerometerCamera.AccelerationMode.Joystick);
        CameraDragUtil.I.SetListener();
        // On a slow and on a quick display, and while the game's time is bent; but not in a pause.
        foreach (var (frames, pace, share) in new[] { (1, 1, 1), (5, 0.1f, 1), (50, 3, 1), (5, 0, 0) })
        {
            var before = Aim;
            Host.HoldDown("DragObj");
            Clock.Scale = pace;
            var from = Input.Pointer;
            for (var i = 1; i <= frames; i++) Host.PointAt(from + new Vec2(-150, 90) * i / frames);
            Host.LetGo();
            Clock.Scale = 1;
            Host.Run(30);
            Assert.True(Vec2.Distance(before + new Vec2(-90, -150) / 24 * share, Aim) < 0.01f, $"the aim went from {before} to {Aim}");
        }
        Host.Press("frameSlider");

        // The right button does nothing but aim, so the smallest correction counts.
        var ahead = Aim;
        Host.Steer(new(3, 0));
        Host.Run(30);
        Host.EndSteering();
        Assert.Equal(3 / 24f, Aim.Y - ahead.Y, 0.01f);
    }

    [Theory, InlineData(-1), InlineData(1)]
    public void However_far_the_view_is_dragged_up_or_down_the_land_stays_upright(int way)
    {
        AccelerometerCamera.I.SetAccelerationMode(AccelerometerCamera.AccelerationMode.Joystick);
        CameraDragUtil.I.SetListener();
        for (var stroke = 0; stroke < 25; stroke++)
        {
            Host.HoldDown("DragObj");
            var from = Input.Pointer;
            for (var i = 1; i <= 5; i++) Host.PointAt(from + new Vec2(0, 50 * way * i));
            Host.LetGo();
        }
        Host.Run(30);
        Assert.True((MainCamera.I.Transform.Rotation * Vec3.Up).Y > 0, $"the view stands at {Aim.X} degrees");
    }

    [Fact]
    public void A_monster_burns_as_long_as_the_fire_arrow_works()
    {
        Host.Key(Key.D1);
        Draw();
        Host.Until(() => FollowHead() != CrosshairsPosition.RaycastHitType.None, "the monster under the crosshair", 3);
        BattleUIManager.I.ReleaseBowTrigger();
        Host.Until(() => Scenes.Find("FX_Buff_Fire_B").Alive(), "the flames", 2);
        Host.Run(120);
        Assert.True(Scenes.Find("FX_Buff_Fire_B").OrNull()?.Below<Particles>().OrNull()?.IsEmitting);
        Host.Until(() => !Scenes.Find("FX_Buff_Fire_B"), "their end", 4);
    }

    [Fact]
    public void The_arms_can_be_put_away()
    {
        Assert.Single(Scenes.All<CharacterHUD>());
        PlayerManager.I.HumanHudDestroy();
        Assert.Empty(Scenes.All<CharacterHUD>());
    }

    [Fact]
    public void A_marker_may_stand_on_the_opponent()
    {
        var (crosshair, target) = (CrosshairsPosition.I, AimSpace.I.TargetTr!);
        crosshair.ShowTargetIndicator(true);
        crosshair.TargetIndicatorPrefab = (Template?)ResourceLoader.Load("FX_Hit_Stun", "scenebattle.assetbundle");
        crosshair.ShowTargetIndicator(true);
        crosshair.ShowTargetIndicator(true);
        var marker = Assert.Single(target.Children, child => child.Owner.Name == "FX_Hit_Stun");
        Assert.Equal((MainCamera.I.Transform.Position - target.Position).Length / 20, marker.LocalScale.X, 0.001f);
        crosshair.ShowTargetIndicator(false);
        Assert.False(marker);
    }

    [Fact]
    public void The_last_look_at_the_winner_gives_the_eyes_back()
    {
        var (eyes, isDone) = (MainCamera.I.camera, false);
        MainCamera.I.Require<CutSceneCameraController>().DoZoomIn(PlayerManager.I.AnyEnemy!.PLAYERID, () => isDone = true);
        Host.Run(15);
        Assert.True(eyes.FieldOfView < 35 && Vec2.Distance(eyes.ToViewport(head.Transform.Position), new(0.5f, 0.5f)) < 0.03f);
        Host.Until(() => isDone, "the end of the look", 2);
        Assert.Equal((50, true), (eyes.FieldOfView, MainCamera.I.Require<CooperativeTransformModifier>().IsOn));
    }

    private void Draw()
    {
        BattleUIManager.I.PullBowTrigger();
        Host.Until(() => bow.GetCurState() == SkillState.MAX_ZOOM, "the full draw");
    }

    private void Move(Vec2 by)
    {
        Input.Lean += by;
        Host.Run(15);
    }

    private CrosshairsPosition.RaycastHitType FollowHead()
    {
        Input.Lean += ((Vec2)MainCamera.I.camera.ToViewport(head.Bounds.Centre) - new Vec2(0.5f, 0.5f)) * 0.4f;
        return CrosshairsPosition.I.AimTargetType;
    }
}
