/*
 * Fights duels over a line that is slow, silent or out of order, and checks that game and server
 * still come to the same end. Most tests call Meet, which matches the two and then slows the room
 * in both directions, set the strengths, and go on to the fight. AssertAgreement then compares the
 * server's Duel.State with the game's Room. Strengths are set before the fight to steer who wins.
 */
namespace Game.Tests.Battle.Duels;

/// <summary>Whole duels in which every packet takes 300 ms, more or less, in each direction.</summary>
public sealed class SlowLineTests : OnlineDuelTest
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_duel_with_arrows_items_and_shield_ends_as_the_server_has_it(bool isWin)
    {
        // The item is given on the server only, so the inventory has to be fetched before the slot
        // can be filled with it.
        Player.Lobby.Change(() => Player.Rider.Give(SkillIds.ArrowRain, 1, Player.Account));
        InventoryRpcHelper.GetInventoryItem(Assert.Null);
        Pass(1);
        ActionItemHelper.SetUseItem(0, SkillIds.ArrowRain);
        ActionItemHelper.SetSelectItem(0, true);
        Meet();
        // The same fight is steered both ways: 5000 against 2000 for a win, 1500 against 9000 for
        // a defeat.
        Mine.SetStrength(isWin ? 5000 : 1500, 300);
        His.SetStrength(isWin ? 2000 : 9000, 300);
        GoOnTo(Step.Fighting);

        His.Shoot(slot: 1);
        Host.Key(Key.D1);
        Shoot(HitPoint.Body);
        Use(Key.Q);
        His.KeepShooting(2.3f, HitPoint.Body, HitPoint.Head, HitPoint.HorseBody, HitPoint.PvpWeak);
        Pass(5);
        Host.Steer(Vec2.Zero);
        Use(Key.F);
        Pass(1);
        Play(() => Scenes.First<PVPResultForm>(), "the result");

        AssertAgreement(isWin);
        // Neither has drawn more often: the next head shot breaks off the same aim here and there.
        Assert.Equal(Mine.Fighter.damageRand.Next(), Room.Me!.damageRand.Next());
        Assert.Contains(Duel.State.BattleFiredSkillList, used => used.skillId == SkillIds.LeagueShield);
        Assert.Contains(Duel.State.BattleTriggeredBuffList, buff => buff.sourceId == His.PlayerId);
        Assert.Equal([SkillIds.ArrowRain], Duel.State.UsedItems(Mine.PlayerId));
        ComeHome(booked: 1);
        // The arrow used up in the duel must be missing on both sides, or the game would show an
        // item that the server no longer has.
        Assert.Equal(vt_PlayerItem.GetItemCount(SkillIds.ArrowRain, Player.Rider.Items),
            vt_PlayerItem.GetItemCount(SkillIds.ArrowRain, Cache.Me.ListPlayerItem));
    }

    [Fact]
    public void A_crossbow_with_special_options_and_a_decoy_leave_no_difference_either()
    {
        Rival = Server.World["Yuki"];
        // Looks the decoy up by what its skill does, so the test depends on no fixed item id.
        HisItems.Add(l_Item.ms_lstConsumableItems.First(
            id => l_Skill.Find(l_Item.Find(id)!.SkillId1)!.SkillFunction == SkillFunction.MirrorImageItemEffect));
        // He must own the item and have it in HisItems before Meet, because the list goes out with
        // his match request.
        Rival.Lobby.Change(() => Rival.Rider.Give(HisItems[0], 1, Rival.Account));
        Meet();
        Assert.True(His.Fighter.Weapon!.weaponCategory.IsCrossbowType());
        Mine.SetStrength(50_000, 1000);
        His.SetStrength(1200, 200);
        GoOnTo(Step.Fighting);
        His.UseItem(HisItems[0]);
        His.KeepShooting(1.1f, HitPoint.Body, HitPoint.None, HitPoint.HorseHead);
        Play(() => Scenes.First<PVPResultForm>(), "the result");
        AssertAgreement(isWin: true);
        Assert.NotEmpty(Room.BattleFiredSpecialOption);
    }

    [Fact]
    public void A_line_that_falls_silent_shows_until_it_speaks_again()
    {
        GoOnTo(Step.Fighting);
        Duel.IsMute = true;
        Pass(10);
        // Looks once a second, so a sign that goes out in between or changes its picture fails the
        // test.
        for (var seconds = 0; seconds < 8; seconds++)
        {
            Assert.Equal((true, "Wireless_error"), (PingCheck.I.PingSprite!.IsOn, PingCheck.I.PingSprite.Picture));
            Pass(1);
        }
        Duel.IsMute = false;
        Host.Until(() => !PingCheck.I.PingSprite!.IsOn, "the end of the sign", 10);
        His.SetStrength(1);
        Play(() => Scenes.First<PVPResultForm>(), "the result");
    }

    [Fact]
    public void The_way_to_the_arena_opens_when_the_duel_is_kept()
    {
        Meet();
        His.SetStrength(1);
        GoOnTo(Step.Fighting);
        // Holds the server's answers back for 1.5 seconds, so the result is open before the duel
        // is kept.
        Server.Trouble = static _ => new Order("", true).Late(1.5f);
        Play(() => Scenes.First<PVPResultForm>(), "the result");
        Host.Until(() =>
        {
            // Pressed again at each check until the arena stands. Presses that come too early must
            // do no harm, and the one record below shows that the duel was not kept twice.
            Scenes.First<PVPResultForm>().OrNull()?.OnBattleLobbyButton();
            return MainSceneManager.Instance.OrNull()?.IsStanding == true;
        }, "the arena", 40);
        Assert.Single(RecentBattleRecord.I.GetListWithLoading());
    }

    [Fact]
    public void A_deadly_arrow_that_reaches_the_server_second_has_killed_nobody()
    {
        Meet();
        Mine.SetStrength(1);
        His.SetStrength(1);
        GoOnTo(Step.Fighting);
        // Slows only the way to the server. The player's shot is deadly in his own game, but the
        // rival's arrow is counted first.
        Duel.Inward.Seconds = 1.5f;
        Play(() => MyShots().Count > 0, "the shot");
        Assert.True(MyShots()[0].isDead);
        His.Shoot();
        AwaitResult();
        // The shot lists must match too, so the game may not hold on to a kill that the server did
        // not grant.
        AssertAgreement(isWin: false);
    }

    [Fact]
    public void A_bow_that_is_drawn_before_all_are_ready_loses_no_shot()
    {
        Meet();
        His.SetStrength(500);
        GoOnTo(Step.Waiting);
        // Starts a draw in the rival's name while he is not ready, then lets 4 seconds pass. His
        // later shot must still count on both sides.
        Duel.CastSkill(His.PlayerId, Mine.PlayerId, WorkaroundUtil.GetDefaultSkillId(), Clock.Local, 1);
        var end = Clock.Now + 4;
        Play(() => Clock.Now > end, "a while");
        GoOnTo(Step.Fighting);
        His.Shoot();
        Play(() => Scenes.First<PVPResultForm>(), "the result");
        AssertAgreement(isWin: true);
    }

    [Fact]
    public void An_arrow_that_comes_before_the_own_fight_has_begun_counts()
    {
        Meet();
        Mine.SetStrength(1);
        GoOnTo(Step.Waiting);
        // The news that all are ready is held up, and his first arrow comes right behind it.
        Duel.Outward.Seconds = 2;
        His.Ready();
        Duel.Outward.Seconds = 0;
        His.Shoot();
        AwaitResult();
        AssertAgreement(isWin: false);
    }

    /// <summary>
    /// Compares winner, health, shield and shots of both sides. For a defeat the first check
    /// expects (false, false, true): lost in the game, lost on the server, won by the rival.
    /// </summary>
    private void AssertAgreement(bool isWin)
    {
        Assert.Equal((isWin, isWin, !isWin), (Room.isWin, Duel.Results[Player].IsWin, Duel.Results[Rival].IsWin));
        Assert.Equal(Standing(Duel.State), Standing(Room));
        Assert.Equal(Shots(Duel.State), Shots(Room));

        static object Standing(RoomCache state) => state.BattlePlayerStatusList!.ConvertAll(row => (row.playerId, row.health, row.shield));

        // Sorted, because with delays the two sides may list the same shots in a different order.
        static object Shots(RoomCache state) => state.BattleFiredSkillList
            .Select(row => (row.skillInstanceId, row.hitPoint, row.targetHealth, row.targetShield)).Order().ToList();
    }

    /// <summary>A hit that breaks off the draw locks the slots for a moment.</summary>
    private void Use(Key slot)
    {
        Host.Until(static () => !BattleUIManager.I.IsSkillSlotLocked, "free hands", 5);
        Host.Key(slot);
    }

    /// <summary>
    /// The delays belong to the room, which exists only once the match is made, so they cannot be
    /// set before Matched.
    /// </summary>
    private void Meet()
    {
        GoOnTo(Step.Matched);
        foreach (var way in new[] { Duel.Inward, Duel.Outward }) (way.Seconds, way.Jitter) = (0.3f, 0.15f);
    }
}
