namespace Game.Tests.Battle.Hud;

using static Tracking3DPanel.GiveDamageType;

public sealed class NumberTests : HudTest
{
    private const int Body = 7;

    private readonly DamageUIRoot numbers;
    private readonly Transform target;

    public NumberTests()
    {
        numbers = SceneObjectAllocator.ResAllocate("Prefab/HUD/DamageUI")!.Require<DamageUIRoot>();
        target = new SceneObject("Target").Transform;
        var eyes = new SceneObject("Eyes");
        eyes.Add<Camera>();
        eyes.Add<MainCamera>();
        target.Position = new(0, 0, 10);
        numbers.Make3DTrackingPanel(Body, "enemy");
    }

    /// <summary>The rules draw from the same random numbers: a gain costs one, whether somebody looks or not.</summary>
    [Fact]
    public void GainsDrawOneNumberAndNeverShareAPlace()
    {
        numbers.ShowUI(false);
        var (drawn, places) = (BRRandom.Random.Counter, new List<Transform>());
        for (var i = 0; i < 20; i++)
        {
            var isShield = i % 2 == 1;
            numbers.ShowHpUpByType(isShield ? HPPanel.HPType.MyDotShield : HPPanel.HPType.MyDotHp, i);
            places.Add(Number($"+{i}").Transform.Parent!);
            Assert.Equal(isShield, IsBlue($"+{i}"));
        }
        numbers.ShowHpUpByType(HPPanel.HPType.MyHp, 70);
        numbers.ShowHpUpByType(HPPanel.HPType.MyShield, 80);
        Assert.Equal((false, true), (IsBlue("+70"), IsBlue("+80")));
        Assert.Equal(drawn + 20, BRRandom.Random.Counter);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
        Host.Run(40);
        Assert.Empty(numbers.AllBelow<FightNumber>());
    }

    [Fact]
    public void WhatHurtsBitByBitIsToldInSmallerFiguresThanABlow()
    {
        numbers.ShowMyDamageByType(MyDamagePanel.GotHitType.Instant, 30);
        numbers.ShowMyDamageByType(MyDamagePanel.GotHitType.Dot, 40);
        numbers.AssignAllySlotByPlayerId(5);
        numbers.ShowSlotDamageTextByType(5, AllySlot.SlotType.Instant, 50);
        numbers.ShowSlotDamageTextByType(5, AllySlot.SlotType.Dot, 60);
        Assert.True(Size(30) > Size(40) && Size(50) > Size(60));

        int Size(int amount) => Number($"{amount}").Amount.FontSize;
    }

    /// <summary>Two bolts hit him while he burns.</summary>
    [Fact]
    public void WhatThePlayerLosesAtOnceStandsApart()
    {
        for (var i = 0; i < 2; i++) numbers.ShowMyDamageByType(MyDamagePanel.GotHitType.Instant, 1234);
        for (var i = 0; i < 4; i++) numbers.ShowMyDamageByType(MyDamagePanel.GotHitType.Dot, 120);
        var row = numbers.AllBelow<FightNumber>().Where(number => number.Transform.LocalPosition.Y < 20)
            .OrderBy(number => number.Transform.LocalPosition.X).ToList();
        Assert.Equal(4, row.Count);
        foreach (var number in row) number.Amount.Overflow = TextOverflow.Free;
        Assert.All(row.Zip(row.Skip(1)), pair => Assert.True(
            pair.Second.Transform.LocalPosition.X - pair.First.Transform.LocalPosition.X
            > (pair.First.Amount.Size.X + pair.Second.Amount.Size.X) / 2));
    }

    [Fact]
    public void ANumberFollowsItsTargetUnlessThatWouldGiveHimAway()
    {
        Show(iInstantHP, 1587);
        Show(iInstantShield, 40);
        Assert.Equal((false, true), (IsBlue("1,587"), IsBlue("40")));
        var holder = Number("1,587").Transform.Parent!;
        target.Position = new(2, 0, 10);
        Host.Run();
        Assert.InRange(holder.LocalPosition.X, 100, 150);
        numbers.SetSummonModeTrackingPanel(true);
        Host.Run();
        Assert.Equal(-1000, holder.LocalPosition.Y);
    }

    [Fact]
    public void SpecialPointsShareOneNumberAndItsWordWhichAlliesLack()
    {
        Cache.Room.BattleWeakCombo = [new() { userId = SmallFight.Me, ComboCount = 3 }];
        Show(iWeakPointHP, 10);
        Show(allyPartsPoint, 40);
        Assert.Equal(["10", $"{LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleWeakPoint)} ×3", "40"], Shown());
        Host.Run(30);
        Show(iPartsPoint, 20);
        Show(iCriticalWeakPointShield, 30);
        Host.Run(30);
        Assert.Equal(["20", LocalSwitch.GetLocalUIString(UI_MESSAGE.BattlePartHit)], Shown());
        Host.Run(10);
        Assert.Empty(Shown());
    }

    [Fact]
    public void TwoQuickFlashesEndInTheColourOfTheMap()
    {
        var dusk = Colour.Parse("10203040");
        numbers.SetVignetteColor(dusk);
        for (var i = 0; i < 2; i++)
        {
            numbers.HudColor(Colour.Parse("FF0000"), 0.3f);
            Host.Run(3);
        }
        var edge = numbers.Child("Edge/Vignette")!.Owner.Require<EdgeShade>();
        Assert.NotEqual(dusk, edge.Colour);
        Host.Run(10);
        Assert.Equal(dusk, edge.Colour);
    }

    [Fact]
    public void NumbersInTheSceneTakeTheirWaysInTurnAndAreUsedAgain()
    {
        var panel = new SceneObject("Numbers").Add<Panel3DDamageDisplay>();
        foreach (var id in new[] { SmallFight.Monster, SmallFight.Monster, SmallFight.Me })
            panel.PlayDamageDisplay(new() { targetId = id }, target, 0, 1, 0);
        Host.Run(10);
        var shown = panel.AllBelow<Label>();
        Assert.Equal([(1, 480), (-1, 480), (1, 0)], shown.Select(label => (Math.Sign(label.Transform.Position.X), label.FontSize)));
        Host.Run(30);
        panel.PlayDamageDisplay(new() { targetId = 77, healthDamage = 5 }, 0, 0, 0);
        Assert.Equal((shown[2], "5", new Colour(1, 0, 0)), (panel.AllBelow<Label>().Single(), shown[2].Text, shown[2].Colour));
    }

    [Fact]
    public void ANumberInPicturesGrowsToTheLeft()
    {
        var owner = new SceneObject("Digits");
        var root = owner.Put("Enemy").Transform;
        foreach (var set in new[] { "Damage", "CriticalDamage", "ConditionDamage", "Heal", "PlusDamage" })
            root.Owner.Put(set).Put("numberSprite").Add<Sprite>().Picture = set + "0";
        root.Owner.Put("DamageText");
        var plus = root.Child("PlusDamage")!.Owner.Put("plus").Transform;
        var display = owner.Add<UIEnemyDamageDisplay>();
        display.DisplayDamage(12345, UIBaseDamageDisplay.DamageType.HEAL);
        display.DisplayDamage(67, UIBaseDamageDisplay.DamageType.HEAL);
        Assert.Equal(["Heal7 0", "Heal6 -100"],
            owner.AllBelow<Sprite>().Where(digit => digit.IsOn).Select(digit => $"{digit.Picture} {digit.Transform.LocalPosition.X}"));
        display.BonusDamageDisplay(123);
        Assert.Equal(-300, plus.LocalPosition.X);

        var player = root.Owner.Add<ClipPlayer>();
        AnimationClipMaker.SetDamageTextUIClip(root, null);
        player.SampleAt("UIHitDamage", 0.075f);
        Assert.Equal(2.5f, plus.Parent!.LocalScale.X, 0.01f);
        Host.Run(62);
        Assert.False(owner.IsActive);
    }

    private void Show(Tracking3DPanel.GiveDamageType type, int amount) =>
        numbers.ShowTracking3DdamageByType(type, amount, target, Vec3.Zero, Body);

    private FightNumber Number(string text) => numbers.AllBelow<FightNumber>().Single(number => number.Amount.Text == text);

    /// <summary>As all that a shield loses or wins back.</summary>
    private bool IsBlue(string text) => Number(text).Amount.Gradient == Colour.Parse("4DA3FF");

    private IEnumerable<string> Shown() => numbers.AllBelow<FightNumber>().Select(number => number.Amount.Text);
}
