/*
 * Starts a fight from settings given as text, drives it with the keys of OfflineProxyBattleTool,
 * and checks the room that results. The first test follows one fight from its start through an
 * enemy skill to either end; the second expects bad settings to fail with a message that names the
 * cause.
 */
using Game.Tests.Battle;

namespace Journeys;

using GameState = GameStateManager.GameState;

/// <summary>The developers' short way into a fight, without a window.</summary>
public sealed class FightStartTests : WholeContent
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_developer_chooses_the_fight_and_its_end(bool isWin)
    {
        OfflineProxyBattleLoader.Read(["StageId=4", "overrideMyWeapon=21038", "OverrideMyCharacter=small", "OverrideMyHealth=9999", "MyItemSlot2=20009"]).Begin();
        new SceneObject("Tool") { Survives = true }.Add<OfflineProxyBattleTool>();
        Host.Until(() => GameStateManager.I.NowState == GameState.BATTLE, "the fight", 20);
        var (room, me) = (Cache.Room, Cache.Room.Me!);
        Assert.Equal((4, 21038, BodyType.Small, 9999), (room.stageId, me.Weapon!.WeaponId, me.bodyType, me.Status!.health));
        Assert.Equal((20009, 5), (Assert.Single(me.ItemList!).itemId, me.ItemList![0].count));

        // The enemy's skill has to be the only one fired so far, so this comes before the
        // automatic archer is switched on.
        Host.Key(Key.D1);
        Assert.Equal(room.Enemy!.playerId, Assert.Single(room.BattleFiredSkillList).sourceId);
        Host.Run(60);
        // F5 leaves the enemy one point of health, so a win still needs a hit by the archer; F6
        // makes the enemy strike, and the archer stays off.
        Host.Key(isWin ? Key.F5 : Key.F6);
        AutoAttack.I.PlayAutoAttack(isWin);
        var target = PlayerManager.I.AnyEnemy!.Creature!.ViewPointTransform!;
        Host.Until(() =>
        {
            // The automatic archer shoots, but does not aim.
            if (GameStateManager.I.NowState == GameState.BATTLE) MainCamera.I.Transform.LookAt(target.Position);
            return GameStateManager.I.NowState == GameState.RESULT;
        }, "the result", 30);
        Assert.Equal(isWin, room.isWin);
    }

    [Theory, InlineData("StageId=7000", "no stage 7000"), InlineData("OverrideMyWeapon=7", "no weapon 7")]
    [InlineData("OverrideMonster=9", "no monster 9"), InlineData("help", "There are: StageId=1")]
    public void What_cannot_be_fought_is_named(string setting, string reason) =>
        Assert.Contains(reason, Assert.Throws<ArgumentException>(() => OfflineProxyBattleLoader.Read([setting]).Begin()).Message);
}
