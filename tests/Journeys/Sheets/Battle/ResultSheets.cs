/*
 * Brings fights to a quick end and shows the screens around it. ResultSheet offers Win, Lose and
 * Told, which the sheets chain in Play; Told comes after the other two because it reads the form
 * they wait for. CelebrationSheet fixes that chain and leaves only Celebrate open. The Fallen
 * sheets and the mission toast need no result: they write the room's state by hand and open their
 * popup over the running fight.
 */
namespace Journeys;

/// <summary>A result, after a fight that is decided at once.</summary>
public abstract class ResultSheet : MomentSheet
{
    public override Type[] Shows => [typeof(PVEResultForm)];

    /// <summary>
    /// Null until the form opens, and looked up at each read.
    /// </summary>
    protected static PVEResultForm Result => Scenes.First<PVEResultForm>()!;

    /// <summary>
    /// The enemy is left one point of health, and head shots repeat until the fight is over, since
    /// one may miss. ReadyFightUI keeps the loop alive while the ready screen stands, when
    /// IsFighting may still be false and would end it before the first shot.
    /// </summary>
    protected IEnumerator Win()
    {
        Cache.Room.Enemy!.Status!.health = 1;
        while (IsFighting || BattleUIManager.BaseScene.ReadyFightUI) yield return Shoot(HitPoint.Head);
        yield return Wait.Until(() => Result);
    }

    /// <summary>
    /// After one shot of his own the player is left one point of health and of shield, and the
    /// enemy's next blows decide the fight. This needs an enemy that does harm.
    /// </summary>
    protected IEnumerator Lose()
    {
        yield return Shoot(HitPoint.Head);
        Cache.Room.Me!.Status!.health = Cache.Room.Me.Status.shield = 1;
        yield return Wait.Until(() => Result);
    }

    /// <summary>
    /// Waits until the lower part of the form is up, then closes a reward popup if one covers it.
    /// The form must already be open, for Result is read here without a test.
    /// </summary>
    protected static IEnumerator Told()
    {
        yield return Wait.Until(() => Result.bottomObj.IsActive);
        Scenes.First<ShopGatchyaPopup>().OrNull()?.OnClose();
        yield return Wait.Seconds(2);
    }
}

public sealed class ResultWonSheet : ResultSheet
{
    protected override IEnumerator Play()
    {
        yield return Win();
        // Filmed before Told, which would wait until the form had built itself up.
        yield return Film(0.2f, 0.45f, 0.65f, 0.85f, 1.2f, 1.8f, 2.4f, 4);
        yield return Told();
    }
}

/// <summary>A stage that has paid all it has.</summary>
public sealed class ResultRepeatedSheet : ResultSheet
{
    protected override IEnumerator Play()
    {
        var known = new BattlePVESingleStage { ChapterId = 1, StageId = 4, ClearCount = 1, ClearRank = 111 };
        // The record goes into the offline server's stages first, so that the chapter fetched next
        // can contain it. Both steps come before the win, which is then a repeated one.
        Rpc.I.LobbyOfflineProxy!.Me.Selected.Stages.Add(known);
        BattlePVESingleRPCHelper.GetChapter(1);
        yield return Win();
        yield return Told();
    }
}

public sealed class ResultLostSheet : ResultSheet
{
    protected override IEnumerator Play()
    {
        yield return Lose();
        yield return Told();
    }
}

public sealed class ResultPracticeWonSheet : ResultSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 81 };

    protected override IEnumerator Play()
    {
        // Set before the fight ends, so that the result finds it.
        Cache.Status.IsPVEEctype = true;
        yield return Win();
        yield return Told();
    }
}

public sealed class ResultPracticeLostSheet : ResultSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 81 };

    protected override IEnumerator Play()
    {
        Cache.Status.IsPVEEctype = true;
        // The straw target hurts nobody: only time can run out.
        yield return Wait.Until(() => IsFighting);
        // The timer is changed only after the fight has begun, and the form then opens through the
        // fight's own end.
        BattleUIManager.BaseScene.BattleTimer.UpdateTimerData(5);
        yield return Wait.Until(() => Result);
        yield return Told();
    }
}

public sealed class ResultRewardsSheet : ResultSheet
{
    public override Type[] Shows => [typeof(BattleResultRewardPopup)];

    protected override IEnumerator Play()
    {
        yield return Win();
        yield return Told();
        // Needs at least four items in the player's list; the range fails on fewer.
        Result.rewardList = Cache.Me.ListPlayerItem[..4];
        var clipEvent = Result.Owner.Add<BattleResultAnimEvt>();
        // The component has just been added and knows no form, so it is linked before it is asked
        // for the next popup. The reward list, too, has to be in place by then.
        clipEvent.parentForm = Result;
        clipEvent.ShowNextPopup();
        yield return Wait.Seconds(1.5f);
    }
}

/// <summary>A celebration before the result.</summary>
public abstract class CelebrationSheet : ResultSheet
{
    /// <summary>The screen behind it is veiled, and out of reach.</summary>
    public override Type[] Shows => [];

    protected static SceneObject Template(string name) => ResourceLoader.Load(name, "scenebattle.assetbundle")!;

    protected abstract void Celebrate();

    /// <summary>
    /// Sealed to keep the order: Celebrate may count on an open form that has finished telling,
    /// with no popup over it.
    /// </summary>
    protected sealed override IEnumerator Play()
    {
        yield return Lose();
        yield return Told();
        Celebrate();
        yield return Film(0.2f, 0.42f, 1, 1.8f);
    }
}

public sealed class ResultChestSheet : CelebrationSheet
{
    protected override void Celebrate() => Result.PlayArenaBoxCutScene(Template("GetArenaBoxCutSceen"), 13004, null);
}

public sealed class ResultArrowsSheet : CelebrationSheet
{
    protected override void Celebrate() => Result.PlayGoldenArrowCutScene(Template("GetGoldenArrowCutScene"), 2, null);
}

public sealed class ResultRivalSheet : CelebrationSheet
{
    protected override void Celebrate()
    {
        // The old ranking has to be cached before the cutscene gets the new one. The player stands
        // fifth here, found by his own id, and comes in third with 2335 points, 25 more than the
        // rival who was fourth.
        Cache.Me.CachedRivalRankings =
        [
            new() { Rank = 4, TotalArenaPoint = 2310, Profile = new() { PlayerId = -7, PlayerName = "Ilse", Level = 4, Country = "KR" } },
            new() { Rank = 5, Profile = new() { PlayerId = Cache.SelectedPlayerid, PlayerName = "Neva", Level = 3, Country = "US" } },
        ];
        // RemainTime is a point in time, not a span. The three numbers are hours, minutes and
        // seconds: 2:05:07 from the server's now.
        ResultCutScene.Make<RivalRankingCutSceen>(Template("RivalRankingCutSceen"), Result.Root!)!.SetRivalRankingInfo(
            new() { CurMyRank = 3, CurMyPoint = 2335, RemainTime = ServerClock.Now + new TimeSpan(2, 5, 7) }, null);
    }
}

/// <summary>The offer to rise again, when all have fallen.</summary>
public class FallenSheet : MomentSheet
{
    public override Type[] Shows => [typeof(BattleGiveUpPopUp)];

    /// <summary>
    /// Goes into CurRevivalable before the popup opens, so an override changes the offer and
    /// nothing else.
    /// </summary>
    protected virtual bool CanRise => true;

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        // Takes away exactly what is left: 300 health and 50 shield would give -300 and -50, so
        // the bar ends at zero whatever the earlier hits did.
        Scenes.First<UIPlayerHPBar>()!.AddHP(-Cache.Room.Me!.Status!.health, -Cache.Room.Me.Status.shield);
        (Cache.Status.modeId, Cache.Room.CurRevivalable, Cache.Room.CurRevivalUseCountByGoldCoin) = (1, CanRise, 1);
        BattleUIManager.I.GiveUpPopup(true);
        BattleUIManager.I.SetLastTime(9.9f);
        yield return Wait.Seconds(0.5f);
    }
}

public sealed class FallenWithDiscountSheet : FallenSheet
{
    protected override IEnumerator Play()
    {
        // No buff of the tables lowers the price yet.
        var buff = l_Buff.Find(10026)!;
        // The row belongs to the table that all share, so its values are kept here and put back
        // once the popup has been shown.
        var before = (buff.SkillFuncion1, buff.Value1);
        (buff.SkillFuncion1, buff.Value1) = ((int)SkillFunction.RaidReduceRevivalCost, -20);
        // The player's buff points to the row by id and carries no effect itself, which is why the
        // row is changed first.
        Cache.Me.Buffers.Add(new() { BuffId = buff.Id, BuffUntil = ServerClock.Now.AddDays(1), RemainCount = -1 });
        yield return base.Play();
        (buff.SkillFuncion1, buff.Value1) = before;
    }
}

public sealed class FallenForGoodSheet : FallenSheet
{
    protected override bool CanRise => false;
}

public sealed class FallenGivesUpSheet : FallenSheet
{
    public override Type[] Shows => [typeof(BattleRevivalPopUp)];

    protected override IEnumerator Play()
    {
        yield return base.Play();
        // The base leaves its popup open, and giving up there leads to the one named in Shows.
        Scenes.First<BattleGiveUpPopUp>()!.OnGiveup();
        yield return Wait.Seconds(0.5f);
    }
}

public sealed class MissionToastSheet : MomentSheet
{
    public override Type[] Shows => [typeof(ToastMissionCompletedPopup)];

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        // Two of the three missions are completed and one is not. The list must stand before the
        // toast is opened.
        Cache.Room.InGameMissionList =
            [new() { MissionId = 1, Completed = true }, new() { MissionId = 2 }, new() { MissionId = 7, Completed = true }];
        BattleUIManager.BaseScene.ShowPopUpType(EPopUpType.ToastMissionCompletedPopup);
        yield return Wait.Seconds(0.5f);
    }
}
