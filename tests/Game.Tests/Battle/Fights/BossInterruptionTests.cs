/*
 * Brings a boss to a chosen point of its behaviour, disturbs it there, and checks that it comes to
 * rest and can strike again, then kills it at the same point and checks that the body stays where
 * it fell. Begin starts the behaviour, while Cancel, a stun or Kill interrupts it. The inherited
 * AwaitRest and Plays read the outcome from the boss's state and its animator. Killing comes last,
 * since each earlier mishap must be followed by another full blow.
 */
namespace Game.Tests.Battle.Fights;

/// <summary>
/// Whatever befalls a boss in the middle of what it does, its decided blow lands, and the fight goes on or ends as it should.
/// </summary>
public sealed class BossInterruptionTests : BossFightTest
{
    public enum Doing { Resting, WindingUp, Dashing, Striking, Staggering, Turning, Raging, Stunned }

    public static TheoryData<int, Doing> Moments =>
    [
        (Beast, Doing.Resting), (Beast, Doing.WindingUp), (Beast, Doing.Dashing), (Beast, Doing.Striking), (Beast, Doing.Staggering),
        (Giant, Doing.WindingUp), (Giant, Doing.Striking), (Giant, Doing.Staggering), (Giant, Doing.Turning), (Giant, Doing.Raging),
        (Giant, Doing.Stunned),
    ];

    [Theory, MemberData(nameof(Moments))]
    public void Cancelled_or_stunned_it_fights_on_and_killed_it_lies_still(int stage, Doing doing)
    {
        Meet(stage);
        // A second stun during a running one throws, so a stunned boss is only cancelled.
        Action[] mishaps = doing == Doing.Stunned ? [Cancel] : [Cancel, () => Boss.DoStun(1)];
        foreach (var mishap in mishaps)
        {
            Begin(doing);
            mishap();
            Host.Run(10);
            // A script that has not heard of it lets its skill go.
            if (doing == Doing.WindingUp) Fire(2);
            AwaitRest($"being stopped while {doing}");
            Host.Run(90);
            // A whole new cast and blow shows that the mishap has left nothing that blocks the
            // next skill.
            Begin(Doing.Striking);
            AwaitRest("the next blow");
        }

        Begin(doing);
        Kill();
        Host.Until(() => State == GameStateManager.GameState.RESULT, "the result", 10);
        var (place, heading) = (Boss.Transform.Position, Body.BossInstance!.Forward);
        // Six seconds at 30 frames each, in which a leftover movement would shift or turn the
        // body.
        Host.Run(180);
        Assert.True(Room.isWin && Plays("FallDown") && !Mark.Owner.InScene);
        Assert.Equal((place, heading), (Boss.Transform.Position, Body.BossInstance.Forward));
        Assert.Equal(1, Body.ModelRenders[0].SharedMaterial!.Number(ShaderPropertyIDs._SliceAmount), 0.001f);
    }

    /// <summary>The second skill of a beast is a close one.</summary>
    private void Begin(Doing doing)
    {
        if (doing is Doing.WindingUp or Doing.Dashing or Doing.Striking or Doing.Staggering)
        {
            Cast(2);
            Host.Run(45);
        }
        if (doing is Doing.Dashing or Doing.Striking) Fire(2);
        else if (doing == Doing.Staggering) Cancel();
        else if (doing == Doing.Raging) Boss.DoAngry();
        else if (doing == Doing.Stunned) Boss.DoStun(2);
        // Null means that there is no animator state to wait for: the moment is then simply four
        // frames after the order.
        var state = doing switch
        {
            Doing.Striking => "Shoot2",
            Doing.Staggering => "GroggySkill",
            Doing.Turning => "Turn",
            Doing.Raging => "Angry",
            _ => null,
        };
        if (state is not null) Host.Until(() => Plays(state), state, 30);
        Host.Run(4);
    }

    private static void Cancel()
    {
        Boss.OnHideSkillCancelPoint(new());
        Boss.DoSkillCancel(0, new() { CharAnimationColliderTransform = Mark.Transform.Parent });
    }

    /// <summary>As by the last tick of a poison.</summary>
    private static void Kill()
    {
        // The status is changed before the notice goes out, because the notice carries this same
        // object.
        var status = Room.Enemy!.Status!;
        (status.health, status.isDead) = (0, true);
        Rpc.I.BattleNotiRpc.OnFireBuff(Room.MyPlayerId, Boss.PLAYERID, SkillIds.Fire, SkillStatus.Doing, status,
            new() { buffId = SkillIds.Fire, status = SkillStatus.Doing, isDead = true });
    }
}
