namespace Game.Tests.Battle.Hud;

public sealed class HudControlTests : HudTest
{
    private readonly UIArrowLoaderBow pad;
    private readonly List<string> told = [];

    public HudControlTests()
    {
        var controls = BattleUIManager.I;
        controls.OnMyPlayerIsInserted(Cache.Room.Me);
        pad = (UIArrowLoaderBow)controls.ArrowLoader!;
        controls.OnPullBowTrigger += () => Tell("draw", true);
        controls.OnReleaseBowTrigger += () => Tell("shoot", false);
        controls.OnTouchItemSlot += slot => told.Add($"use {slot}");
        Battle.SkillSlot.OnSkillActive += slot => told.Add($"load {slot}");
        Host.Run(2);

        void Tell(string what, bool isPulling)
        {
            told.Add(what);
            GameManager.I.IsPulling = isPulling;
        }
    }

    [Fact]
    public void APressDrawsOnceAndLettingGoShootsOnce()
    {
        Press(0.2f);
        Assert.Empty(told);
        Press(0.21f);
        Press(0.9f);
        pad.frameSlider.DragEnded.Call();
        pad.frameSlider.DragEnded.Call();
        Host.Run(3);
        Assert.Equal("draw shoot", Told());
        Host.Key(Key.Space);
        Host.Run(2);
        Assert.Equal("draw shoot", Told());
    }

    /// <summary>Whoever presses while the next arrow is taken does not press in vain; whose arm gives way has to press anew.</summary>
    [Fact]
    public void AnEarlyPressWaitsForTheArrow()
    {
        BattleUIManager.I.ArrowLoaderInActive();
        Press(0.9f);
        Assert.Empty(told);
        BattleUIManager.I.ArrowLoaderActive();
        Host.Run();
        BattleUIManager.I.ForceShot();
        Host.Run(5);
        Assert.Equal("draw shoot", Told());
    }

    [Fact]
    public void ArrowsAreChosenAndItemsUsedAtOnce()
    {
        var slots = Battle.SkillSlot;
        Host.Key(Key.D2);
        Host.Key(Key.D1);
        Host.Key(Key.D1);
        Host.Key(Key.E);
        Assert.Equal("load 2 load 1 load 0 use 4", Told());
        GameManager.I.IsPulling = true;
        slots.ClickSlot(0);
        GameManager.I.IsPulling = false;
        BattleUIManager.I.LockSkillSlot = true;
        slots.ClickSlot(0);
        BattleUIManager.I.LockSkillSlot = false;
        slots.StartCoolTime(SkillIds.Fire);
        slots.ClickSlot(0);
        Assert.Equal("", Told());
        slots.ReduceCoolTime(5);
        slots.ClickSlot(0);
        Assert.Equal("load 1", Told());
    }

    [Fact]
    public void AKeyBelongsToItsPositionWhenTheSlotBeforeItIsEmpty()
    {
        Battle.SkillSlot.UpdateSkillList(Cache.Room.Me!.SkillList!.FindAll(skill => skill.slotId % 2 == 0));
        foreach (var key in new[] { Key.D1, Key.Q }) Host.Key(key);
        Assert.Equal("", Told());
        foreach (var key in new[] { Key.D2, Key.E }) Host.Key(key);
        Assert.Equal("load 2 use 4", Told());
    }

    [Fact]
    public void AShotByKeyIsTimedForTheReport()
    {
        Host.Hold(Key.Space, true);
        Host.Run(30);
        Host.Hold(Key.Space, false);
        Host.Run(2);
        Assert.Equal(1, float.Parse(Assert.Single(pad.ShootTimes)), 0.05f);
    }

    [Theory, InlineData("a question", ""), InlineData("a request", ""), InlineData("a toast", "draw shoot use 4")]
    public void KeysRestWhileThePlayerHasToWaitOrAnswer(string cover, string heard)
    {
        if (cover == "a request") UIManager.I.ShowLoadingView(false);
        else if (cover == "a toast") Assert.True(SimpleToastPopup.CreateSimpleToastPopup("Back again").Alive());
        else UIManager.I.ShowLabelOnlyPopup("", "Again?", E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY);
        Host.Key(Key.Space);
        Host.Key(Key.E);
        Assert.Equal(heard, Told());
    }

    /// <summary>Health after a blow, the most that he can have being 1600.</summary>
    [Theory]
    [InlineData(1599, true)]
    [InlineData(1600, false)]
    [InlineData(0, false)]
    public void FoodIsForWhoIsHurtAndStands(int health, bool isOpen)
    {
        Battle.SkillSlot.SetItemSlotOn(health, 500);
        Assert.Equal((isOpen, true), (Battle.SkillSlot.skillSlot[2].IsOpen, Battle.SkillSlot.skillSlot[3].IsOpen));
    }

    /// <summary>Unlike a dumpling it will not be of use again once the shield, of 500, is broken; and it looks so.</summary>
    [Theory, InlineData(499, true, false), InlineData(500, false, false), InlineData(0, false, true)]
    public void RiceIsForAShieldThatHolds(int shield, bool isOpen, bool isOver)
    {
        var (slots, room) = (Battle.SkillSlot, Cache.Room);
        room.BattlePlayerSkillList![4] = new(SmallFight.Me, SkillIds.RiceBall, 4) { skillCount = 3 };
        slots.UpdateSkillList(room.Me!.SkillList);
        slots.SetItemSlotOn(1600, shield);
        Assert.Equal((isOpen, isOver), (slots.skillSlot[3].IsOpen, slots.skillSlot[3].LimitCountObject.IsActive));
    }

    [Fact]
    public void AKeyLetGoDuringThePauseShootsAfterIt()
    {
        Host.Hold(Key.Space, true);
        Host.Run(2);
        Clock.Scale = 0;
        Host.Hold(Key.Space, false);
        Host.Run(2);
        Assert.Equal("draw", Told());
        Clock.Scale = 1;
        Host.Run(2);
        Assert.Equal("shoot", Told());
    }

    [Fact]
    public void RecordedAndAutomaticTouchesReachTheirControls()
    {
        BattleUIManager.I.InvokeInputByReplay(ReplayManager.EUiKind.ItemSlot, 3);
        BattleUIManager.I.InvokeInputByReplay(ReplayManager.EUiKind.BowPull, 3);
        BattleUIManager.I.InvokeInputByReplay(ReplayManager.EUiKind.BowRelease, 0);
        Assert.Equal("use 3 draw shoot", Told());
        foreach (var position in new[] { 0, 0, 2, 3, 3, 4 }) Battle.SkillSlot.AutoSkill(position, false);
        Assert.Equal("load 1 use 4", Told());
    }

    [Fact]
    public void ShorterCoolTimesReadyEachSlotByItself()
    {
        var slots = Battle.SkillSlot;
        slots.ClickSlot(3);
        slots.ReduceCoolTime(1);
        Assert.True(slots.skillSlot[3].IsOpen);
        Assert.Same(slots.skillSlot[3].Transform, slots.Effects[(int)UIBattleSkillSlot.EffectType.Spur].Transform.Parent);
    }

    [Theory, InlineData(MatchType.PvE, false), InlineData(MatchType.PvPLeague, true)]
    public void TheLeagueShieldAnswersToAPressWithoutACount(MatchType match, bool isThere)
    {
        var (slots, room) = (Battle.SkillSlot, Cache.Room);
        room.MyMatchType = match;
        room.BattlePlayerSkillList!.Add(new(SmallFight.Me, SkillIds.LeagueShield, 5));
        BattleUIManager.I.OnLongClickItemSlot += (slot, _) => told.Add($"raise {slot}");
        slots.UpdateSkillList(room.Me!.SkillList);
        Assert.Equal(isThere, slots.skillSlot[4].SlotObject.InScene);
        if (!isThere) return;
        Battle.UICamEnable(true);
        Host.Run();
        Host.Press("RightSkillSlot/Items/skillSlot4");
        Host.Press("RightSkillSlot/Arrows/skillSlot1");
        Host.Key(Key.F);
        Assert.Equal("raise 5 load 2 raise 5", Told());
        // Nothing mends it once it is broken, and it looks so. But a server may let it stop arrows.
        foreach (var (expected, isOver) in new[] { ("raise 5", false), ("", true) })
        {
            slots.SetItemSlotOn(1000, 0);
            Host.Key(Key.F);
            Assert.Equal((expected, isOver), (Told(), slots.skillSlot[4].LimitCountObject.IsActive));
            Rpc.I.CreateBattleRpcs(BattleMode.PvP, offlineProxy: true);
        }
    }

    [Fact]
    public void ACancelledDrawOpensTheCircleAndANewOneKeepsIt()
    {
        var (aim, circle) = (Battle.AimZoom, Battle.AimZoom.aimCircle);
        aim.PullingCancel(0.5f, 1);
        Assert.Equal(3, circle.Transform.LocalScale.X);
        Host.Run(17);
        Assert.False(circle.Owner.IsActive);
        aim.PullingCancel(0.5f, 1);
        aim.PullingDelay(0.75f, 1);
        Host.Run(17);
        Assert.Equal((true, 1f), (circle.Owner.IsActive, circle.Transform.LocalScale.X));
    }

    [Fact]
    public void TheAimGaugeTurnsForAsLongAsTheAimLasts()
    {
        var owner = new SceneObject("Gauge");
        var hand = owner.Put("Center").Put("Target").Transform;
        owner.Add<UIAimGauge>().StartAim(2);
        Host.Run(30);
        Assert.Equal(35, hand.LocalEuler.Z, 1.5f);
        Host.Run(32);
        Assert.Equal((false, 0f), (owner.IsActive, hand.LocalEuler.Z));
    }

    private void Press(float share)
    {
        pad.frameSlider.Value = share;
        Host.Run(2);
    }

    private string Told()
    {
        var text = string.Join(' ', told);
        told.Clear();
        return text;
    }
}
