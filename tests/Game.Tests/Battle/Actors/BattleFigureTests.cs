namespace Game.Tests.Battle.Actors;

/// <summary>Numbers that are read off a battle's rows.</summary>
public class BattleFigureTests : GameTest
{
    private const long Me = 1, Ally = 3, Enemy = -1;

    [Theory]
    [InlineData("head", 1)]
    [InlineData("head body head head", 2)]
    [InlineData("head head body", 0)]
    [InlineData("head ally:body head", 2)]
    [InlineData("ally:head head", 1)]
    public void Heads_hit_in_a_row_count_for_one_archer(string shots, int expected)
    {
        Shoot(shots);
        var last = Cache.Room.BattleFiredSkillList[^1];
        Assert.Equal(expected, EffectUtil.GetHeadshotRepeatedHitCount(Me, Enemy, last.skillInstanceId));
        Assert.Equal(0, EffectUtil.GetHeadshotRepeatedHitCount(Me, Enemy, 99));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("head body none", 66)]
    [InlineData("none ally:head", 0)]
    public void Accuracy_is_whole_percent_of_the_own_shots(string shots, int expected)
    {
        Shoot(shots);
        Assert.Equal(expected, SingleResultUtil.GetAccuracyPercent(Me));
    }

    [Theory]
    [InlineData(1000, 0, 1000, 1000)]
    [InlineData(1000, 300, 300, 300)]
    public void The_bar_shows_the_shield_first(int health, int shield, int now, int full)
    {
        var body = new Body(health, shield);
        Assert.Equal((now, full, shield), (body.NowHP, body.MaxHPPerHPBar, body.Shield));
        body.LoseShield();
        Assert.Equal((1000, 1000, 0), (body.NowHP, body.MaxHPPerHPBar, body.Shield));
    }

    [Theory]
    [InlineData(199, 0, true)]
    [InlineData(200, 0, false)]
    [InlineData(100, 1, false)]
    public void Danger_is_less_than_a_fifth_without_a_shield(int health, int shield, bool expected) =>
        Assert.Equal(expected, new Body(1000, 0).With(health, shield).IsDangerous);

    [Fact]
    public void A_battle_lasts_as_long_as_its_stage_says()
    {
        l_Stage.List = [new() { Id = 4, TotalTime = 90 }];
        l_Raid.List = [new() { Id = 4, TotalTime = 300 }];
        Assert.Equal((90, 0), (ModeUtil.GetTotalBattleTime(4), ModeUtil.GetTotalBattleTime(5)));
        Cache.Room.MyMatchType = MatchType.PvERaidBoss;
        Assert.Equal(300, ModeUtil.GetTotalBattleTime(4));
    }

    [Theory]
    [InlineData("255.0.0", 1, 0, 0)]
    [InlineData("255.0", 1, 1, 1)]
    [InlineData("0.255.0.10", 0, 1, 0)]
    public void Tints_are_read_from_tables(string text, float red, float green, float blue) =>
        Assert.Equal(new Colour(red, green, blue, 1), MapUtil.ConvertToColor(text, '.'));

    private static void Shoot(string shots)
    {
        var places = shots.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Cache.Room.BattleFiredSkillList = [.. places.Select((shot, i) => new c_BattleFiredSkill
        {
            skillInstanceId = i + 1,
            sourceId = shot.StartsWith("ally:") ? Ally : Me,
            targetId = Enemy,
            hitPoint = Enum.Parse<HitPoint>(shot[(shot.IndexOf(':') + 1)..], true),
        })];
    }

    private sealed class Body : TheBasePlayer
    {
        public Body(int health, int shield) => InitHP(health, shield);

        public override void Update() { }
        public void LoseShield() => BreakShield();

        public Body With(int health, int shield)
        {
            (NowHP, Shield) = (health, shield);
            return this;
        }
    }
}
