using Game.Tests.Battle.Fights;

namespace Game.Tests.Support;

public sealed class SoundTests : FightTest
{
    public SoundTests() => DownloadSounds();

    private static SoundController Sound => SoundController.I;

    private static string[] Loaded => [.. Sound.BankInfoList.Values.Where(bank => bank.UseBank).Select(bank => bank.BankName)];

    private static string[] Playing =>
    [
        .. Sound.BankInfoList.Values.SelectMany(bank => bank.Instances).Where(sound => Mixer.StateOf(sound) == SoundState.Playing)
            .Select(sound => Mixer.PathOf(Mixer.DescriptionOf(sound)).Split('/')[^1]),
    ];

    [Fact]
    public void Music_follows_the_player_and_the_banks_of_the_place_before_go()
    {
        BgmUtil.PlayTitleBgm();
        SetOut();
        Host.Run(180);
        var map = l_Map.Find(l_Stage.Find(1)!.StageMapId)!;
        AssertPlace(map.AudioItemId, TRANSITION.BATTLE_NORMAL);
        Assert.Contains(map.EnvironmentAudio, Playing);

        PlayToTheEnd();
        AwaitWaysOut();
        AssertPlace(map.AudioItemId, TRANSITION.BATTLE_WIN_RESULT);

        GoToLobby();
        Host.Run(180);
        AssertPlace("Lobby", TRANSITION.LOBBY);
        Assert.Empty(Loaded.Intersect(["Monster", "State", "UI_Battle", "CutScene"]));

        SetOut();
        Host.Run(180);
        Assert.Empty(Loaded.Intersect(["BGM_Lobby", "Effect_Lobby", "SoundBox"]));

        static void AssertPlace(string track, TRANSITION section)
        {
            Assert.Equal(["BGM_" + track], Loaded.Where(bank => bank.StartsWith("BGM_")));
            Assert.Single(Playing, track);
            Assert.Equal(section, BGMPlayer.I.Section);
        }
    }

    /// <summary>The gallop, the heartbeat and the wind of a spur end with it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Only_music_outlasts_a_fight(bool isDuel)
    {
        var lobby = Rpc.I.LobbyOfflineProxy!;
        Cache.Me.ListPlayerItem.Add(lobby.Me.Selected.Give(SkillIds.Spur, 1, lobby.Me));
        if (isDuel) DuelStart.Begin([SkillIds.Spur]);
        else PVEStageDataManager.RequestPVEBattleStart(l_Stage.Find(1)!, [SkillIds.Spur], static failure => throw failure);
        AwaitFight();
        Host.Run(120);
        Host.Key(Key.Q);
        Host.Until(() => Playing.Contains("Skill_Run"), "the spur", 2);
        BGMPlayer.I.PlayHeartSound();
        (Room.Enemy!.Status!.shield, Room.Me!.Status!.health) = (0, 1_000_000);
        Win();
        Host.Run(300);
        Assert.Equal([isDuel ? "PVP" : l_Map.Find(l_Stage.Find(1)!.StageMapId)!.AudioItemId], Playing);
    }

    [Theory, InlineData(true, "State_Col_Finish"), InlineData(false, "State_Col_Die")]
    public void A_stage_that_is_won_or_lost_is_heard_at_once(bool isWon, string sound)
    {
        SetOut();
        if (isWon) Room.Enemy!.Status!.health = 1;
        else BattleUIManager.BaseScene.BattleTimer.UpdateTimerData(1);
        Play(() => State == GameStateManager.GameState.PLAY_TO_ENDING || Playing.Contains(sound), "the end");
        Assert.Contains(sound, Playing);
    }

    /// <summary>Its way leads through the lobby.</summary>
    [Fact]
    public void The_next_fight_begins_without_the_music_of_the_lobby()
    {
        SetOut();
        Win();
        Leave("Button2");
        Host.Until(() =>
        {
            Assert.DoesNotContain("Lobby", Playing);
            return State == GameStateManager.GameState.BATTLE;
        }, "the next fight", 30);
    }

    [Fact]
    public void A_game_that_begins_anew_has_music_that_can_be_ended()
    {
        BgmUtil.PlayTitleBgm();
        Host.Run(10);
        GameManager.I.InitAudioController();
        BgmUtil.PlayTitleBgm();
        GameManager.I.InitAudioController();
        BgmUtil.PlayTitleBgm();
        Host.Run(10);
        Assert.Equal(["Title"], Playing);
        Assert.Contains("Master_bank", Loaded);
        BGMPlayer.I.StopBGM();
        Host.Run(120);
        Assert.Empty(Playing);
    }

    [Fact]
    public void An_arrow_past_the_enemy_is_heard_there_and_on_the_ground()
    {
        SetOut();
        Hand.Goal = HitPoint.None;
        Play(() => Playing.Contains("Miss"), "the miss", 15);
        Host.Until(() => Playing.Contains("Hit_Ground"), "its landing", 3);
    }

    [Fact]
    public void A_track_goes_on_between_the_screens_of_its_place_and_fades_before_its_bank_goes()
    {
        BgmUtil.PlayLobbyBgm();
        var lobby = Sound.BankInfoList["BGM_Lobby"];
        var track = lobby.Instances.First();
        BgmUtil.PlayPveBgm();
        Assert.Equal(["Lobby"], Playing);
        Assert.Equal(SoundState.Playing, Mixer.StateOf(track));

        BgmUtil.PlayArenaBgm();
        Host.Run(30);
        Assert.Equal((SoundState.Stopping, true), (Mixer.StateOf(track), lobby.UseBank));
        // Back before it has gone.
        BgmUtil.PlayLobbyBgm();
        Host.Run(180);
        Assert.Equal(["Lobby", "AMB_Lobby"], Playing);
        Assert.DoesNotContain("BGM_PVP", Loaded);
    }

    [Fact]
    public void A_bank_that_was_asked_for_before_its_download_plays_after_it()
    {
        var (file, aside) = (SoundBankHelper.GetBankFilePathForm("Monster.bank"), Path.Combine(Files.Data, "aside"));
        File.Move(file, aside);
        Assert.False(Sound.bankLoader("Monster"));
        File.Move(aside, file);
        Assert.True(Sound.bankLoader("Monster"));
    }

    [Fact]
    public void The_next_stage_has_its_own_music_without_a_lobby_between()
    {
        BGMPlayer.I.StartBGM("PVE_HillWilderness");
        BGMPlayer.I.StartBGM("PVE_BOSS");
        BGMPlayer.I.StartBGM("Unknown");
        Host.Run(180);
        Assert.Equal(["PVE_BOSS"], Playing);
        Assert.DoesNotContain("BGM_PVE_HillWilderness", Loaded);
    }

    [Fact]
    public void The_first_battle_sounds_like_a_duel()
    {
        BattleTutorial.I.StartBattleTutorial();
        AwaitFight();
        Assert.Contains("PVP", Playing);
        Assert.Equal(TRANSITION.BATTLE_NORMAL, BGMPlayer.I.Section);
    }

    [Theory, InlineData(150, true), InlineData(200, false), InlineData(0, false)]
    public void The_heart_beats_below_a_fifth_of_health(int health, bool beats)
    {
        SetOut();
        BGMPlayer.I.PlayHeartSound();
        (Room.Me!.Status!.health, Room.Me.Ability!.CalcHealth) = (health, 1000);
        BgmUtil.ApplyPlayerState();
        Assert.Equal(beats, Playing.Contains("State_HeartBeat"));
    }

    [Fact]
    public void Buttons_click_but_the_bow_does_not()
    {
        SetOut();
        Host.Run(120);
        Host.Press("frameSlider");
        Assert.DoesNotContain("UI_Basic_Button", Playing);
        var pause = Scenes.All<Button>().First(b => b.Owner.InScene && b.Owner.Name == "Button" && b.Above<GamePause>());
        foreach (var (name, sound) in new[] { ("Pause", "UI_Basic_Button"), ("UI_Main_Button_Pause", "UI_Main_Button") })
        {
            pause.Owner.Name = name;
            Host.Press(name);
            Assert.Single(Playing, sound);
            Host.Run(60);
            Host.Press("Close");
            Assert.Single(Playing, "UI_Close");
            Host.Run(60);
        }
    }

    /// <summary>Also when the player presses before it is there.</summary>
    [Fact]
    public void An_arrow_is_heard_once_as_it_comes_and_once_as_it_is_drawn()
    {
        SetOut();
        Host.Run(120);
        Host.Press("frameSlider");
        Assert.Single(Playing, "UI_Arrow_Pick");
        Host.Run(15);
        Host.Press("frameSlider");
        Assert.DoesNotContain("UI_Arrow_Pick", Playing);
        Host.Until(() => Playing.Contains("UI_Arrow_Reload"), "the next arrow", 5);
        Host.Run(2);
        Assert.Single(Playing, "UI_Arrow_Reload");
    }

    [Fact]
    public void A_wolf_that_falls_as_it_takes_aim_growls_no_more()
    {
        SetOut();
        Win();
        Move("Shoot1", 10);
        Assert.Contains("Mon_Growl", Playing);
        Move("FallDown", 60);
        Assert.DoesNotContain("Mon_Growl", Playing);

        void Move(string trigger, int frames)
        {
            foreach (var body in PlayerManager.I.AnyEnemy!.Creature!.AllBelow<StateAnimator>()) body.SetTrigger(Names.Hash(trigger));
            Host.Run(frames);
        }
    }

    [Fact]
    public void An_effect_played_twice_leaves_no_loop_behind_and_its_start_rings_into_the_next_effect()
    {
        var row = new l_EffectSound { EffectName = "Wheel", StartAudio = "Chest_Open", LoopAudio = "UIACTION_ProgressBar" };
        var effect = new SceneObject("Wheel").Add<EffectSoundPlayer>();
        l_EffectSound.List!.Add(row);
        effect.SetSoundInfo("Wheel", false, false);
        l_EffectSound.List.Remove(row);
        effect.Play();
        effect.Play();
        Assert.Single(Playing, row.LoopAudio);
        effect.SetSoundInfo("Another", false, false);
        Assert.Equal([row.StartAudio, row.StartAudio], Playing);
    }

    [Fact]
    public void A_plug_in_motor_runs_only_between_its_start_and_its_disposal()
    {
        var motor = new Motor();
        var vibrator = new Vibrator(motor);
        vibrator.Vibrate(10);
        vibrator.Init();
        vibrator.Vibrate(20);
        vibrator.Cancel();
        vibrator.Dispose();
        vibrator.Vibrate(30);
        Assert.Equal(["0 20, -1", "cancel"], motor.Heard);
    }

    [Fact]
    public void The_motor_runs_only_for_those_who_want_it()
    {
        var motor = new Motor();
        Vibration.Init(motor);
        foreach (var wanted in new[] { 0, 1 })
        {
            OptionInfo.I.UseVibration = wanted;
            VibrationUtil.Vibrate(30);
            VibrationUtil.Vibrate([5, 10], 0);
        }
        Assert.Equal(["0 30, -1", "5 10, 0"], motor.Heard);
    }

    private sealed class Motor : IMotor
    {
        public List<string> Heard { get; } = [];
        public void Vibrate(long[] pattern, int repeat) => Heard.Add($"{string.Join(' ', pattern)}, {repeat}");
        public void Cancel() => Heard.Add("cancel");
    }
}
