/*
 * Shows the lobby's main screen at different stages of a player's progress. Prepare changes the
 * saved account, while Dress changes Cache.Me and the live form once the lobby stands. ShowInLobby
 * waits on both sides of Dress, first for the form and then for the changes to settle. Derived
 * sheets override one or more of these steps. The buff sheet stands apart and fills its list
 * directly.
 */
namespace Journeys;

/// <summary>The main screen of a player of some weeks, in the middle of his day.</summary>
public class MainScreenSheet : LobbySheet
{
    public override Type[] Shows => [typeof(LobbyMainForm)];

    protected static LobbyMainForm Form => Live<LobbyMainForm>.Instance!;

    protected override void Prepare(OfflineAccount saved) =>
        (saved.Selected.Chests.Wins, saved.Selected.Chests.Stars, saved.Selected.Chests.StarStepsTaken) = (2, 7, 1);

    protected override IEnumerator ShowInLobby()
    {
        yield return Unseen(Wait.Seconds(0.5f));
        Dress();
        yield return Unseen(Wait.Seconds(0.6f));
    }

    protected virtual void Dress()
    {
        // The counts go two thirds, one third, two thirds of the goal: with a goal of 3 they are
        // 2, 1 and 2. None of the three tasks is finished.
        foreach (var (i, task) in Cache.Me.vAchievementDailyList!.Take(3).Index()) task.CurrentCount = task.GoalCount * (2 - i % 2) / 3;
        // The counts were changed without the form knowing, so the list is put in order again.
        Form.lobbyTask.SortDailyList();
    }
}

/// <summary>Further down the road, in a whole outfit, as the front page shows it.</summary>
public sealed class MainScreenDressedSheet : MainScreenSheet
{
    private const int Level = 38, LastStage = 52;

    private static readonly int[] worn = [5501, 5502, 5503, 5504, 5505, 21022, 1053];

    protected override void Prepare(OfflineAccount saved)
    {
        // Keeps the chest progress of the base; the stages, level and outfit are added to it.
        base.Prepare(saved);
        SeasonedAccount.WinStages(saved, LastStage);
        // Set after WinStages, so that winning stages cannot shift them. Exp is three fifths of
        // what this level needs, which leaves the bar partly filled.
        var rider = saved.Selected;
        (rider.Player.Level, rider.Player.Exp) = (Level, l_Character.GetNeedExp(Level) * 3 / 5);
        // A piece must belong to the rider before it is worn: Equip takes what Give returns, not
        // the bare id.
        foreach (var piece in worn) vt_PlayerCostume.Equip(rider.Costume, rider.Give(piece, 1, saved));
    }
}

public sealed class MainScreenNewcomerSheet : MainScreenSheet
{
    public MainScreenNewcomerSheet() => IsForNewcomer = true;

    /// <summary>
    /// Empty on purpose, as is Dress: the base would add chest wins, stars and task counts that a
    /// newcomer does not have.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) { }
    protected override void Dress() { }
}

/// <summary>Menu and tasks out of the way, and the star box at rest.</summary>
public sealed class MainScreenFoldedSheet : MainScreenSheet
{
    protected override void Dress()
    {
        Form.SetRecyclableActive(false);
        Form.SetTaskShow(false);
        // The time must be set before SetStarBoxInfo, which brings the box up to date. At 26 hours
        // ahead, the rest lasts longer than a day.
        Cache.Me.StarBoxRewardCoolTimeStamp = ServerClock.Now.AddHours(26);
        Form.StarBox.SetStarBoxInfo();
    }
}

/// <summary>The star box is paying out.</summary>
public sealed class MainScreenStarGoldSheet : MainScreenSheet
{
    protected override IEnumerator ShowInLobby()
    {
        // The payout starts only after the base has dressed the screen and let it settle.
        yield return base.ShowInLobby();
        Form.StarBox.OnGetStarBox();
        yield return Wait.Seconds(0.5f);
    }
}

/// <summary>On a server, with a store, and with everything lit that can be.</summary>
public sealed class MainScreenLitSheet : MainScreenSheet
{
    public override bool IsOnline => true;

    /// <summary>
    /// Does not call the base, so StarStepsTaken stays as the account has it.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) => (saved.Selected.Chests.Wins, saved.Selected.Chests.Stars) = (2, 9);

    protected override void Dress()
    {
        // Cache.Me is filled first and the form refreshed afterwards, so that the calls below find
        // the marks, quest and rivals in place.
        var me = Cache.Me;
        me.newShop = me.newSkill = me.newAchievement = me.newGuild = me.newPass = me.newEvent = me.newWelfare = me.newPatrolHunt = true;
        me.newFirstRecharge = me.showPatrolHunt = me.showFirstRecharge = me.showMountBox = me.showGrowUpBox = true;
        (me.newShopEvent, me.ArenaInfo) = ("Icon_Coin", new() { ContinuityWinCount = 4 });
        me.vQuestList = [new() { QuestId = l_Quest.List[1].Id, CurrentCount = 1, GoalCount = 3 }];
        me.CachedRivalRankings = [new() { Rank = 2, Profile = new() { PlayerName = "Ilse" } }];
        me.CachedRivalRankingInfo = new() { BeforeMyRank = 7, CurMyRank = 4, RemainTime = ServerClock.Now.AddHours(27.1) };
        Form.NoticeBoard.IsActive = true;
        Form.Offers.IsActive = Form.pushUIObj.IsActive = Form.wealthUIObj.IsActive = Form._hotBuffButton.IsActive = true;
        // One clock runs for more than a day and the other for less than an hour, so both lengths
        // are seen.
        Form.pushTime.Run(TimeSpan.FromHours(25));
        Form.wealthTime.Run(TimeSpan.FromMinutes(47));
        // Must be set before OnShowNewMark, so that this call already finds it on.
        Form.ShowsAllMarks = true;
        Form.OnShowNewMark(false);
        Form.RequestArenaInfo();
        Form.RefreshRivalRankingInfo(true);
        Form.SetAcitveQuestButton(true);
        Form.SetTaskShow(true);
        Form.OnReceiveChatMessage(new() { SenderName = "Ilse", Text = "anyone for the boar raid tonight? We ride at eight, bring fire" });
    }
}

public sealed class MainScreenBuffsSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        // The base runs twice: here so that the main form is there to be filled, and again below
        // so that the filled list can settle.
        yield return base.ShowInLobby();
        BuffItem.Fill(Live<LobbyMainForm>.Instance!._bufferScroll,
            [Running(10022, 150, -1), Running(10026, 2.5, -1), Running(10027, 20, 3), Running(90001, 0.4, -1)]);
        yield return base.ShowInLobby();

        // Turns hours from now into an end time: 150 is 6 days and 6 hours ahead, 0.4 is 24
        // minutes.
        static Buff Running(int id, double hours, int uses) =>
            new() { BuffId = id, BuffUntil = ServerClock.Now.AddHours(hours), RemainCount = uses };
    }
}
