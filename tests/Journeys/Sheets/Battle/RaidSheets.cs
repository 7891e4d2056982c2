/*
 * Plays raid battles up to a chosen moment and holds it for the picture. RaidSheet supplies the
 * fight, the lookup of the result form and a run of body shots. Each sheet's Play opens with
 * ShootTimes, which also waits for the fight to begin, and then forces what it wants to show. It
 * does so by writing health into Cache.Room, by raising a server notification through Rpc, or by
 * calling the battle's interface. Waits on the state or form that follows keep the steps in order.
 */
namespace Journeys;

/// <summary>The first raid, beside the three riders whom the program plays.</summary>
public abstract class RaidSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 10, Raid = 1 };

    /// <summary>
    /// Looked up anew at each read and null until the form is open, so that a wait can poll it.
    /// Code that goes on to a member must test it first.
    /// </summary>
    protected static PVEBossResultForm Result => Scenes.First<PVEBossResultForm>()!;

    /// <summary>
    /// Begins only once the fight is on, and lets one shot finish before the next. Zero times
    /// leaves just the wait.
    /// </summary>
    protected IEnumerator ShootTimes(int times)
    {
        yield return Wait.Until(() => IsFighting);
        for (var i = 0; i < times; i++) yield return Shoot(HitPoint.Body);
    }
}

public sealed class RaidFightSheet : RaidSheet
{
    protected override IEnumerator Play()
    {
        yield return ShootTimes(3);
        yield return Film(0.4f, 1.5f, 3);
        var allies = Cache.Room.AllyList;
        // With one point each of health and shield the ally falls to the blows of the running
        // fight, which the wait for NowHP == 0 below depends on.
        allies[0].Status!.health = allies[0].Status!.shield = 1;
        // Takes the first emoticon row whose BattleType is 1. The table must hold one, or the read
        // of Id fails.
        Rpc.I.BattleEmoticonNotiRpc.BattleEmoticonBroadcast(allies[1].playerId, l_BattleEmoticon.List.Find(row => row.BattleType == 1)!.Id);
        Rpc.I.BattleNotiRpc.OnSmartPing(allies[1].playerId, 0, 1);
        yield return Film(0.5f);
        yield return Wait.Until(() => PlayerManager.I.GetAllyList()[0].NowHP == 0);
        yield return Film(0.3f);
        yield return Wait.Seconds(2);
    }
}

/// <summary>The party's bars at the right edge: the left hand's controls stand where they are else.</summary>
public sealed class RaidLeftHandSheet : RaidSheet
{
    protected override bool IsLeftHanded => true;

    protected override IEnumerator Play()
    {
        yield return ShootTimes(2);
        Rpc.I.BattleEmoticonNotiRpc.BattleEmoticonBroadcast(Cache.Room.AllyList[1].playerId,
            l_BattleEmoticon.List.Find(row => row.BattleType == 1)!.Id);
        yield return Wait.Seconds(1);
    }
}

public sealed class RaidFilmsSheet : RaidSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 10, Raid = 2, CutScenes = 1 };

    protected override IEnumerator Opening()
    {
        // The film has to be running before its moments are taken.
        yield return Wait.Until(() => BattleStartCutSceneManager.I.IsPlayingOpening);
        yield return Film(0.6f, 2, 4.5f);
    }

    protected override IEnumerator Play()
    {
        yield return ShootTimes(1);
        yield return Film(0.3f);
        // No shot follows here, so the last point must be lost to the fight as it runs on.
        Cache.Room.Enemy!.Status!.health = 1;
        yield return Wait.Until(() => !IsFighting);
        yield return Film(3.2f);
        yield return Wait.Until(() => Result);
        yield return Wait.Seconds(1.6f);
    }
}

public sealed class RaidWonSheet : RaidSheet
{
    public override Type[] Shows => [typeof(PVEBossResultForm)];

    protected override IEnumerator Play()
    {
        yield return ShootTimes(4);
        // The four shots come first, while the boss still has his health. The win then brings the
        // chest's cutscene and after it the popup, and each has to be closed for the next to show.
        Cache.Room.Enemy!.Status!.health = 1;
        yield return Wait.Until(() => Scenes.First<GetArenaBoxCutSceen>());
        yield return Film(1.5f);
        // The cutscene may have ended while it was filmed, so its absence is accepted. The popup
        // below has just been waited for and must be there.
        Scenes.First<GetArenaBoxCutSceen>().OrNull()?.OnClose();
        yield return Wait.Until(() => Scenes.First<ShopGatchyaPopup>());
        Scenes.First<ShopGatchyaPopup>()!.OnClose();
        yield return Wait.Seconds(2);
    }
}

public sealed class RaidLostSheet : RaidSheet
{
    public override Type[] Shows => [typeof(PVEBossResultForm)];

    protected override IEnumerator Play()
    {
        yield return ShootTimes(2);
        Cache.Room.Me!.Status!.health = Cache.Room.Me.Status.shield = 1;
        // The test of Result comes first and keeps bottomObj from being read before the form
        // exists.
        yield return Wait.Until(() => Result && Result.bottomObj.IsActive);
        yield return Wait.Seconds(1);
    }
}

/// <summary>A fallen rider's offer, his strip while he watches, its question, and the small panel of prices.</summary>
public sealed class RaidWatchSheet : RaidSheet
{
    protected override IEnumerator Play()
    {
        yield return ShootTimes(1);
        var ui = BattleUIManager.I;
        Cache.Room.CurRevivalable = true;
        // No blow is awaited: the death is called directly, once revival has been allowed. The
        // controls are then switched off before the offer opens.
        PlayerManager.I.RepPlayer!.OnPlayerDead(0);
        ui.ActiveBattleController(false);
        ui.GiveUpPopup(true);
        yield return Film(1);
        // Needs the popup that GiveUpPopup has opened. Watching in turn brings the strip on which
        // ShowConfirmPopup is called.
        Scenes.First<BattleGiveUpPopUp>()!.OnWatch();
        ui.SetLastTime(9.9f);
        yield return Film(2);
        Scenes.First<UIBattleWatchMode>()!.ShowConfirmPopup();
        BattleUIManager.CreateComponent<UIBattleRevival>(nameof(UIBattleRevival), BattleUIManager.BaseScene.HUD)!.SetActive(true);
        yield return Wait.Seconds(0.5f);
    }
}

/// <summary>A server's result, with blessings on gold and experience, and gold for broken parts.</summary>
public sealed class RaidBlessedSheet : RaidSheet
{
    protected override IEnumerator Play()
    {
        yield return ShootTimes(1);
        // One end time, five hours ahead by the server's clock, is shared by both blessings.
        var (room, until) = (Cache.Room, ServerClock.Now.AddHours(5));
        // The result is handed in as if the server had sent it, so the boss need not fall. The
        // winner is the player's own team. The sum for broken parts is 450 for three, which is 150
        // each, and is given apart from the 2250 earned.
        Rpc.I.BattleRoomNotiRpc.OnPvEBattleResult(new()
        {
            WinnerTeamId = room.Me!.teamId, Account = Cache.Me.Account, Player = Cache.Me.SelectedPlayer!, RewardItemList = [],
            BattlePlayers = room.BattlePlayerList, EarnedClearRank = 2, EarnedCharacterExp = 1800, EarnedMoney = [Gold(2250)],
            BrokenPartsCount = 3, BrokenPartEarnedMoney = Gold(450), Buffs = [Blessing(10026, -1), Blessing(10027, 3)],
        });
        yield return Wait.Until(() => Result && Result.bottomObj.IsActive);
        yield return Wait.Seconds(1);

        Buff Blessing(int id, int uses) => new() { BuffId = id, BuffUntil = until, RemainCount = uses };
        static DiffMoney Gold(int sum) => new() { MoneyCategory = ItemSubCategory.Gold, MoneyAmount = sum };
    }
}
