namespace Game.Tests.Battle.Ai;

/// <summary>What the arena's bot orders; whole duels with him are in the fights.</summary>
public sealed class BotScriptTests : ScriptTest
{
    private const long Bot = -2;
    private const int Plain = 20002;
    private const string Use = "CommandUseItem";

    private readonly c_BattlePlayerStatus status = Strength(Bot, 1000);
    private readonly Bot00001 bot = new();

    private List<(string Order, object?[] Values, double Time)> Shots => orders.FindAll(order => order.Order == Fire);

    [Fact]
    public void A_magazine_goes_in_quick_succession_and_each_skill_arrow_once()
    {
        Begin(ItemSubCategory.RepeatCrossbow, 3, SkillIds.Fire, SkillIds.Poison);
        Pass(120);
        Assert.Equal([3, 2, 1, 3], Shots.Take(4).Select(shot => shot.Values[6]));
        Assert.Equal(1, Shots[1].Time - Shots[0].Time, 0.1);
        Assert.InRange(Shots[3].Time - Shots[2].Time, 2.8, 5.3);
        Assert.Equal([SkillIds.Fire, SkillIds.Poison], Shots.Select(shot => (int)shot.Values[2]!).Where(id => id != Plain).Order());
        // Unhurt, and without a record: he never misses, and leaves the weak point alone.
        Assert.DoesNotContain(Shots, shot => shot.Values[5] is HitPoint.None or HitPoint.PvpWeak);
    }

    [Fact]
    public void The_record_of_his_target_tells_how_often_and_where_he_hits()
    {
        room.BattlePlayerAccuracyList = [new() { PlayerId = Anna, TotalPer = -50, WeakPointShotPer = 100 }];
        status.health = 900;
        Begin(ItemSubCategory.HandCrossbow, 500);
        Pass(200);
        Assert.All(Shots, shot => Assert.True(shot.Values[5] is HitPoint.None or HitPoint.PvpWeak));
        Assert.InRange(Shots.Count(shot => shot.Values[5] is HitPoint.None) * 100 / Shots.Count, 38, 62);
    }

    [Fact]
    public void What_his_target_has_learned_to_make_of_lightning_spoils_his_aim_for_its_share_of_the_time()
    {
        room.BattlePlayerAccuracyList = [new() { PlayerId = Anna, TotalPer = -40, BodyShotPer = 100 }];
        l_StatType.List = [new() { StatType = (int)StatOption.DecAimSpeedPerLightning, UnitType = 1 }];
        l_Buff.List = [new() { Id = SkillIds.Electric, ActionTime = 100_000 }];
        Begin(ItemSubCategory.HandCrossbow, 500);
        room.BattlePlayerAbilityList!.Add(new() { playerId = Anna, DecAimSpeedPerLightning = 20_000 });
        bot.CallbackBuffStart(Anna, Bot, SkillIds.Electric);
        Pass(18);
        Assert.All(Shots, shot => Assert.Equal(HitPoint.None, shot.Values[5]));
        Pass(20);
        Assert.Contains(Shots, shot => shot.Values[5] is HitPoint.Body);
    }

    [Fact]
    public void He_eats_when_little_is_left_spurs_away_from_fire_and_uses_no_third_item()
    {
        Begin(ItemSubCategory.LongBow, 1, SkillIds.Dumpling, SkillIds.Spur);
        Pass(20);
        Assert.DoesNotContain(orders, order => order.Order == Use);
        bot.CallbackSkillArrow(Anna, SkillIds.Fire, 1);
        Pass(8);
        status.health = 50;
        Pass(10);
        Assert.Equal([2, 1], orders.Where(order => order.Order == Use).Select(order => order.Values[2]));
    }

    [Fact]
    public void A_forced_shot_leaves_at_once_and_only_once()
    {
        Begin(ItemSubCategory.LongBow, 1);
        Pass(1.1f);
        bot.BActionForceFire(0.1f, HitPoint.None);
        Pass(0.3f);
        Assert.Equal(HitType.None, Assert.Single(Shots).Values[4]);
        Pass(3);
        Assert.Single(Shots);
        Assert.True(bot.BIsOnSkill());
    }

    private void Begin(ItemSubCategory weapon, int magazine, params int[] slots)
    {
        l_Skill.List = [.. slots.Append(Plain).Select(id => new l_Skill { Id = id, IsArrow = id < SkillIds.Dumpling ? 1 : 0 })];
        room.BattlePlayerList = [new() { playerId = Anna, Container = room }, new() { playerId = Bot, teamId = 2, Container = room }];
        room.BattlePlayerStatusList = [Strength(Anna, 1000), status];
        room.BattlePlayerAbilityList = [new() { playerId = Bot, CalcHealth = 1000 }];
        room.BattlePlayerWeaponList =
            [new() { playerId = Bot, weaponCategory = weapon, MaxMag = magazine, PullingTime = 800, ReloadTime = 2000 }];
        room.BattlePlayerSkillList =
            [.. slots.Prepend(Plain).Select((id, slot) => new c_BattlePlayerSkill
            {
                playerId = Bot, skillId = id, slotId = slot, skillCount = 9,
            })];
        Lead(bot, Bot);
    }
}
