/*
 * Fights an offline duel from the lobby with the last weapon of one kind, then plays its recording
 * and photographs both at the same moments. Prepare puts the weapon into the saved account, and
 * ShowInLobby leads through everything else. During the duel Play works the keys in a routine of
 * its own while Film takes the pictures; the replay needs Film alone. Between the two, GoHome
 * leaves through the result form and ChangeRider alters the player.
 */
using Game.Tests.Battle.Duels;

namespace Journeys;

using GameState = GameStateManager.GameState;

/// <summary>
/// A whole duel in pictures, from its opening to its result, and then its replay: NAME.1 and NAME.21 should look alike, and so on. The last
/// picture is the lobby afterwards.
/// </summary>
public abstract class DuelReplaySheet(ItemSubCategory weapon) : LobbySheet
{
    /// <summary>
    /// Seconds from the start of each part, in rising order because Film waits for them one after
    /// another. They make 4 + 10 + 5 pictures, and the verdict one more, so the replay begins with
    /// picture 21; another count here shifts that number.
    /// </summary>
    private static readonly float[] Opening = [0.5f, 2, 3.5f, 5], Fight = [0.8f, 2.5f, 4.2f, 6, 7.8f, 9.5f, 11.4f, 13.1f, 15, 17],
        Ending = [0.3f, 1.2f, 2.1f, 3, 4];

    public override bool IsWalked => weapon == ItemSubCategory.ShortBow;

    private static PVPResultForm? Verdict => Scenes.First<PVPResultForm>();
    /// <summary>
    /// The state alone is not enough: the moments of Fight count from the start of the timer, in
    /// the duel as in the replay.
    /// </summary>
    private static bool IsFighting =>
        GameStateManager.I.NowState == GameState.BATTLE && BattleUIManager.BaseScene.BattleTimer.IsTimerStarted;

    protected override void Prepare(OfflineAccount saved)
    {
        var item = saved.Selected.Give(l_Item.List.Last(row => row.SubCategory == weapon && row.Rank < 4).Id, 1, saved);
        vt_PlayerCostume.Equip(saved.Selected.Costume, item);
    }

    protected override IEnumerator ShowInLobby()
    {
        AnteroomAndMatchingLogic.StartArenaMatching();
        yield return Unseen(Wait.Until(() => Scenes.First<CutSceneSystem>()));
        // Started as a routine, not awaited, because the pictures must be taken while it plays. It
        // ends by itself once IsFighting turns false.
        GameManager.I.StartRoutine(Play());
        yield return Film();
        yield return Unseen(GoHome());
        // Has to come after the duel and before the replay: a replay that took the rider from the
        // cache and not from the recording would then show in the pictures.
        ChangeRider();

        PVPReplayReadyState.Begin(RecentBattleRecord.I.GetListWithLoading()[0]);
        yield return Unseen(Wait.Until(() => Scenes.First<CutSceneSystem>()));
        yield return Film();
        yield return Unseen(GoHome());
    }

    /// <summary>
    /// Draws and lets go with the keyboard, while the mouse keeps the opponent's head under the crosshair; greets him, takes the
    /// first skill arrow, and raises the shield.
    /// </summary>
    private static IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        GameManager.I.StartRoutine(FightMeasurement.Aim(static () => !IsFighting));
        BattleChatSingleton.NowBattleChat.OnEmoticonButton(2);
        var (begin, presses) = (Clock.Now, new Queue<(Key, bool)>([(Key.D1, true), (Key.F, true), (Key.F, false)]));
        for (var isHeld = false; IsFighting;)
        {
            // With 3, 2 and 1 presses left the limits are 2, 4 and 6 seconds, so D1 goes down
            // first, then F, and F comes up two seconds later.
            if (presses.Count > 0 && Clock.Now - begin > 2 * (4 - presses.Count))
            {
                var (key, isDown) = presses.Dequeue();
                Hold(key, isDown);
            }
            // A crossbow that can fire gets a press, and the next pass, 0.2 seconds later, lets go
            // because isHeld is set. A bow is held until it reaches MAX_ZOOM, and letting go then
            // shoots.
            var wants = PlayerManager.I.RepPlayer switch
            {
                TheLocalCrossbow crossbow => crossbow.CanFire && !isHeld,
                TheLocalBow bow => bow.GetCurState() != TheLocalBow.SkillState.MAX_ZOOM,
                _ => false,
            };
            if (wants != isHeld) Hold(Key.Space, wants);
            isHeld = wants;
            yield return Wait.Seconds(0.2f);
        }
    }

    /// <summary>The recording is watched when the rider has come further, and wears other things.</summary>
    private static void ChangeRider()
    {
        var (rider, saved) = (Cache.Me.SelectedPlayer!, Rpc.I.LobbyOfflineProxy!.Me);
        (rider.PlayerName, rider.Level, rider.ArenaRank) = ("Later", 40, 31);
        ItemSubCategory[] kinds = [ItemSubCategory.LongBow, ItemSubCategory.Chest, ItemSubCategory.Vambrace, ItemSubCategory.Horse];
        foreach (var kind in kinds)
        {
            // The item is created in the offline account, so the cached list and costume, which
            // are separate from it here, are brought up to date by the next two steps.
            var item = saved.Selected.Give(l_Item.List.Last(row => row.SubCategory == kind && row.BodyType != BodyType.Small).Id, 1, saved);
            Cache.Me.ListPlayerItem.Add(item);
            vt_PlayerCostume.Equip(Cache.Me.SelectedPlayerCostume!, item);
        }
        PresetDataHelper.RefreshEquipItem();
    }

    private static IEnumerator GoHome()
    {
        // Verdict is read once, before the waiting starts, so the form must already be there; the
        // last wait in Film sees to that.
        yield return Wait.Until(Verdict!.TellOn);
        yield return Wait.Seconds(3);
        Verdict!.OnLobbyButton();
        yield return Wait.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true);
        yield return Wait.Seconds(4);
    }

    private IEnumerator Film()
    {
        yield return Film(Opening);
        yield return Unseen(Wait.Until(() => IsFighting));
        yield return Film(Fight);
        yield return Unseen(Wait.Until(() => !IsFighting));
        yield return Film(Ending);
        yield return Unseen(Wait.Until(() => Verdict));
        yield return Film([2]);
    }

    private IEnumerator Film(float[] moments)
    {
        // Each moment is measured from this one start and not from the picture before, so late
        // frames do not add up. For Opening the second picture is due at 2 seconds, 1.5 after the
        // first.
        var begin = Clock.Now;
        foreach (var moment in moments)
        {
            yield return Unseen(Wait.Until(() => Clock.Now - begin >= moment));
            yield return Wait.FrameEnd;
            Snap();
        }
    }
}

public sealed class ReplayShortBowSheet() : DuelReplaySheet(ItemSubCategory.ShortBow);

public sealed class ReplayCompositeBowSheet() : DuelReplaySheet(ItemSubCategory.CompositeBow);

public sealed class ReplayLongBowSheet() : DuelReplaySheet(ItemSubCategory.LongBow);

public sealed class ReplayCrossbowSheet() : DuelReplaySheet(ItemSubCategory.Crossbow);

public sealed class ReplayRepeaterSheet() : DuelReplaySheet(ItemSubCategory.RepeatCrossbow);

public sealed class ReplayHandCrossbowsSheet() : DuelReplaySheet(ItemSubCategory.HandCrossbow);
