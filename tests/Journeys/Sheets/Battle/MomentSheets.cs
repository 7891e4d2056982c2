/*
 * Holds the scripts for single moments of a fight, from the banners to victory and defeat. Each
 * Play starts at the banner "Ready" and alternates between steps that bring the fight to a state,
 * such as AimAt, Shoot or a tapped key, and Film, whose seconds count anew from each call. That is
 * why a wait for an event stands right before the Film that shows it. The sheets for the pause and
 * the HUD call no Film and simply end in the state they have set up.
 */
namespace Journeys;

/// <summary>The banners, and what a beginner is told after them.</summary>
public sealed class OpeningSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new();

    /// <summary>
    /// No AimAt comes first, so the seconds count from the banner's first frame and Follow leaves
    /// the view alone.
    /// </summary>
    protected override IEnumerator Play() => Film(0.1f, 0.4f, 0.65f, 0.9f, 1.13f, 2);
}

/// <summary>From the first pull until the arm tires, the shot, and the next arrow.</summary>
public sealed class DrawSheet : MomentSheet
{
    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Wait.Seconds(1);
        // The key is held by hand because Shoot would let go soon after the full draw, before the
        // aim becomes unstable.
        Hold(Key.Space, true);
        yield return Film(0.2f, 0.6f);
        yield return Wait.Until(() => Bow == TheLocalBow.SkillState.MAX_ZOOM);
        yield return Film(0.1f);
        yield return Wait.Until(() => Bow == TheLocalBow.SkillState.UNSTABLE_AIM);
        yield return Film(0.3f);
        Hold(Key.Space, false);
        // Counted from the release: first the shot, then the next arrow.
        yield return Film(0.1f, 0.6f);
    }
}

/// <summary>A fire arrow to the body.</summary>
public sealed class HitSheet : MomentSheet
{
    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        // The arrow is chosen before Shoot begins the draw.
        yield return Tap(Key.D1);
        yield return Film(0.2f);
        yield return Shoot(HitPoint.Body);
        yield return Film(0.03f);
        // The number comes only when the arrow has struck, so the next pictures count from the
        // blow and not from the release.
        yield return NumberOf<Tracking3DPanel>();
        yield return Film(0.03f, 0.2f, 0.6f, 1.3f);
    }
}

/// <summary>The second head shot in a row.</summary>
public class HeadShotSheet : MomentSheet
{
    private static int Health => Cache.Room.Enemy!.Status!.health;

    protected override IEnumerator Play()
    {
        // A blow that comes as he lets go throws his arrow aside.
        for (var hits = 0; hits < 2;)
        {
            var before = Health;
            yield return Shoot(HitPoint.Head);
            // Compared as soon as Shoot returns. A shot that takes no health sets the count back:
            // hit, miss, hit, hit gives 1, 0, 1, 2, and only then does the loop end.
            hits = Health < before ? hits + 1 : 0;
        }
        yield return NumberOf<Tracking3DPanel>();
        yield return Film(0.03f, 0.1f, 0.2f, 0.35f);
    }
}

/// <summary>
/// Plays the same script; only the option that ShowGame sets before the fight begins is different.
/// </summary>
public sealed class LeftHandSheet : HeadShotSheet
{
    protected override bool IsLeftHanded => true;
}

/// <summary>The player is hit until little is left, and eats.</summary>
public sealed class WoundSheet : MomentSheet
{
    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        // The player aims but does not shoot, so the fight goes on until the enemy's blow brings
        // up this panel.
        yield return NumberOf<MyDamagePanel>();
        yield return Film(0.03f, 0.15f, 0.6f);
        // Further blows have to bring his health down this far before he eats.
        yield return Wait.Until(() => PlayerManager.I.RepPlayer!.IsDangerous);
        yield return Film(1.3f);
        yield return Tap(Key.Q);
        yield return Film(0.3f, 0.8f);
    }
}

/// <summary>In a stage whose three stars are all counted.</summary>
public class PauseSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 57 };

    protected override IEnumerator Play()
    {
        yield return Shoot(HitPoint.Body);
        yield return Wait.Seconds(1);
        GamePause.I.OnPauseButton();
        // Counts real seconds, unlike the wait before the pause, so it does not depend on game
        // time that the pause may hold.
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class GiveUpSheet : PauseSheet
{
    protected override IEnumerator Play()
    {
        // The pause must be open before its button can be pressed, so the whole script of the base
        // runs first.
        yield return base.Play();
        GamePause.I.OnPopupButton();
        yield return Wait.RealSeconds(0.5f);
    }
}

public sealed class VictorySheet : MomentSheet
{
    public override Type[] Shows => [typeof(PVEResultForm)];

    protected override IEnumerator Play()
    {
        do
        {
            yield return Shoot(HitPoint.Head);
            // Waits for the bow to be idle again, or for the end of the fight, so that the loop's
            // condition is read after the shot has had its effect.
            yield return Wait.Until(() => !IsFighting || Bow == TheLocalBow.SkillState.IDLE);
        }
        while (IsFighting);
        yield return Film(0.15f, 0.5f, 0.9f, 1.4f);
        // The form comes some time after the end of the fight, so its pictures have a start of
        // their own.
        yield return Wait.Until(() => Scenes.First<PVEResultForm>());
        yield return Film(0.1f, 0.9f, 3.4f);
    }
}

public sealed class DefeatSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 4, CutScenes = 1 };

    protected override IEnumerator Play()
    {
        yield return Shoot(HitPoint.Head);
        // After one shot the player does nothing more, and the enemy is left to end the fight.
        yield return Wait.Until(() => !IsFighting);
        yield return Film(0.1f, 0.8f, 1.8f);
        yield return Wait.Until(() => Scenes.First<PVEResultForm>());
        yield return Film(0.6f);
    }
}

/// <summary>What bosses and matches add to the screen, all at once.</summary>
public sealed class HudPartsSheet : MomentSheet
{
    public override Type[] Shows => [typeof(BattleMessageBox)];

    protected override IEnumerator Play()
    {
        // The enemy's creature and the bars used below must exist, so the fight has to be ready
        // first.
        yield return AimAt(HitPoint.Body);
        var (root, enemy) = (BattleUIManager.BaseScene, PlayerManager.I.AnyEnemy!);
        root.UpdateBattleTimerData(59.5f);
        root.SkillCancle_On(3, 4);
        WorldUI.I.InitializeSkillCancelCount(3);
        WorldUI.I.ShowSkillCancelRemainCount(enemy.Creature!.ContainCollider(HitPoint.Head)!.collider.Transform);
        root.InGameMissionUI!.Show();
        root.InGameMissionUI.SetMissionText("Hit the head", 2, 3, 0, false);
        Cache.Room.BattleBreakablePartsList = [.. Enumerable.Range(0, 4).Select(i => new c_BattlePlayerParts { iniPartsHP = 10 })];
        root.partsBreakGroup!.ShowBrokenPartStatus(true);
        root.partsBreakGroup.SetBrokenPartsEffect();
        // The player's own panel gets the first option and the enemy's the second, so the list
        // must hold at least two.
        root.SpecialDirect.ShowingSpecialBuff(new() { SpecialID = l_SpecialOption.List[0].Id, PlayerID = 1 });
        root.EnemySpecialDirect.ShowingSpecialBuff(new() { SpecialID = l_SpecialOption.List[1].Id, PlayerID = 2 });
        // The buff's number also serves as its instance, which keeps the two on each bar apart.
        foreach (var bar in root.AllBelow<UIHPBar>())
            foreach (var buff in new[] { SkillIds.Spur, SkillIds.Poison }) bar.AddBuff(new() { buffId = buff, skillInstanceId = buff });
        ((BattleMessageBox)root.ShowResourcePopUp(EPopUpType.NetConnectView)!).UpdateMessage("You should not have come to the ford.");
        var food = BattleUIManager.CreateComponent<UIFoodSlot>("FoodSlots", root.HUD)!;
        food.Transform.LocalPosition = new(-260, -290, 0);
        food.UpdateItemList([new() { itemId = SkillIds.Spur, count = 2 }, new() { itemId = SkillIds.Dumpling, count = 1 }]);
        yield return Wait.Seconds(1.2f);
    }
}
