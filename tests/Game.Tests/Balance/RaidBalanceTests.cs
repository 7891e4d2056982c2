using Game.Tests.Battle.Raids;

namespace Game.Tests.Balance;

/// <summary>
/// Whole raids, by a rider who wears what the chapters have given him when he first matches the recommendation. Each writes its line to
/// artifacts/balance-raid-*.txt: tune the giants of l_Monster.Beasts.csv by them.
/// </summary>
public sealed class RaidBalanceTests : RaidTest
{
    [Theory, InlineData(1, true), InlineData(2, true), InlineData(1, false), InlineData(2, false)]
    public void A_raid_is_won_with_the_recommended_gear_but_not_by_looking_on(int raidId, bool shoots)
    {
        GrowFor(l_Raid.Find(raidId)!);
        RideOut(raidId);
        if (shoots) Play(IsOver, "the end", 430);
        else Host.Until(IsOver, "the end", 430);
        AwaitResult();

        var (me, giant, result) = (Room.Me!, Room.Enemy!, Room.PvEBattleResult!);
        var report = $"raid {raidId}, {(shoots ? "shooting" : "idle")}: {(Room.isWin ? "won" : "lost")} after {result.Elapsed} s; "
            + $"attack {me.Ability!.CalcAttack}, health {me.Status!.health} of {me.Ability.CalcHealth} + {me.Ability.CalcShield}; "
            + $"giant {giant.Status!.health} of {giant.Ability!.CalcHealth}; fallen {Room.AllyList.Count(ally => ally.Status!.isDead)}; "
            + string.Join(", ", RaidShare.Of(result.BattlePlayers, Room.isWin)
                .Select(share => $"{share.Rider.playerName} {share.Percent}%"));
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, $"balance-raid-{raidId}{(shoots ? "" : "-idle")}.txt"), report + "\n");
        Assert.True(Room.isWin == shoots, report);
    }

    /// <summary>Until then he goes for the marks, and leaves parts and weak point to the others.</summary>
    private bool IsOver()
    {
        var hasMark = Room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 });
        Hand.Goal = hasMark ? HitPoint.SkillCancelPoint : HitPoint.Body;
        return Room.PvEBattleResult is not null;
    }

    private static void GrowFor(l_Raid raid)
    {
        var archer = new Archer(Saved);
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0).TakeWhile(stage => stage.RecommandAtt <= raid.RecommandAtt))
            archer.Earn(stage);
    }
}
