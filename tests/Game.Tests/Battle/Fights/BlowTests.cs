namespace Game.Tests.Battle.Fights;

/// <summary>What the blow of a monster leaves behind.</summary>
public sealed class BlowTests : FightTest
{
    private const int Blow = 40011, Burn = 32001, Poison = 32013, Frost = 32021, Shock = 32031, Ropes = 32051, HeavyHand = 32061;

    private readonly l_Skill skill = l_Skill.Find(Blow)!;

    /// <summary>It is renewed now and then.</summary>
    private static c_BattlePlayerStatus Me => Room.Me!.Status!;

    public override void Dispose()
    {
        skill.BuffId = 0;
        base.Dispose();
    }

    [Theory, InlineData(Burn, false), InlineData(Poison, true)]
    public void It_hurts_for_a_while_and_kills_nobody(int buffId, bool passesTheShield)
    {
        Struck(buffId);
        var (health, shield) = (Me.health, Me.shield);
        Host.Until(() => Me.health + Me.shield < health + shield, "the first tick", 3);
        Assert.Equal((passesTheShield, !passesTheShield), (Me.health < health, Me.shield < shield));

        (Me.health, Me.shield) = (1, 0);
        Host.Until(() => !IsRunning(buffId), "the end of it", 12);
        Assert.Equal((1, false), (Me.health, Me.isDead));
    }

    [Fact]
    public void Two_blows_slow_a_mount_no_more_than_one()
    {
        Struck(Frost);
        var (slowed, pace) = (Me.speed, Room.Me!.Vehicle!.speed);
        Assert.InRange(slowed, pace * 0.6f, pace * 0.8f);
        Strike();
        Host.Run(30);
        Assert.Equal(slowed, Me.speed);
        var frozen = Ridden();
        Host.Until(() => Me.speed == pace, "the thaw", 12);
        Assert.InRange(frozen / Ridden(), 0.55f, 0.85f);

        // Past the land, in half a second.
        float Ridden()
        {
            var from = BattleField.I.pathController!.Transform.Position;
            Host.Run(30);
            return Vec3.Distance(from, BattleField.I.pathController.Transform.Position);
        }
    }

    /// <summary>He still rides and aims, and the mouse leads where it led.</summary>
    [Theory, InlineData(Frost), InlineData(Shock), InlineData(Ropes), InlineData(HeavyHand)]
    public void It_takes_less_than_half_of_a_rider_s_pace_and_aim(int buffId)
    {
        Struck(buffId);
        var (pace, aim) = (Me.speed / Room.Me!.Vehicle!.speed, Me.gyroSensMinZoomX / Room.Me.Weapon!.gyroSensMinZoomX);
        Assert.InRange(pace, 0.5, 1);
        Assert.InRange(aim, 0.5, 1);
        Assert.True(pace < 1 || aim < 1);
    }

    [Fact]
    public void Its_picture_comes_when_the_arrow_has_landed()
    {
        Struck(Burn);
        var isThere = () => BattleUIManager.BaseScene.PlayerInfo!.BuffViewList[0].Owner.IsActive;
        Assert.False(isThere());
        Host.Until(isThere, "the picture, before it hurts for the first time", 0.9f);
    }

    private static bool IsRunning(int buffId) =>
        Room.BattleTriggeredBuffList.Exists(buff => buff.buffId == buffId && buff.status == SkillStatus.Doing);

    /// <summary>By a monster that does nothing else.</summary>
    private void Struck(int buffId)
    {
        skill.BuffId = buffId;
        SetOut();
        BattleAllEvent.FireEvtDestroyAI();
        Host.Run(120);
        Strike();
        Host.Until(() => IsRunning(buffId), "the blow");
    }

    private static void Strike()
    {
        var (orders, monster) = (Rpc.I.BattleLocal!.GetAINotifyHandler(), Room.Enemy!.playerId);
        orders.CommandCastSkill(monster, Room.MyPlayerId, Blow, Clock.Local, 0);
        orders.CommandFireSkill(monster, Room.MyPlayerId, Blow, Clock.Local, HitType.Hit, HitPoint.Body, 1, false);
    }
}
