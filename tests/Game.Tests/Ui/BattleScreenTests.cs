namespace Game.Tests.Ui;

public sealed class BattleScreenTests : ScreenTest
{
    private readonly BattleSceneUI battle;
    private int timeOuts;

    public BattleScreenTests()
    {
        battle = SceneObjectAllocator.ResAllocate("Prefab/HUD/BattleRootUI")!.Require<BattleSceneUI>();
        UIManager.I.FormScenes[0] = battle;
        Cache.Room.MyMatchType = MatchType.PvE;
    }

    [Fact]
    public void PausesDoNotCountAsBattleTime()
    {
        var clock = battle.BattleTimer;
        Start(61);
        Host.Run(30);
        Assert.Equal(("01:00", false), (clock.m_TimerText.Text, clock.m_CautionTimerText.Owner.InScene));
        GamePause.I.OnPauseButton();
        GamePause.I.OnPauseButton();
        Host.Run(90);
        Assert.Equal((0, false, 1), (Clock.Scale, clock.IsTimerStarted, clock.mResultTime), Near);
        GamePause.I.OnResumeButton();
        GamePause.I.OnResumeButton();
        Host.Run(30);
        Assert.Equal((1, true, 2), (Clock.Scale, clock.m_CautionTimerText.Owner.InScene, clock.mResultTime), Near);
        clock.StopTimer();
        GamePause.I.OnPauseButton();
        GamePause.I.OnResumeButton();
        Host.Run(30);
        Assert.Equal((1, false, 2), (Clock.Scale, clock.IsTimerStarted, clock.mResultTime), Near);

        static bool Near((float Scale, bool, float Time) a, (float Scale, bool, float Time) b) =>
            a.Scale == b.Scale && a.Item2 == b.Item2 && MathF.Abs(a.Time - b.Time) < 0.1f;
    }

    [Fact]
    public void TimeRunsOutOnce()
    {
        Start(0.5f);
        Host.Run(40);
        Assert.Equal((1, "00:00", "00"), (timeOuts, battle.BattleTimer.m_TimerText.Text, battle.BattleTimer.m_SmallTimerText.Text));
        Start(6100);
        Host.Run(2);
        Assert.Equal("00:00", battle.BattleTimer.m_TimerText.Text);
        battle.BattleTimer.TutorialEndlessTime();
        Host.Run(2);
        Assert.Equal(1, timeOuts);
    }

    [Fact]
    public void AnyoneMayLeaveABattleThatHeFightsAlone()
    {
        Start(60);
        GamePause.I.ShowPauseButton();
        GamePause.I.OnPauseButton();
        GamePause.I.OnPopupButton();
        var box = Scenes.First<Popup_LabelOnlyPopup>()!;
        box.Click_CloseButton();
        Assert.Equal((1f, true), (Clock.Scale, battle.BattleTimer.IsTimerStarted));
        Cache.Room.MyMatchType = MatchType.PvERaidBoss;
        GamePause.I.OnPauseButton();
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void AnEndDuringThePauseLetsTimeGoOn()
    {
        GamePause.I.ShowPauseButton();
        GamePause.I.OnPauseButton();
        BattleAllEvent.FireEvtBattleEnd();
        Assert.Equal((1f, false), (Clock.Scale, GamePause.I.Owner.IsActive));
    }

    [Fact]
    public void MessagesMoveDownAsFarAsTheFirstFreeLine()
    {
        var box = SceneObjectAllocator.ResAllocate("Prefab/Battle/BattleMessageBox")!.Require<BattleMessageBox>();
        var lines = box.AllBelow<UIBattleMessageControler>();
        box.UpdateMessage("one");
        Host.Run(60);
        box.UpdateMessage("two");
        Assert.Equal(["two 5", "one 3", " 0"], Shown());
        box.UpdateMessage("three");
        box.UpdateMessage("four");
        Assert.Equal(["four 5", "three 5", "two 5"], Shown());
        Host.Run(151);
        Assert.All(lines, line => Assert.Equal(0, line.Require<Widget>().Alpha));

        string[] Shown() => Array.ConvertAll(lines, line => $"{line.CurMessage} {MathF.Round(line.CurTime)}");
    }

    [Fact]
    public void ACoolTimeTellsItsEndOnce()
    {
        var slot = battle.HUD.Owner.Put("Slot");
        slot.Add<Sprite>();
        var cooling = slot.Add<UICoolTime>();
        var ends = new List<int>();
        cooling.OnCoolTimeEnd += ends.Add;
        cooling.SetCoolTime(2, 0);
        cooling.StartCoolTime(3);
        Host.Run(30);
        Assert.Equal((true, 0.5f), (slot.InScene, MathF.Round(slot.Require<Sprite>().FillAmount, 2)));
        cooling.ReduceCollTime(0.5f);
        Host.Run(20);
        Assert.Equal((false, false), (slot.InScene, cooling.IsPlayCoolTime));
        Assert.Equal([3], ends);
    }

    /// <summary>Whoever counts on the arrival of a star is told, even when nothing could be drawn.</summary>
    [Fact]
    public void AFlightArrivesWithoutItsEffects()
    {
        var arrivals = 0;
        var flight = new BezierEffect();
        flight.SettingBezier(1.5f, 0.8f, 0.2f, 0.3f, 0, 1, "", "", "", "scenebattle.assetbundle", () => arrivals++);
        flight.StartBezier(Vec3.Zero, new(3, 0, 0));
        flight.StartBezier(Vec3.One, Vec3.One);
        for (var i = 0; i < 33; i++) Step();
        Assert.Equal(1, arrivals);
        for (var i = 0; i < 15; i++) Step();
        Assert.Equal((2, true), (arrivals, flight.IsFinished));

        void Step()
        {
            Host.Run();
            flight.BezierUpdate();
        }
    }

    [Fact]
    public void TheEffectsOfAFlightKeepBesideAWidget()
    {
        const string effect = "Tutorial_Indicator";
        var (flight, first, last) = (new BezierEffect { Parent = battle.HUD }, Widget(), Widget());
        flight.SetStartReqderq(first);
        flight.SettingBezier(1, 1, 0.2f, 0.3f, 0, 1, effect, "", effect, "commonui.assetbundle", null);
        flight.StartBezier(Vec3.Zero, Vec3.One);
        flight.SetStartReqderq(first);
        flight.SetEndReqderq(last);
        Assert.Equal([first, last], battle.HUD.AllBelow<ParticleRenderqCtrl>(true).Select(order => order.m_TargetTexture));

        static Widget Widget() => new SceneObject("Beside").Add<Sprite>();
    }

    [Fact]
    public void AnIconOfAPartCanBecomeWholeAgain()
    {
        var icons = SceneObjectAllocator.ResAllocate("Prefab/Battle/BattlePartBreakGroup_Left", battle.HUD)!;
        var part = icons.Require<BattlePartBreakGroup>().partsList[0];
        var whole = part.partsBreakIconSprt.Picture;
        battle.StartRoutine(part.BreakParts("broken"));
        Host.Run(40);
        Assert.Equal((true, "broken"), (part.IsBreak, part.partsBreakIconSprt.Picture));
        part.RecoveryParts(whole);
        Assert.Equal((false, whole), (part.IsBreak, part.partsBreakIconSprt.Picture));
    }

    [Fact]
    public void TheFightBeginsAfterBothBanners()
    {
        Cache.Room.stageId = 0;
        var told = new List<string>();
        battle.ReadyFightUI!.SetFightState(() => told.Add("ready"), () => told.Add("fight"), true);
        Assert.Equal((true, "ready"), (battle.ReadyFightUI.ReadyFx.InScene, string.Join(' ', told)));
        Host.Run(20);
        Assert.Equal((false, true, 1), (battle.ReadyFightUI.ReadyFx.InScene, battle.ReadyFightUI.FightFx.InScene, told.Count));
        Host.Run(20);
        Assert.Equal(["ready", "fight"], told);
    }

    private void Start(float seconds)
    {
        battle.BattleTimer.UpdateTimerData(seconds);
        battle.BattleTimer.StartTimer(() => timeOuts++);
    }
}
