namespace Game.Tests.Battle.Fights;

public sealed class PauseTests : FightTest
{
    [Fact]
    public void Whoever_lets_the_computer_sleep_finds_the_fight_paused_where_it_was()
    {
        SetOut();
        Host.Run(30);
        var clock = BattleUIManager.BaseScene.BattleTimer;
        var passed = clock.mResultTime;
        Host.Sleep(600);
        Assert.True(GamePause.I.GiveupPopup.InScene);
        Assert.Equal(Room.Stage!.Goals().Select(goal => goal.TextAt(PVECharterStarUtil.CountOf(goal.Code, clock.mResultTime))),
            GamePause.I.StarInfoObj.AllBelow<Label>().Where(label => label.Owner.Name == "Task").Select(label => label.Text));
        GamePause.I.OnResumeButton();
        Host.Run(2);
        Assert.InRange(clock.mResultTime - passed, 0, 0.5f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_fight_that_was_loaded_while_the_window_is_away_waits_for_the_player(bool skipsOpening)
    {
        CutSceneManager.I.SkipsBattleScenes = skipsOpening;
        PressStart(4);
        Host.Run(20);
        Host.Minimise();
        Host.Run(1200);
        Assert.Equal((skipsOpening, skipsOpening), (State == GameStateManager.GameState.BATTLE, GamePause.I.GiveupPopup.InScene));
        Host.Minimise(false);
        AwaitFight();
        Assert.Equal(Room.Me!.Ability!.CalcHealth, Room.Me.Status!.health);
    }

    /// <summary>On a slow computer the fight's first picture may take so long.</summary>
    [Fact]
    public void A_fight_that_is_paused_before_its_first_frame_shows_its_time()
    {
        SetOut();
        Host.Sleep(60);
        Assert.True(GamePause.I.GiveupPopup.InScene);
        Assert.NotEqual("00:00", BattleUIManager.BaseScene.BattleTimer.m_TimerText.Text);
    }

    [Fact]
    public void A_pause_tells_which_stars_were_won_before_and_how_far_this_fight_has_come()
    {
        Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages.Add(new() { ChapterId = 1, StageId = 1, ClearCount = 1, ClearRank = 10 });
        BattlePVESingleRPCHelper.GetChapter(1);
        SetOut();
        Shoot(HitPoint.Body);
        (Room.Me!.Status!.health, Room.Me.Ability!.CalcHealth) = (500, 1000);
        GamePause.I.OnPauseButton();
        var lines = Enumerable.Range(0, 3).Select(i => GamePause.I.StarInfoObj.Child($"Star{i}")!.Owner).ToList();
        Assert.Equal(["star_empty", "star_full", "star_empty"], lines.Select(line => line.Child("Star")!.Owner.Require<Sprite>().Picture));
        var texts = lines.ConvertAll(line => line.Child("Task")!.Owner.Require<Label>().Text);
        Assert.EndsWith($"({(int)BattleUIManager.BaseScene.BattleTimer.mResultTime})", texts[0]);
        Assert.EndsWith("(50%)", texts[1]);
        Assert.EndsWith("(100%)", texts[2]);
    }

    [Fact]
    public void A_pause_neither_draws_the_bow_nor_ends_a_bonus()
    {
        SetOut();
        var bonus = new c_BattleFiredSpecialOption(
            Room.MyPlayerId, new() { EffectID = 1, TimeMS = 2000, InvokeCount = 1 }, l_SpecialOption.List[0].Id, 0, Clock.Played);
        Host.Until(() => Hand.Bow.GetCurState() == TheLocalBow.SkillState.IDLE, "an arrow");
        Host.Hold(Key.Space, true);
        Host.Until(() => Hand.Bow.GetCurState() == TheLocalBow.SkillState.PULLING, "the draw");
        Room.BattleFiredSpecialOption.Add(bonus);
        GamePause.I.OnPauseButton();
        var drawn = BattleUIManager.BaseScene.AimZoom.AimShare;
        Host.Run(150);
        Assert.Equal(drawn, BattleUIManager.BaseScene.AimZoom.AimShare, 0.05f);
        GamePause.I.OnResumeButton();
        Host.Hold(Key.Space, false);
        Host.Until(() => MyShots().Count > 0, "the shot", 1);
        Assert.InRange(MyShots()[0].castingRate, 0, 50);
        Host.Run(10);
        Assert.True(bonus.IsActive);
        Host.Run(60);
        Assert.False(bonus.IsActive);
    }
}
