/*
 * Fills the room with the data of a duel, puts up the interface, the damage numbers and the
 * monster's health bar, and then stages one moment by hand. No fight works out the blows, so the
 * damage shown and the health left must be kept in step here. The data comes before the views that
 * are given it, and the waits let them start and move.
 */
namespace Journeys;

/// <summary>A fight at its best moment: the bow fully drawn, and a head shot that has just landed.</summary>
public sealed class HudSheet : BattleUISheet
{
    private const long Me = 1, Monster = -1;

    protected override IEnumerator ShowPart()
    {
        var room = Cache.Room;
        (room.MyPlayerId, room.stageId, Cache.Status.CurrentBattleMode) = (Me, 1, BattleMode.BType);
        room.BattlePlayerList =
        [
            new() { playerId = Me, teamId = 1, playerName = "Maren", playerLevel = 12 },
            new() { playerId = Monster, teamId = 2, isMonster = true, monsterId = 1 },
        ];
        room.BattlePlayerAbilityList = [new() { playerId = Me, CalcHealth = 1600, CalcShield = 500 }, new() { playerId = Monster, CalcHealth = 2400 }];
        // The same figures as above, so nobody is hurt before the blows that are staged further
        // down.
        room.BattlePlayerStatusList = [new() { playerId = Me, health = 1600, shield = 500 }, new() { playerId = Monster, health = 2400 }];
        // The place in the list becomes the slot: 20002 gets 0 and 20009 gets 4.
        room.BattlePlayerSkillList = [.. new[] { 20002, 20003, 20005, 20007, 20009 }.Select((id, slot) => new c_BattlePlayerSkill(Me, id, slot) { skillCount = 3, coolTime = 9000 })];
        foreach (var player in room.BattlePlayerList) player.Container = room;

        var eyes = new SceneObject("Eyes").Add<Camera>();
        // This camera draws no layer and clears nothing, so the sky stays as it is while there is
        // still a main camera.
        eyes.CullMask = 0;
        eyes.Clear = CameraClear.Nothing;
        eyes.Owner.Add<MainCamera>();
        var numbers = SceneObjectAllocator.ResAllocate("Prefab/HUD/DamageUI")!.Require<DamageUIRoot>();
        yield return Root.AsyncInitialize();
        BattleUIManager.I.OnMyPlayerIsInserted(room.Me);
        var bar = SceneObjectAllocator.ResAllocate("Prefab/Battle/Battle_PVEInfo2", Root.anchors[4])!.Require<UIMonsterHPBar>();
        bar.Init();
        bar.UpdateData(room.Enemy!);
        Root.BattleTimer.UpdateTimerData(84);
        Root.BattleTimer.StartTimer(null);
        GamePause.I.ShowPauseButton();
        yield return Wait.Seconds(0.2f);

        Root.SkillSlot.ActiveSkill(1);
        Root.SkillSlot.StartCoolTime(20005);
        // What is left, then what was lost: 1600 - 470 = 1130 health, and 500 - 250 = 250 shield.
        Root.PlayerInfo!.AsyncHP(1130, -470, 250, -250);
        Root.PlayerInfo.AddBuff(new() { buffId = 20009, skillInstanceId = 1 });
        Root.PlayerInfo.AddBuff(new() { buffId = 20006, skillInstanceId = 2 });
        Root.SkillSlot.SetItemSlotOn(1130, 250);
        BattleUIManager.I.PullingStart(Curve.Straight(0, 0, 1, 1), 0.8f);
        yield return Wait.Seconds(0.5f);

        // The numbers need something in space to follow; an empty object takes the monster's
        // place.
        var target = new SceneObject("Target").Transform;
        target.Position = new(0.3f, 0.2f, 10);
        numbers.Make3DTrackingPanel(1, "enemy");
        numbers.ShowTracking3DdamageByType(Tracking3DPanel.GiveDamageType.iHeadshotHP, 1587, target, Vec3.Zero, 1, Me);
        numbers.ShowTracking3DHeadshotCombo(1, target, Vec3.Zero, 1);
        numbers.ShowTracking3DdamageByType(Tracking3DPanel.GiveDamageType.iDotHP, 38, target, Vec3.Zero, 1, Me);
        numbers.ShowHpUpByType(HPPanel.HPType.MyHp, 400);
        numbers.ShowMyDamageByType(MyDamagePanel.GotHitType.Instant, 162);
        // The head shot's 1587 from 2400 leaves 813.
        bar.AsyncHP(813, -1587, 0, 0);
        var pad = (UIArrowLoaderBow)BattleUIManager.I.ArrowLoader!;
        // With the pad off, ring and feather are both set by hand to 0.8, so that they show the
        // same draw.
        pad.IsOn = false;
        pad.DrawRing.FillAmount = 0.8f;
        pad.feather.Require<ClipPlayer>().SampleAt("DrawPad", 0.8f);
        yield return Wait.Seconds(0.35f);
    }
}
