/*
 * Stages results of arena duels and photographs the verdict or the popups that follow it. A sheet
 * gives the points before and after the duel in Points, changes further details of the result in
 * Arrange, and replaces Watch where more has to be opened, closed or filmed. The star, arena and
 * progress sheets serve as bases in turn, so their Watch also runs for the sheets derived from
 * them.
 */
namespace Journeys;

/// <summary>A beginner's first win.</summary>
public sealed class VerdictWonSheet : VerdictSheet
{
    protected override (int, int) Points => (1001, 1002);
}

/// <summary>One star more in the last arena, where they are counted.</summary>
public sealed class VerdictLastArenaSheet : VerdictSheet
{
    protected override (int, int) Points => (61011, 61012);
}

/// <summary>With all that a win can bring.</summary>
public sealed class VerdictRichSheet : VerdictSheet
{
    protected override void Arrange(BattleArenaResult result)
    {
        // WinChest fills in its share first; the lines after it add to the same result.
        WinChest(result);
        (result.WinningStreakCount, result.EnemyWinningStreakCount, result.Enemy.GuildName) = (3, 4, "GreyHerons");
        result.EarnedMoney.Add(new() { MoneyCategory = ItemSubCategory.GoldenArrow, MoneyAmount = 2 });
        (result.ItemId, result.BonusArenaPoint, result.BuffedCharacterExp, result.EnemyGuildCoin) = (14003, 1, 6, 40);
        result.BuffedMoney = [new() { MoneyCategory = ItemSubCategory.Gold, MoneyAmount = 48 }];
        // The first buff is given no end, the second one runs out in two and a half days, so both
        // kinds are in the picture.
        result.Buffs = [new() { BuffId = 90001 }, new() { BuffId = 10026, BuffUntil = ServerClock.Now.AddDays(2.5), RemainCount = -1 }];
        // This count belongs to the cached rider and not to the result. The season's rewards below
        // are the first and the last row of their table.
        Cache.Me.SelectedPlayer!.StealCount = 3;
        (result.AccrueWinCount, result.SeasonRewardIds) = (100, [l_ArenaSeasonReward.List[0].Id, l_ArenaSeasonReward.List[^1].Id]);
    }
}

public sealed class VerdictLostSheet : VerdictSheet
{
    /// <summary>
    /// The second number is the lower one, which makes this a loss of one point.
    /// </summary>
    protected override (int, int) Points => (12002, 12001);

    protected override void Arrange(BattleArenaResult result) =>
        (result.WinningStreakCount, result.PreSeason, result.PreSeasonRemainTime) = (3, true, ServerClock.Now.AddHours(3.2));
}

public sealed class VerdictFriendlySheet : VerdictSheet
{
    /// <summary>
    /// Sets the style in the cache and in the result together, so that the two agree.
    /// </summary>
    protected override void Arrange(BattleArenaResult result) => Cache.Me.MatchingStyle = result.MatchStyle = EMatchingStyle.Friend;
}

public class VerdictStarSheet : VerdictSheet
{
    public override Type[] Shows => [typeof(ArenaUpPopup)];

    protected override IEnumerator Watch() => Film(0.5f, 0.9f, 1.25f, 1.7f, 2.1f, 2.8f);
}

public sealed class VerdictStarLostSheet : VerdictStarSheet
{
    protected override (int, int) Points => (5002, 5001);
}

public sealed class VerdictRankUpSheet : VerdictStarSheet
{
    protected override (int, int) Points => (20003, 21001);
}

public sealed class VerdictRankDownSheet : VerdictStarSheet
{
    /// <summary>
    /// Falls from 33000 to 32002, the way down that answers the rise in VerdictRankUpSheet.
    /// </summary>
    protected override (int, int) Points => (33000, 32002);
}

public class VerdictArenaUpSheet : VerdictSheet
{
    public override Type[] Shows => [typeof(PVPGradeUpDownPopup)];

    protected override (int, int) Points => (30003, 31001);

    protected override IEnumerator Watch()
    {
        // Other popups may come first, so whichever is active is closed, one look per frame, until
        // the wanted one exists. The condition is tested before each closing, which keeps the
        // wanted popup open; a frame without any popup just passes.
        while (Scenes.First<PVPGradeUpDownPopup>() == null)
        {
            Verdict.Root!.GetActiveForm<BasePopupForm>().OrNull()?.OnClose();
            yield return null;
        }
        yield return Film(0.25f, 0.5f, 2);
    }
}

public sealed class VerdictArenaDownSheet : VerdictArenaUpSheet
{
    /// <summary>
    /// Only the points differ: the inherited Watch waits for the same popup on the way down.
    /// </summary>
    protected override (int, int) Points => (41000, 40002);
}

public class VerdictProgressSheet : VerdictSheet
{
    public override Type[] Shows => [typeof(PVPRewardResultForm)];

    protected override void Arrange(BattleArenaResult result)
    {
        WinChest(result);
        (result.WinningStreakCount, result.BeforeArenaPoint, result.BonusArenaPoint) = (3, 12001, 1);
        // Alters a reward box that must exist by now, so it stays below WinChest.
        result.RewardBox.StarBoxRewardCoolTimeStamp = ServerClock.Now.AddHours(1);
        // The player climbs three places, from 12 to 9; VerdictRivalsSheet relies on the 9 for its
        // own list.
        result.RivalRankingStateInfo = new() { State = (RivalRankingState)1, BeforeMyRank = 12, CurMyRank = 9 };
    }

    protected override IEnumerator Watch()
    {
        yield return Passed();
        // Calls the next popup directly once Passed is through.
        Verdict.Require<BattleResultAnimEvt>().ShowNextPopup();
        yield return Film(1, 2.7f, 5);
    }
}

/// <summary>The rivals over the player's progress, while his row rises.</summary>
public sealed class VerdictRivalsSheet : VerdictProgressSheet
{
    public override Type[] Shows => [typeof(RivalRankingViewPopup)];

    protected override IEnumerator Watch()
    {
        // The base has to run first, since it brings up the progress form from which the rivals
        // are opened.
        yield return base.Watch();
        var progress = Scenes.First<PVPRewardResultForm>()!;
        progress.OnRivalRanking();
        yield return Wait.Seconds(1);
        BaseForm.GetChildObj(Scenes.First<RivalRankingViewPopup>()!.Owner, "Close")!.Require<Button>().OnClick();
        yield return Wait.Seconds(1);
        // Stops the sheet with an error unless the button has led back to the progress form; only
        // then are the rivals opened a second time, for the pictures.
        if (progress.Root!.currentForm != progress) throw new EngineException("Closing the rivals does not lead back to the progress");
        progress.OnRivalRanking();
        yield return Wait.Until(() => Scenes.First<RivalRankingViewPopup>() != null);
        string[] names = ["Torvald", "Ilse", "", "Batu", "Quill"];
        // Gives the places 7 to 11 with 160 down to 80 points. Place 9 takes the player's own
        // profile, so names[2] is not read; it must stay equal to CurMyRank below.
        var rivals = Enumerable.Range(7, 5).Select(place => new vRivalRanking
        {
            Profile = place == 9 ? OwnRanking.Rider(place).Profile : new() { PlayerName = names[place - 7], Level = 10 + place },
            Rank = place, TotalArenaPoint = 300 - 20 * place,
        });
        Scenes.First<RivalRankingViewPopup>()!.SetRivalRankingInfo(new()
        {
            StateInfo = new() { State = RivalRankingState.Start, CurMyRank = 9, RemainTime = ServerClock.Now.AddHours(1) },
            RivalRankings = [.. rivals],
        });
        yield return Film(0.4f, 0.8f, 2);
    }
}

public sealed class VerdictGaugeSheet : VerdictSheet
{
    public override Type[] Shows => [typeof(PVPGradeUpDownGazeForm)];

    protected override (int, int) Points => (19003, 20001);

    protected override IEnumerator Watch()
    {
        // The gauge is opened by hand here, and Init hands it the verdict from which it is to be
        // filled.
        yield return Passed();
        ((PVPGradeUpDownGazeForm)Verdict.Root!.ShowFormType(EFormType.PVPGradeUpDownGazeForm, false)!).Init(Verdict);
        yield return Wait.Seconds(7);
    }
}
