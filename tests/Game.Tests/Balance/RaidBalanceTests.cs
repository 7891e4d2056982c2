using Game.Tests.Battle.Raids;

namespace Game.Tests.Balance;

/// <summary>
/// Whole raids, by a rider with a bow who has exactly the advised strength. Each writes its line to artifacts/balance-raid-*.txt:
/// tune the giants of l_Monster.Beasts.csv by them.
/// </summary>
public sealed class RaidBalanceTests : RaidTest
{
    private const int FirstBow = 21000, Parties = 2;

    private int marks, broken;
    private bool hadMark;

    private static List<vt_PlayerItem> Worn => vt_PlayerItem.GetEquippedItemList(Saved.Costume, Saved.Items);

    public static TheoryData<int, bool, int> Raids => Parted(OpenRoad.Chapters);

    /// <summary>They count as the road's end, which has the gear for them.</summary>
    public static TheoryData<int, bool, int> HeroicRaids => Parted(Enumerable.Range(101, 5));

    /// <param name="party">Each is joined by other companions.</param>
    [Theory, MemberData(nameof(Raids))]
    public void A_raid_is_won_with_the_recommended_gear_but_not_by_looking_on(int raidId, bool shoots, int party) =>
        Hunt(raidId, shoots, party);

    [Theory, MemberData(nameof(HeroicRaids))]
    public void A_heroic_raid_asks_the_same_of_a_master(int raidId, bool shoots, int party) => Hunt(raidId, shoots, party);

    private static TheoryData<int, bool, int> Parted(IEnumerable<int> raids) =>
    [
        .. from raid in raids
           from shoots in new[] { true, false }
           from party in Enumerable.Range(1, Parties)
           select new TheoryDataRow<int, bool, int>(raid, shoots, party),
    ];

    private void Hunt(int raidId, bool shoots, int party)
    {
        for (var i = 0; i < party; i++) EngineRandom.Range(0, 1);
        var raid = l_Raid.Find(raidId)!;
        var strength = GrowFor(raid);
        Saved.Stages.Add(new() { ChapterId = raid.Chapter, StageId = raid.Chapter * PVEDataHelper.StagesOfChapter, ClearCount = 1 });
        RideOut(raidId);
        if (shoots) Play(IsOver, "the end", 430);
        else Host.Until(IsOver, "the end", 430);
        AwaitResult();

        var (me, giant, result) = (Room.Me!, Room.Enemy!, Room.PvEBattleResult!);
        var report =
            $"raid {raidId}, {(shoots ? "shooting" : "idle")}: {(Room.isWin ? "won" : "lost")} after {result.Elapsed} s; {strength}; "
            + $"health {me.Status!.health} of {me.Ability!.CalcHealth} + {me.Ability.CalcShield}; "
            + $"{broken} of {marks} skills broken off; "
            + $"giant {giant.Status!.health} of {giant.Ability!.CalcHealth}; fallen {Room.AllyList.Count(ally => ally.Status!.isDead)}; "
            + string.Join(", ", RaidShare.Of(result.BattlePlayers, Room.isWin)
                .Select(share => $"{share.Rider.playerName} {share.Percent}%"));
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, $"balance-raid-{raidId}-{party}{(shoots ? "" : "-idle")}.txt"), report + "\n");
        Assert.True(Room.isWin == shoots, report);
        // Somebody's first raid is close: a little below the advised strength, he needs everybody to the end.
        Assert.True(raidId > 1 || !shoots || !Room.AllyList.Exists(ally => ally.Status!.isDead), report);
    }

    /// <summary>
    /// Until then he goes for every other mark, as a middling player would, and leaves parts and weak point to the others.
    /// </summary>
    private bool IsOver()
    {
        var hasMark = Room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 });
        if (hasMark && !hadMark) marks++;
        if (hadMark && !hasMark && Room.BattleSkillCancelPointList is [.., { curCancelCount: <= 0 }]) broken++;
        hadMark = hasMark;
        Hand.Goal = hasMark && marks % 2 != 0 ? HitPoint.SkillCancelPoint : HitPoint.Body;
        return Room.PvEBattleResult is not null;
    }

    /// <summary>The level comes with the stages before; then bow and armour are weighed until they give what the raid advises.</summary>
    private static string GrowFor(l_Raid raid)
    {
        var archer = new Archer(Saved);
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0).TakeWhile(stage => stage.RecommandHp <= raid.RecommandHp))
            archer.Earn(stage);
        archer.Wear(l_Item.find(FirstBow));
        var weapon = Worn.Single(item => item.Item.MainCategory == ItemMainCategory.Weapon);
        AdvisedGear.Strengthen(Saved, raid.RecommandAtt, raid.RecommandHp);
        var rider = Strength(weapon);
        return $"{rider.Attack:0} damage a second and {rider.Toughness:0} toughness, advised {raid.RecommandAtt} and {raid.RecommandHp}";
    }

    private static (float Attack, float Toughness) Strength(vt_PlayerItem weapon)
    {
        var status = c_PlayerStatus.CalculatePlayerStatus(
            Saved.Skills, Worn, l_Character.Find(Saved.Player.Level)!, Saved.Player.BodyType, l_Weapon.Find(weapon.ItemId)!);
        return (UIHelper.getDPS(weapon, status), UIHelper.getViabilityNum(status));
    }
}
