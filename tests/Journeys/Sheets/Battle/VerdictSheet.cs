/*
 * Decides a duel at once and rewrites its result before the form shows it. Play is sealed and
 * calls on the derived sheet three times: Points says who wins, Arrange alters the result, and
 * Watch runs when the form is open. A rise in points means a win; equal or fewer points mean that
 * the player loses.
 */
using Game.Tests.Battle.Duels;

namespace Journeys;

/// <summary>The result of a duel that is decided at once, changed during the closing film to show one of its cases.</summary>
public abstract class VerdictSheet : MomentSheet
{
    public override Type[] Shows => [typeof(PVPResultForm)];

    protected static PVPResultForm Verdict => Scenes.First<PVPResultForm>()!;

    protected override OfflineProxyBattleLoader Fight => new() { Duel = 1, CutScenes = 1 };

    protected virtual (int Before, int After) Points => (12002, 12003);

    protected virtual void Arrange(BattleArenaResult result) { }

    /// <summary>From the frame in which the result opens.</summary>
    protected virtual IEnumerator Watch() => Passed();

    protected static IEnumerator Passed()
    {
        // Verdict is read once, when the method is handed over, so the form must be open by then.
        yield return Wait.Until(Verdict.TellOn);
        yield return Wait.Seconds(2);
    }

    protected static void WinChest(BattleArenaResult result) =>
        result.RewardBox = new() { ArenaBoxRewardBattleCount = 3, Boxes = [new() { ItemId = 14002, Itemuiid = 77 }] };

    protected sealed override IEnumerator Play()
    {
        var (before, after) = Points;
        Cache.Me.SelectedPlayer!.ArenaRank = ArenaShowUtil.GetArenaRank(before);
        var loser = (after > before ? Cache.Room.Enemy : Cache.Room.Me)!.Status!;
        loser.health = loser.shield = 1;
        // Shots are fired only for a win, and stop as soon as a result arrives. For a loss the
        // rival has to strike the last blow.
        while (after > before && Cache.Room.BattleArenaResult is null && (IsFighting || BattleUIManager.BaseScene.ReadyFightUI))
            yield return Shoot(HitPoint.Head);
        yield return Wait.Until(() => Cache.Room.BattleArenaResult is not null);
        // The room's own result is changed in place, in the time between its arrival and the
        // opening of the form.
        var result = Cache.Room.BattleArenaResult!;
        (result.BeforeArenaPoint, result.CurrentArenaPoint) = (before, after);
        result.Me.ArenaRank = result.Me.TopArenaRank = ArenaShowUtil.GetArenaRank(after);
        Arrange(result);
        yield return Wait.Until(() => Verdict);
        yield return Watch();
    }
}
