/*
 * Builds one moment of a fight from made-up values. ShowPart enters SmallFight, makes the camera,
 * the damage numbers and the enemy's bar, starts up the root and announces the player to it. After
 * a short wait it feeds in cooldowns, buffs, hits and the drawn bow, then waits just long enough
 * for the numbers to be in flight. HudLeftSheet swaps the layout to the left hand and runs the
 * same steps.
 */
using Game.Tests.Battle;

namespace Journeys;

/// <summary>A fight at its best moment: the bow fully drawn, and a head shot that has just landed.</summary>
public class HudSheet : BattleUISheet
{
    protected override IEnumerator ShowPart()
    {
        SmallFight.Enter();
        var room = Cache.Room;
        var eyes = new SceneObject("Eyes").Add<Camera>();
        // Draws no layer and clears nothing, so the sky behind stays visible; the camera is needed
        // only to carry MainCamera.
        eyes.CullMask = 0;
        eyes.Clear = CameraClear.Nothing;
        eyes.Owner.Add<MainCamera>();
        var numbers = SceneObjectAllocator.ResAllocate("Prefab/HUD/DamageUI")!.Require<DamageUIRoot>();
        // Waited for, so that the root's parts are ready when the player is announced to them.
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
        Root.PlayerInfo!.AsyncHP(1130, -470, 250, -250);
        Root.PlayerInfo.AddBuff(new() { buffId = 20009, skillInstanceId = 1 });
        Root.PlayerInfo.AddBuff(new() { buffId = 20006, skillInstanceId = 2 });
        Root.SkillSlot.SetItemSlotOn(1130, 250);
        BattleUIManager.I.PullingStart(Curve.Straight(0, 0, 1, 1), 0.8f);
        yield return Wait.Seconds(0.5f);

        var target = new SceneObject("Target").Transform;
        target.Position = new(0.3f, 0.2f, 10);
        numbers.Make3DTrackingPanel(1, "enemy");
        numbers.ShowTracking3DdamageByType(Tracking3DPanel.GiveDamageType.iHeadshotHP, 1587, target, Vec3.Zero, 1, SmallFight.Me);
        numbers.ShowTracking3DHeadshotCombo(1, target, Vec3.Zero, 1);
        numbers.ShowTracking3DdamageByType(Tracking3DPanel.GiveDamageType.iDotHP, 38, target, Vec3.Zero, 1, SmallFight.Me);
        numbers.ShowHpUpByType(HPPanel.HPType.MyHp, 400);
        numbers.ShowMyDamageByType(MyDamagePanel.GotHitType.Instant, 162);
        // The loss is the same 1587 as the head shot above, so the bar and the flying number
        // agree.
        bar.AsyncHP(813, -1587, 0, 0);
        var pad = (UIArrowLoaderBow)BattleUIManager.I.ArrowLoader!;
        // With the pad switched off, ring and feather are set by hand, both to 0.8, to show the
        // same draw.
        pad.IsOn = false;
        pad.DrawRing.FillAmount = 0.8f;
        pad.feather.Require<ClipPlayer>().SampleAt("DrawPad", 0.8f);
        yield return Wait.Seconds(0.35f);
    }
}

public sealed class HudLeftSheet : HudSheet
{
    protected override IEnumerator ShowPart()
    {
        // The option and both layout objects are set before the base starts up the root, and they
        // must agree with each other.
        OptionInfo.I.LeftHandMode = 1;
        Root.LeftMode.IsActive = true;
        Root.RightMode.IsActive = false;
        return base.ShowPart();
    }
}
