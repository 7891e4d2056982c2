using Game.Tests.Balance;
using Game.Tests.Ui;

namespace Game.Tests.Battle.Hud;

public sealed class HudTests : ScreenTest
{
    private readonly ContentTables tables;
    private readonly BattleSceneUI battle;
    private readonly UIArrowLoaderBow pad;
    private readonly List<string> told = [];

    public HudTests()
    {
        // After the templates, whose build leaves its own tables.
        tables = new();
        battle = SceneObjectAllocator.ResAllocate("Prefab/HUD/BattleRootUI")!.Require<BattleSceneUI>();
        UIManager.I.FormScenes[0] = battle;
        SmallFight.Enter();
        var controls = BattleUIManager.I;
        controls.OnMyPlayerIsInserted(Cache.Room.Me);
        pad = (UIArrowLoaderBow)controls.ArrowLoader!;
        controls.OnPullBowTrigger += () => Tell("draw", true);
        controls.OnReleaseBowTrigger += () => Tell("shoot", false);
        controls.OnTouchItemSlot += slot => told.Add($"use {slot}");
        battle.SkillSlot.OnSkillActive += slot => told.Add($"load {slot}");
        Host.Run(2);

        void Tell(string what, bool isPulling)
        {
            told.Add(what);
            GameManager.I.IsPulling = isPulling;
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        tables.Dispose();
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
        var slots = battle.SkillSlot;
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

    /// <summary>Health after a blow, the most that he can have being 1600.</summary>
    [Theory]
    [InlineData(1599, true)]
    [InlineData(1600, false)]
    [InlineData(0, false)]
    public void FoodIsForWhoIsHurtAndStands(int health, bool isOpen)
    {
        battle.SkillSlot.SetItemSlotOn(health, 500);
        Assert.Equal((isOpen, true), (battle.SkillSlot.skillSlot[2].IsOpen, battle.SkillSlot.skillSlot[3].IsOpen));
    }

    [Fact]
    public void ABlowGoesThroughSeveralBars()
    {
        var bar = SceneObjectAllocator.ResAllocate("Prefab/Battle/Battle_PVEInfo2", battle.anchors[4])!.Require<UIMonsterHPBar>();
        var gauge = bar.hpGauge;
        gauge.Add(1, 600, 3);
        gauge.Add(2, 401, 3);
        gauge.ActiveHP(1);
        Assert.Equal("X3 1", Shown());
        bar.AsyncHP(100, -500, 0, 0);
        Host.Run(2);
        Assert.Equal("X3 0", Shown());
        Host.Run(20);
        Assert.Equal("X2 0.5", Shown());
        bar.AsyncHP(300, 200, 0, 0);
        Host.Run(20);
        Assert.Equal("X3 0.1", Shown());
        bar.AsyncHP(0, -300, 0, 0);
        gauge.ActiveHP(2);
        bar.AsyncHP(0, -401, 0, 0);
        Host.Run(20);
        Assert.Equal(" 0", Shown());

        string Shown() => $"{gauge.gaugeCountLabel.Text} {MathF.Round(gauge.curSlider!.Value, 1)}";
    }

    /// <summary>The rules draw from the same random numbers: a gain costs one, whether somebody looks or not.</summary>
    [Fact]
    public void GainsDrawOneNumberAndNeverShareAPlace()
    {
        var numbers = SceneObjectAllocator.ResAllocate("Prefab/HUD/DamageUI")!.Require<DamageUIRoot>();
        numbers.ShowUI(false);
        var (drawn, places) = (BRRandom.Random.Counter, new List<Transform>());
        for (var i = 0; i < 20; i++)
        {
            numbers.ShowHpUpByType(HPPanel.HPType.MyDotHp, i);
            places.Add(numbers.AllBelow<FightNumber>().Single(number => number.Amount.Text == $"+{i}").Transform.Parent!);
        }
        Assert.Equal(drawn + 20, BRRandom.Random.Counter);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
        Host.Run(40);
        Assert.Empty(numbers.AllBelow<FightNumber>());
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
