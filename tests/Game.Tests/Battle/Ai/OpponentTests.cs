/*
 * Plays monster scripts in simulated time and checks the orders they give, the player they choose
 * as target and the callbacks they receive. A test starts a script with Begin, which also fires
 * the battle start, then lets time run with Pass and reads the shared list of orders. What happens
 * to the monster is told by changing the status rows of the room, by firing static battle events,
 * or both, and where both occur the row is changed first. Some tests call the script's own actions
 * or an AggroSystem directly and let no time pass.
 */
namespace Game.Tests.Battle.Ai;

/// <summary>What all scripts are built on.</summary>
public sealed class OpponentTests : ScriptTest
{
    [Fact]
    public void A_shot_follows_its_wind_up_and_a_rest_the_shot()
    {
        Begin("Mon00036", 2);
        room.BattlePlayerStatusList![2].health = 300;
        Pass(10);
        Assert.Equal([Cast, Fire, Cast, Fire], orders.Select(order => order.Order));
        Assert.InRange(Math.Round(orders[1].Time - orders[0].Time, 3), 2, 2.1);
        // The wind-up takes 2 seconds, so 5 to 6.1 seconds from cast to cast leave a rest of about
        // 3 to 4 seconds after the shot.
        Assert.InRange(Math.Round(orders[2].Time - orders[0].Time, 3), 5, 6.1);
        Assert.Equal(HitPoint.Body, orders[1].Values[5]);
    }

    /// <summary>One out of many shots goes past, and more of them while the monster is strong.</summary>
    [Theory, InlineData("Mon00001", 260, 70), InlineData("Mon00001", 250, 85), InlineData("Mon00031", 210, 85)]
    [InlineData("Mon00036", 300, 100)]
    public void How_often_it_hits_depends_on_its_health(string script, int health, int percent)
    {
        // Health is out of 1000. For Mon00001 the chance changes between 260 and 250, so these two
        // rows hold the step at about a quarter of its strength.
        Begin(script, 2);
        room.BattlePlayerStatusList![2].health = health;
        Pass(4000);
        var shots = orders.FindAll(order => order.Order == Fire);
        // The share is random, hence the long run and the margin of 6 points: 70 percent passes
        // from 64 to 76. At the pace of the first test, 4000 seconds give roughly 650 to 800
        // shots.
        Assert.InRange(shots.Count(shot => (HitPoint)shot.Values[5]! == HitPoint.Body) * 100f / shots.Count, percent - 6, percent + 6);
    }

    [Theory, InlineData("the battle ends"), InlineData("the battle is left"), InlineData("the monster dies")]
    public void A_shot_that_is_wound_up_does_not_come_when(string happens)
    {
        Begin("Mon00001", 2);
        // Two seconds are enough for the cast to be ordered but not for its shot, so what happens
        // next falls within the wind-up.
        Pass(2);
        Assert.Equal(Cast, Assert.Single(orders).Order);
        if (happens == "the battle ends") BattleAllEvent.FireEvtBattleEnd();
        else if (happens == "the battle is left") BattleAllEvent.FireEvtDestroyAI();
        else room.BattlePlayerStatusList![2].isDead = true;
        Pass(20);
        Assert.Single(orders);
    }

    [Fact]
    public void An_order_that_fails_disarms_nobody()
    {
        Begin("Mon00001", 2);
        // The order is already on the list when this throws, and the exception ends the current
        // Pass early. Hence each second has its own try, and the script is given twelve chances to
        // get stuck.
        carryOut = order => throw new InvalidOperationException(order);
        for (var i = 0; i < 12; i++)
            try { Pass(1); }
            catch (InvalidOperationException) { }
        carryOut = static _ => { };
        orders.Clear();
        Pass(8);
        Assert.Contains(orders, order => order.Order == Fire);
    }

    [Fact]
    public void Each_script_has_a_loop_of_its_own()
    {
        // This second system is made before Begin, so that it is there when Begin fires the battle
        // start. Its orders are all written down as "other", which tells the two scripts apart in
        // one list.
        new AISystemCEOImpl(Orders.To((order, values) => orders.Add(("other", values, 0))))
            .CreateAISystem("Mon00001", Monster, room);
        Begin("Mon00003", 3);
        Pass(1.5f);
        Assert.Equal([Cast, "other"], orders.Select(order => order.Order));
    }

    [Fact]
    public void A_great_beast_that_is_interrupted_rests()
    {
        Begin("Mon00003", 3);
        Pass(1);
        Assert.Equal((Cast, 1), (Assert.Single(orders).Order, orders[0].Values[2]));
        BattleAllEvent.FireEvtHit(new() { targetId = Monster }, new() { hitPoint = HitPoint.SkillCancelPoint, curCancelCount = 1 });
        BattleAllEvent.FireEvtHit(new() { targetId = Monster }, new() { hitPoint = HitPoint.SkillCancelPoint });
        // Neither the interrupted shot nor a new cast may come in these 8.5 seconds. The next 3.5
        // must hold a whole cast and its shot, and as the wind-up takes 2, the new cast comes
        // about 8.5 to 10 seconds after the hits.
        Pass(8.5f);
        Assert.Single(orders);
        Pass(3.5f);
        Assert.Equal([Cast, Cast, Fire], orders.Select(order => order.Order));
    }

    [Fact]
    public void A_giant_grows_with_time_and_another_by_being_interrupted()
    {
        Begin("Mon00004", 4);
        Pass(60);
        // Casts and shots are filtered out, and the first order that remains is skipped unchecked.
        // The next five must come in just this sequence.
        Assert.Equal(["CommandPlayAngryAction", "CommandChangeMonsterSpeed", "CommandPlaySpeech", "CommandChangeSkyBox", "CommandGiveBuff"],
            orders.Where(order => order.Order is not (Cast or Fire)).Skip(1).Take(5).Select(order => order.Order));
        // Begin gives the monster skills 1 to 4, so this keeps 3 and 4 back until the clock shows
        // 44.
        Assert.DoesNotContain(orders, order => order.Order == Cast && order.Time < 44 && (int)order.Values[2]! > 2);
        // Without this the first giant would go on giving orders into the list that the second one
        // is judged by.
        BattleAllEvent.FireEvtDestroyAI();

        Begin("Mon00009", 4);
        Pass(4);
        orders.Clear();
        BattleAllEvent.FireEvtOnFireSkillPveSkillCancel(Shot(Anna, 1000, new() { isSkillCancel = true }));
        Pass(30);
        Assert.Equal([150, 100], orders.FindAll(order => order.Order == "CommandChangeMonsterSpeed").Select(order => order.Values[1]));
    }

    /// <summary>Who shoots takes so much strength; the other must do clearly more than the target to become it.</summary>
    [Fact]
    public void It_goes_for_whoever_harms_it_most()
    {
        Begin("Mon00000", 2);
        var aggro = new AggroSystem();
        aggro.Initialize(room.BattlePlayerList!);
        // Either player may be the target at the start, so the roles are dealt from what the
        // system chose.
        var (first, other) = aggro.TargetAggroUserId == Anna ? (Anna, Bela) : (Bela, Anna);
        Assert.Equal(other, Harm(other, 50));
        Assert.Equal(other, Harm(first, 55));
        // 55 against 50 was not enough, one point more is: the challenger has to pass the target
        // by more than a tenth.
        Assert.Equal(first, Harm(first, 1));
        // The losses now add up to 85 for the other and 56 for the first, yet the target stays. A
        // plain comparison of these sums would fail here.
        Assert.Equal(first, Harm(other, 35));
        aggro.OnPlayerDead(first);
        Assert.Equal(other, aggro.TargetAggroUserId);
        aggro.OnPlayerDead(Monster);
        aggro.OnPlayerDead(other);
        // With both riders dead, 0 stands for nobody. The monster's own death, told in between,
        // must not upset that.
        Assert.Equal(0, aggro.TargetAggroUserId);
        aggro.OnPlayerRevival(new() { SourceId = first });
        Assert.Equal(first, aggro.TargetAggroUserId);

        long Harm(long who, int loss)
        {
            aggro.AddAggroPointByType(who, AggroSystem.AggroType.Normal, loss, 0);
            return aggro.TargetAggroUserId;
        }
    }

    /// <summary>The rules have changed the monster's row before the news comes.</summary>
    [Fact]
    public void Harm_is_what_was_lost_since_the_last_news()
    {
        var monster = Begin("Mon00000", 2);
        foreach (var (shooter, health, target) in new[] { (Bela, 900, Bela), (Anna, 850, Bela), (Anna, 700, Anna) })
        {
            // The row gets the same figure as the shot carries, so comparing the two would show no
            // loss. The script has to remember the health from the last news: 100 lost to Bela,
            // then 50 and 150 to Anna. Counted from full health, Anna's first shot would be 150
            // and win the target too early.
            room.BattlePlayerStatusList![2].health = health;
            BattleAllEvent.FireEvtOnFireSkillNonParts(Shot(shooter, health, new()));
            Assert.Equal(target, monster.AISystemCEORef.AggroSystemCtrl.TargetAggroUserId);
        }
        // Bela has done 100 and Anna 200, so slot 2 is lowest until Bela is dead and drops out of
        // the comparison.
        Assert.Equal(2, monster.MGetSlotId_LowestDam());
        room.BattlePlayerStatusList![1].isDead = true;
        Assert.Equal(1, monster.MGetSlotId_LowestDam());
    }

    [Fact]
    public void Events_reach_the_callbacks_that_fit_them()
    {
        var script = new Listener();
        Begin(script);
        BattleAllEvent.FireEvtOnFireSkillPveBreakableParts(Shot(Anna, 900, new() { isPartsBroken = true }));
        BattleAllEvent.FireEvtHit(new() { hitType = HitType.Weak, isShieldBreak = true }, new() { partsIndex = 3 });
        foreach (var status in new[] { SkillStatus.Start, SkillStatus.Doing, SkillStatus.Remove })
        {
            BattleAllEvent.FireEvtOnFireBuff(new(Anna, Monster, 7, status, Strength(Monster, 900), new()));
            // Doing calls no callback, but the buff has to count as present until Remove.
            Assert.Equal(status != SkillStatus.Remove, script.MCheckMonsterBuff(7));
        }
        BattleAllEvent.FireEvtPlayerDie(new(Monster, Anna, false, 0, 0));
        BattleAllEvent.FireEvtPlayerDie(new(Bela, Monster, false, 0, 0));
        BattleAllEvent.FireEvtBattleEnd();
        // The same kind of event gave "rider" before the end; now it must add nothing to the list.
        BattleAllEvent.FireEvtPlayerDie(new(Monster, Bela, false, 0, 0));
        Assert.Equal(["arrow", "broken", "weak 3", "shield", "buff", "buff over", "rider", "monster", "end"], script.Heard);
    }

    [Fact]
    public void Places_of_the_party_name_whom_an_action_is_for()
    {
        var monster = Begin("Mon00000", 2);
        monster.AISystemCEORef.AggroSystemCtrl.ChangeTargetAggroUser(Anna, 0);
        room.BattlePlayerStatusList![1].health = 400;
        room.BattlePlayerStatusList[2].health = 5000;
        // The monster has the highest health but no entry in BattleMultiSlot, so 0 is expected and
        // not Anna's slot 1.
        Assert.Equal((2, 0, 400), (monster.MGetSlotId_LowestHp(), monster.MGetSlotId_HighestHp(), monster.CGetCharacterHP(2)));

        foreach (var slot in new[] { 0, 2, 3, 5, 6 }) monster.MActionVibration(slot, 100);
        // Five calls give three orders. Place 0 belongs to no slot and leads to Anna, who was made
        // the target above; place 2 is Bela's slot, and one order goes out with id 0.
        Assert.Equal([Anna, Bela, 0L], orders.Select(order => order.Values[0]));
        orders.Clear();
        monster.MActionCharacterGiveBuffBySlotId(7, 3);
        monster.MActionCharacterRemoveBuffByType(7, 3);
        Assert.Equal(Anna, Assert.Single(orders).Values[1]);

        Assert.False(monster.MActionSkillToUser(1, 3, 1, 5, HitPoint.Body));
        // The false above does not mean that nothing is under way: the script counts as busy right
        // after it.
        Assert.True(monster.MIsOnSkill());
    }

    [Fact]
    public void A_shot_at_all_keeps_its_targets_bars_others_and_can_be_hurried()
    {
        var monster = Begin("Mon00000", 2);
        Assert.True(monster.MActionSkillTargetAll(1, 9, 0, HitPoint.Body));
        Assert.False(monster.MActionSkillByAggro(1, 1, 0, HitPoint.Body));
        room.BattlePlayerStatusList![0].isDead = true;
        // Anna dies after the cast and before the shot is hurried, yet the shot still names her,
        // because the targets are those of the cast.
        monster.RemoveScheduleForceFire(1);
        Pass(2);
        Assert.Equal(["CommandCastSkillTargetAll", "CommandFireSkillTargetAll"], orders.Select(order => order.Order));
        Assert.Equal([Anna, Bela], (List<long>)orders[1].Values[1]!);
        Assert.True(monster.MActionSkillByAggro(1, 1, 0, HitPoint.Body));
    }

    /// <summary>
    /// Writes down one word for each callback, so that a single list shows both which ones came and
    /// in what sequence. The overrides do not call their base methods.
    /// </summary>
    private sealed class Listener : AIMonsterBehavoiur
    {
        public List<string> Heard { get; } = [];

        public override void CallbackSkillArrow(long sourceId, int skillId, long skillInstId) => Heard.Add("arrow");
        public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status) => Heard.Add("broken");
        public override void CallbackWeakPointHit(long sourceId, int weakIndex) => Heard.Add($"weak {weakIndex}");
        public override void CallbackPvpShieldBreak(long playerId) => Heard.Add("shield");
        public override void CallbackBuffStart(long sourceId, long targetId, int buffId) => Heard.Add("buff");
        public override void CallbackBuffEnd(long sourceId, long targetId, int buffId) => Heard.Add("buff over");
        public override void CallbackCharacterDie(long playerId) => Heard.Add("rider");
        public override void CallbackMonsterDie(long playerId) => Heard.Add("monster");
        public override void OnBattleEnd() => Heard.Add("end");
    }
}
