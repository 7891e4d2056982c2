using Game.Tests.Net;

namespace Game.Tests.Battle.Control;

/// <summary>A monster's script acts, the server inside the program tells of it, and the player feels it.</summary>
public sealed class MonsterShotTests : ServerTest
{
    private const int Skill = 3001;

    private readonly ClientBattleController controller = new();
    private Actor me = null!, monster = null!;

    [Fact]
    public void A_shot_flies_when_it_is_told_and_hurts_once_when_it_lands()
    {
        Begin();
        Shoot(HitPoint.Body);
        Assert.Equal(["cast", "fire"], monster.Seen);
        Assert.Empty(me.Seen);

        var health = Cache.Room.Me!.Status!.health + Cache.Room.Me.Status.shield;
        monster.Land();
        monster.Land();
        Assert.Equal(["hit", "confirmed"], me.Seen);
        Assert.Equal(health, me.Last!.targetHealth + me.Last.targetShield);
        Assert.InRange(me.Last.damage, 1, 500);
    }

    [Fact]
    public void A_miss_is_felt_by_nobody()
    {
        Begin();
        Shoot(HitPoint.MissTopLeft);
        monster.Land();
        Assert.Empty(me.Seen);
    }

    [Fact]
    public void Nothing_is_told_outside_of_the_fight()
    {
        Begin();
        Shoot(HitPoint.Body);
        Rpc.I.SetBlockGameNoti(true);
        Rpc.I.GetAiNotifyHandler!.CommandCastSkill(monster.PLAYERID, me.PLAYERID, Skill, Clock.Local, 1);
        Assert.Equal(["cast", "fire"], monster.Seen);

        GameStateManager.I.NowState = GameStateManager.GameState.PLAY_TO_ENDING;
        monster.Land();
        Assert.Empty(me.Seen);
    }

    private void Begin()
    {
        Connect(false);
        MakeRider();
        EnterStage();
        var room = Cache.Room;
        (room.MyMatchType, Cache.Status.CurrentBattleMode) = (MatchType.PvE, BattleMode.BType);
        room.MyPlayerId = Lobby.Me.Selected.Player.PlayerId;
        room.UpdateContainer();

        Rpc.I.CreateBattleRpcs(BattleMode.BType, false);
        controller.InitCore();
        controller.GetBattleRuleRunner()!.BattleStart();
        PlayerManager.I.GetEnemyList().AddRange([me = new(room.MyPlayerId, false), monster = new(room.Enemy!.playerId, true)]);
        GameStateManager.I.NowState = GameStateManager.GameState.BATTLE;
    }

    private void Shoot(HitPoint at)
    {
        var script = Rpc.I.GetAiNotifyHandler!;
        script.CommandCastSkill(monster.PLAYERID, me.PLAYERID, Skill, Clock.Local, 1);
        script.CommandFireSkill(monster.PLAYERID, me.PLAYERID, Skill, Clock.Local, at.ToHitType(), at, 1, false);
    }

    /// <summary>Notes what it is told; its arrow lands by hand.</summary>
    private sealed class Actor : TheBasePlayer
    {
        private Action? land;

        public Actor(long id, bool hasBody)
        {
            PLAYERID = id;
            var body = new SceneObject("Actor");
            Transform = body.Transform;
            if (hasBody) Creature = body.Add<TheMonster>();
        }

        public List<string> Seen { get; } = [];
        public c_BattleFiredSkill? Last { get; private set; }

        public void Land() => land!();
        public override void Update() { }

        public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
            Action? onTimeOut) =>
            Seen.Add("cast");

        public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
        {
            Seen.Add("fire");
            land = () => targetInfo.OnArrowArrived!(firedSkill, targetInfo, Vec3.Zero, 1, null, Vec3.Zero, ShooterType.Monster);
        }

        public override void OnHitNonSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId,
            ColorVal4? hitcolor, Vec3 hitdir) =>
            Seen.Add("hit");

        public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId,
            ColorVal4? hitcolor, bool isBlock, Vec3 hitdir)
        {
            Seen.Add("confirmed");
            Last = firedSkill;
        }
    }
}
