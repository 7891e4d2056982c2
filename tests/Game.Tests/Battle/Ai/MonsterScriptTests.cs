using Game.Tests.Balance;

namespace Game.Tests.Battle.Ai;

public sealed class MonsterScriptTests : ScriptTest
{
    private const int Giant = 4;

    private const string Archers = "Mon00001 Mon00002 Mon00006 Mon00007 Mon00011 Mon00012 Mon00016 Mon00017 Mon00021 Mon00022 Mon00026 "
        + "Mon00027 Mon00031 Mon00032 Mon00036 Mon00037";

    /// <summary>
    /// Names; the skills that they use; their speeds and colours, in turn; the buffs that they wear and those that they give, less 31000.
    /// </summary>
    private static readonly (string Names, string Skills, string Speeds, string Colours, string Worn, string Given)[] Scripts =
    [
        (Archers, "1", "", "", "", ""),
        ("Mon00003 Mon00008 Mon00013 Mon00018 Mon00023 Mon00028 Mon00033 Mon00038", "1 2 3 4", "", "", "", ""),
        ("Mon00004", "1 2 3 4", "110 120 140", "0 2 4", "12 13 14", ""),
        ("Mon00009", "1 2 3 4", "150 100", "4 0", "15", ""),
        ("Mon00014", "1 2 3 4", "", "", "", ""),
        ("Mon00019", "1 2 3 4", "120 140 160", "1 3 4", "9 10 11", ""),
        ("Mon00005 MonAgony01 MonAgonyHard01 MonHeroic00001", "1 2 3 4", "110 120 135", "2 3 4", "12 50", "49 51"),
        ("Mon00010 MonAgony02 MonAgonyHard02 MonHeroic00002", "1 2 3 4", "200 100", "4 0", "32", ""),
        ("Mon00015 MonAgony03 MonAgonyHard03 MonHeroic00003 MonHeroic00005", "1 2 3 4", "", "0 4", "52 53 54", "55"),
        ("Mon00020", "1 2 3 4", "", "", "", "62 63 64"),
        ("MonAgony04 MonAgonyHard04 MonHeroic00004", "1 2 3 4", "", "", "", "56 57 58"),
        ("Mon00024 Mon00025 MonAgony05 MonAgonyHard05", "1 2 3 4", "", "", "19 20 21 22 23", "24 25 26 27 28 29 30"),
        ("Mon00029", "1 2 3 4", "150", "4", "32 33 35 36 37 38 39", "40 41"),
        ("Mon00030 MonAgony06 MonAgonyHard06", "1 2 3 4", "150", "4", "32 33 35 36 37 38 39", "41 42"),
        ("Mon00034", "1 2 3 4", "", "2 0", "44", ""),
        ("Mon00035 MonAgony07 MonAgonyHard07", "1 2 3 4", "", "2 0", "47", ""),
        ("Mon00039 Mon00040", "1 2 3 4", "", "", "59 60", "61"),
    ];

    public static TheoryData<string> Names => [.. Scripts.SelectMany(script => script.Names.Split(' '))];

    /// <summary>One name for each way to behave.</summary>
    public static TheoryData<string> Kinds =>
        [.. Scripts.Select(script => script.Names.Split(' ')[0]), "Mon00025", "Mon00040"];

    public MonsterScriptTests() => room.BattleBreakablePartsList =
        [.. Enumerable.Range(1, 5).Select(index => new c_BattlePlayerParts { playerId = Monster, partsIndex = index, curPartsHP = 1 })];

    private c_BattlePlayerStatus Status => room.BattlePlayerStatusList![2];

    [Theory, MemberData(nameof(Names))]
    public void A_long_fight_shows_its_skills_and_phases(string name)
    {
        var script = Array.Find(Scripts, script => script.Names.Split(' ').Contains(name));
        Begin(name, Giant);
        for (var second = 1; second <= 900; second++)
        {
            Status.health = 1000 - second;
            BattleAllEvent.FireEvtOnFireSkillNonParts(Shot(Anna, Status.health, new()));
            if (second % 100 == 0 && second <= 500) BreakPart();
            if (second % 70 == 0) BattleAllEvent.FireEvtHit(new() { hitType = HitType.Weak }, new());
            if (second is > 200 and < 350 && IsWindingUp) Cancel();
            Pass(1);
        }

        Assert.Equal(script.Skills, Told(Values(Fire, 2).Order()));
        Assert.Equal(script.Speeds, Told(Values("CommandChangeMonsterSpeed", 1)));
        Assert.Equal(script.Colours, Told(Values("CommandChangeSkyBox", 0)));
        Assert.Equal((script.Worn, script.Given), (Buffs(isOwn: true), Buffs(isOwn: false)));
        Assert.Subset(Ids("tables/l_Buff.Monsters.csv"), Values("CommandGiveBuff", 2).ToHashSet());
        Assert.Subset(Ids("texts/SpeechMessage.txt"), Values("CommandPlaySpeech", 0).ToHashSet());

        string Buffs(bool isOwn) => Told(orders
            .Where(order => order.Order == "CommandGiveBuff" && (long)order.Values[1]! == Monster == isOwn)
            .Select(order => (int)order.Values[2]! - 31000).Order());
    }

    /// <summary>All through its first round of deeds, so also while it rages, lies stunned or rests.</summary>
    [Theory, MemberData(nameof(Kinds))]
    public void Whenever_it_is_interrupted_it_fights_on_and_dead_it_does_nothing(string name)
    {
        for (var moment = 1; moment < 70; moment += 3)
        {
            (Status.isDead, Status.health) = (false, 1000);
            room.BattleBreakablePartsList!.ForEach(part => part.curPartsHP = 1);
            var monster = Begin(name, Giant);
            Pass(moment);
            if (IsWindingUp) Cancel();
            BreakPart();
            monster.MActionStunAnimation(3);
            orders.Clear();
            for (var second = 0; second < 45 && !(Values(Fire, 2).Any() && IsWindingUp); second++) Pass(1);
            Assert.True(Values(Fire, 2).Any(), $"it is stuck after second {moment}");
            Assert.StartsWith(Cast, orders.Find(order => order.Order.StartsWith(Cast) || order.Order.StartsWith(Fire)).Order);

            Status.isDead = true;
            orders.Clear();
            BattleAllEvent.FireEvtPlayerDie(new(Anna, Monster, false, 0, 0));
            BreakPart();
            Pass(20);
            Assert.Empty(orders);
            BattleAllEvent.FireEvtDestroyAI();
        }
    }

    [Theory]
    [InlineData("Mon00005", "2 1 2 4 2 1"), InlineData("Mon00010", "3 2 4 1 2 1"), InlineData("Mon00015", "2 1 3 4 2 1")]
    [InlineData("Mon00020", "1 2 2 3 4 2"), InlineData("Mon00025", "1 3 2 4 1 3"), InlineData("Mon00030", "2 1 4 3 2 4")]
    [InlineData("Mon00034", "2 1 4 2 1 4"), InlineData("Mon00039", "1 2 3 1 2 3")]
    public void Left_alone_it_keeps_to_its_rotation(string name, string skills)
    {
        Begin(name, Giant);
        Pass(120);
        Assert.Equal(skills, string.Join(' ', Values(Cast, 2).Take(6)));
    }

    [Fact]
    public void Hits_on_a_weak_point_delay_the_next_great_skill_only()
    {
        Begin("Mon00014", Giant);
        for (var hit = 0; hit < 3; hit++) BattleAllEvent.FireEvtHit(new() { hitType = HitType.Weak }, new());
        Pass(50);
        Assert.Equal([2, 8, 2, 2], Values(Cast, 4).Take(4));
    }

    [Fact]
    public void A_revived_rider_gets_the_strength_of_the_phases_that_have_passed()
    {
        Begin("Mon00005", Giant);
        Pass(100);
        BattleAllEvent.FireEvtOnFireBuff(new(Monster, Anna, 31051, SkillStatus.Start, Strength(Anna, 1000), new()));
        orders.Clear();
        BattleAllEvent.FireEvtPlayerRevival(new() { SourceId = Bela, Status = Strength(Bela, 1000) });
        Assert.Equal(2, orders.Count(order => order.Values is [_, Bela, 31051, ..]));
    }

    private bool IsWindingUp =>
        orders.FindLast(order => order.Order.StartsWith(Cast) || order.Order.StartsWith(Fire) || order.Order == nameof(Cancel))
            .Order?.StartsWith(Cast) == true;

    private void Cancel()
    {
        orders.Add((nameof(Cancel), [], Clock.Now));
        BattleAllEvent.FireEvtOnFireSkillPveSkillCancel(Shot(Anna, Status.health, new() { isSkillCancel = true }));
        BattleAllEvent.FireEvtHit(new() { targetId = Monster }, new() { hitPoint = HitPoint.SkillCancelPoint });
    }

    private void BreakPart()
    {
        room.BattleBreakablePartsList!.Find(part => part.curPartsHP > 0)!.curPartsHP = 0;
        BattleAllEvent.FireEvtOnFireSkillPveBreakableParts(Shot(Anna, Status.health, new() { isPartsBroken = true }));
    }

    /// <summary>Orders at one rider and at all count alike.</summary>
    private IEnumerable<int> Values(string kind, int place) =>
        orders.Where(order => order.Order.StartsWith(kind)).Select(order => (int)order.Values[place]!);

    private static string Told(IEnumerable<int> values) => string.Join(' ', values.Distinct());

    private static HashSet<int> Ids(string file) =>
    [
        .. File.ReadLines(Path.Combine(ContentTables.Content, file))
            .Select(line => int.TryParse(line.Split(',', '|')[0], out var id) ? id : 0),
    ];
}
