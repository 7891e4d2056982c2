namespace Game.Tests.Balance.Year;

using static AchievementCode;

/// <summary>Stages and raids, won or lost by the odds; duels, which are fought; and the deeds of an ordinary fight.</summary>
internal sealed partial class Regular
{
    private const int EvenOdds = 50, LikelyStar = 70, SecondsOfARaid = 200;

    private static readonly int[] Provisions = [20007, 20008, 20009, 20010];
    private static readonly AchievementCode[] Eaten = [UseDumpling, UseOnigiri, UseSpur, UseDummy];

    /// <summary>How often in a hundred fights.</summary>
    private static readonly (AchievementCode Code, int Times)[] Shots =
    [
        (SuccessHeadShot, 250), (SuccessBodyShot, 550), (UseSkill, 300), (UseFire, 150), (UseIce, 80), (UsePoison, 40), (UseLightning, 30),
        (UseCharacteristicSkills, 400),
    ];

    private static readonly (AchievementCode Code, int Times)[] OfADuel =
    [
        (JoinArena, 100), (FirstJoinArena, 100), (SuccessMountHeadShot, 60), (SuccessMountBodyShot, 110), (SuccessWeakHitArena, 80),
        (SuccessDouble, 30),
    ];

    private static readonly (AchievementCode Code, int Times)[] OfABeast =
        [(SuccessSkillCancel, 300), (SuccessPartsBreak, 250), (SuccessWeakHit, 200), (KillNakedBoss, 30)];

    private WeaponCodes WeaponDeeds => WeaponCodes.Of(Rider.Item(Rider.Costume.Weapon).Item.SubCategory)!;

    private void Compete()
    {
        for (var duel = 0; duel < Duels; duel++)
        {
            var opponent = NextOpponent();
            var prepared = lobby.Content.Opponents.Find(rider => rider.Name == opponent.Player.PlayerName)!;
            var isWin = new Duel(host, Skilled(), prepared, (uint)luck.Next()) { Hand = hand }.Play();
            defeats = isWin ? 0 : defeats + 1;
            MostDefeats = Math.Max(MostDefeats, defeats);
            BattleArenaResult result = null!;
            Count("duels", () => result = Ask<ArenaAnswers>().FinishMatch(opponent, new(isWin) { UsedItems = Eat() }));
            Report([.. Shots, .. OfADuel, (isWin ? WeaponDeeds.ArenaWin : LoseArena, 100)]);
            if (result.RewardBox.Boxes.Count > 0) Report((DailyGetArenaChest, 100));
            if (result.IsPromotion && Rider.Player.ArenaRank % 10 == 1) Report((PromotedArea1 + Rider.Arena - 2, 100));
        }
    }

    /// <summary>For duels he has learned what most do. The odds of the road are those of who has learned nothing.</summary>
    private Archer Skilled()
    {
        var archer = new Archer(new OfflineCharacter
        {
            Player = Rider.Player, Costumes = Rider.Costumes, Items = Rider.Items,
            SkillPages = Rider.SkillPages.ConvertAll(static page => page.ToList()),
        });
        archer.Learn();
        return archer;
    }

    private OfflineCharacter NextOpponent()
    {
        var matches = Ask<MatchAnswers>();
        matches.PvPMatchRequest([], "");
        matches.PvPMatchRequestCancel();
        return matches.Opponent!;
    }

    /// <summary>On as far as he can; then the farthest again, a sweep for each that a day allows, and a raid.</summary>
    private void Ride()
    {
        for (var fight = 0; fight < RoadFights; fight++)
        {
            var last = l_Stage.Find(Rider.LastStage.StageId);
            var next = l_Stage.Find((last?.Id ?? 0) + 1);
            if (next is null || !IsOpen(next) || Odds.OfStage(Rider, next.RecommandAtt, next.RecommandHp) < EvenOdds) next = null;
            next ??= Rider.Stages.Find(known => known.ClearRank != StarCode.All) is { } open ? l_Stage.Find(open.StageId) : last;
            Count("stages", () => Fight(next!));
        }

        foreach (var chapter in l_Chapter.List)
            foreach (var (step, state) in Ask<StageAnswers>().BattlePVESingleGetChapter(chapter.Id).GetStarStatus.Index())
                if (state == RewardState.Ready) Ask<StageAnswers>().GetBattlePVEChapterBonus(chapter.Id, step + 1);
        while (Rider.Stages.FindLast(stage => stage.ClearRank == StarCode.All) is { } swept
            && Ask<StageAnswers>().BattlePVESingleGetChapter(1).LeftMopUpCount > 0)
            Count("sweeps", () => Ask<StageAnswers>().BattlePVEApplyMopUp(swept.ChapterId, swept.StageId));
        if (l_Raid.List.FindLast(raid => raid.Chapter * PVEDataHelper.StagesOfChapter <= Rider.LastStage.StageId) is { } latest)
            Count("raids", () => Hunt(latest));
    }

    private static bool IsOpen(l_Stage stage) =>
        stage.ChapterId > 0 && stage.ChapterId <= l_SystemVariable.GetData(SystemVariable.ChapterOpenLimit, 0);

    private void Fight(l_Stage stage)
    {
        MakeRoom();
        var stages = Ask<StageAnswers>();
        var battle = stages.BattlePVESingleStart(stage.ChapterId, stage.Id, [], []);
        var isWin = Odds.Draw(Odds.OfStage(Rider, stage.RecommandAtt, stage.RecommandHp));
        var stars = isWin ? StarCode.Stars.Where(_ => Odds.Draw(LikelyStar)).Sum() : 0;
        stages.BattlePVESingleEnd(battle.BattleId, isWin, 0, 0, [], [], 0, stars);
        Report([.. Shots, (JoinPVE, 100), .. stage.StageMonsterType > 0 ? OfABeast : []]);
        if (!isWin) return;
        var codes = ChapterCodes.Of(stage.ChapterId)!;
        Report((AnyKillMonster, 100), (WeaponDeeds.Kill, 100), (codes.AnyWin, 100));
        if (stage.Id % PVEDataHelper.StagesOfChapter == 0) Report((codes.Boss, 100));
    }

    private void Hunt(l_Raid raid)
    {
        for (var hunt = 0; hunt < Raids; hunt++)
        {
            var isWin = Odds.Draw(Odds.OfStage(Rider, raid.RecommandAtt, raid.RecommandHp));
            Rider.Spend(ItemSubCategory.GoldenArrow, raid.NeedGoldenArrow, lobby.Me);
            Ask<MatchAnswers>().FinishHunt(raid, new(isWin, Seconds: SecondsOfARaid), 1, new());
            Report([.. Shots, .. OfABeast, (FirstPartyJoinRaid, 100)]);
            if (isWin) Report((PartyKillRaid, 100), (AnyKillMonster, 100), (WeaponDeeds.Kill, 100));
        }
    }

    /// <summary>One of what he has most of.</summary>
    private int[] Eat()
    {
        if (Provisions.MaxBy(Owned) is var item && Owned(item) == 0) return [];
        Report((Eaten[Provisions.IndexOf(item)], 100));
        return [item];
    }

    private void Report(params (AchievementCode Code, int Times)[] deeds)
    {
        foreach (var (code, times) in deeds)
            if (times / 100 + (Odds.Draw(times % 100) ? 1 : 0) is > 0 and var count) Ask<AchievementAnswers>().Action((int)code, count);
    }
}
