namespace Game.Tests.Battle.Fights;

/// <summary>A server that tells nonsense neither changes the fight nor keeps it from its end.</summary>
public sealed class BadNoticeTests : FightTest
{
    private const int Unknown = 7000;

    private static BattleNotiRpc.Iface Server => Rpc.I.BattleNotiRpc;
    private static long Me => Room.MyPlayerId;
    private static long Monster => Room.Enemy!.playerId;
    private static int Blow => Room.Enemy!.SkillList![0].skillId;

    [Fact]
    public void What_is_unknown_or_told_twice_changes_nothing()
    {
        SetOut();
        var old = Shoot(HitPoint.Body);
        Shoot(HitPoint.Body);
        var now = Clock.Local;
        (string What, Action Tell)[] notices =
        [
            ("a cast by nobody", () => Server.OnCastSkill(Unknown, Me, Blow, now, 1)),
            ("a cast of no skill", () => Server.OnCastSkill(Monster, Me, Unknown, now, 1)),
            ("a cast at nobody", () => Server.OnCastSkill(Monster, Unknown, Blow, now, 1)),
            ("a blow by nobody", () => Strike(Unknown, Me, Blow)),
            ("a blow at nobody", () => Strike(Monster, Unknown, Blow)),
            ("a blow at all without results",
                () => Server.OnFireSkillM2HTargetAll(Monster, [Me], Blow, now, HitPoint.Body, HitType.Hit, [], [])),
            ("a blow at a party of none", () => Server.OnFireSkillM2HTargetAll(Monster, [], Blow, now, HitPoint.Body, HitType.Hit, [], [])),
            ("a shot told twice", () => Fire(old, old.colliderId)),
            ("an item of nobody", () => Server.OnUseItem(Unknown, Me, 3, now, Dying(Me), Shot(Unknown, Me, SkillIds.Dumpling), new())),
            ("no buff", () => Server.OnFireBuff(Monster, Me, Unknown, SkillStatus.Start, Dying(Me), new() { isDead = true })),
            ("a buff on nobody",
                () => Server.OnFireBuff(Monster, Unknown, SkillIds.Fire, SkillStatus.Start, Dying(Unknown), new() { isDead = true })),
            ("the death of nobody", () => Server.OnBattlePlayerKilled(0, Monster, Unknown, false, 0, 0)),
            ("a new life without health", () => MainStorage.ClientBattleController!.OnPlayerRevival(new() { SourceId = Monster })),
            ("a death by no arrow", () => Server.OnBattlePlayerKilled(901, Monster, Me, false, 0, 0)),
            ("a place that there is not", () => Server.OnChangeMultiSlot([new() { playerId = Me, slotId = 99 }])),
            ("the anger of nobody", () => Rpc.I.AINotiRpc.OnPlayAngryAction(Unknown)),
        ];
        Host.Expect("No Enemy Found");
        var before = Seen();
        foreach (var (what, tell) in notices)
        {
            tell();
            Assert.True(before == Seen(), $"{what} has changed the fight");
        }

        Assert.NotEmpty(Complaints);
        Complaints.Clear();
        PlayToTheEnd();
        Assert.True(Room.isWin);
    }

    [Fact]
    public void A_shot_at_a_zone_that_our_model_lacks_still_counts()
    {
        SetOut();
        Fire(new() { skillInstanceId = 900, skillId = WorkaroundUtil.GetDefaultSkillId(), sourceId = Me, targetId = Monster }, 99);
        Assert.Equal(Dying(Monster).health, Room.Enemy!.Status!.health);
    }

    [Fact]
    public void A_blow_without_its_wind_up_still_lands()
    {
        SetOut();
        BattleAllEvent.FireEvtDestroyAI();
        Strike(Monster, Me, Blow);
        Host.Until(() => State == GameStateManager.GameState.RESULT, "the result");
        Assert.False(Room.isWin);
    }

    [Fact]
    public void Nothing_counts_after_the_end()
    {
        SetOut();
        Play(() => State != GameStateManager.GameState.BATTLE, "the last blow");
        var (before, result) = (Seen(), Room.PvESingleBattleResult);
        Server.OnCastSkill(Monster, Me, Blow, Clock.Local, 1);
        Strike(Monster, Me, Blow);
        Server.OnBattlePlayerKilled(0, Monster, Me, false, 0, 0);
        Host.Expect("Not In a Battle State");
        Rpc.I.AINotiRpc.OnPlayAnimation("Shoot");
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        Assert.Equal(before, Seen());
        PlayToTheEnd();
        Assert.Equal((result, true), (Room.PvESingleBattleResult, Room.isWin));
        GoToLobby();
    }

    private static string Seen() =>
        $"{State} {Hand.Bow.StateNow} {Hand.Bow.NowHP} {Room.BattleFiredSkillList.Count} {Room.BattleCastedSkillList.Count} "
            + string.Join(' ', FightState.Read(Room, BRRandom.Random));

    private static void Strike(long source, long target, int skill) =>
        Server.OnFireSkillM2HTargetOne(source, target, skill, Clock.Local, HitPoint.Body, HitType.Hit, Dying(target),
            Shot(source, target, skill));

    private static void Fire(c_BattleFiredSkill shot, int colliderId) =>
        Server.OnFireSkillNonParts(
            Me, Monster, shot.skillId, Clock.Local, 0, HitPoint.Body, colliderId, HitType.Hit, Dying(Monster), shot, false, null, false);

    private static c_BattlePlayerStatus Dying(long player) => new() { playerId = player, isDead = true };

    private static c_BattleFiredSkill Shot(long source, long target, int skill) => new()
    {
        skillInstanceId = 902, sourceId = source, targetId = target, skillId = skill, hitPoint = HitPoint.Body, hitType = HitType.Hit,
        isDead = true,
        WeakCombo = new() { userId = source },
    };
}
