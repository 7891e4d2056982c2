using Game.Tests.Balance;
using Game.Tests.Battle.Duels;

namespace Game.Tests.Battle.Fights;

using GameState = GameStateManager.GameState;

/// <summary>
/// The road as hands of flesh ride it, in the real game: <see cref="HandTests"/> draws lots for each arrow, here it has to be aimed. He goes
/// to the smith at a chapter's beginning and after a defeat. artifacts/by-hand-*.txt has a line for each fight; it measures, and promises
/// nothing: BYHAND="weak bow 1" ./test RoadByHand, with weak, ordinary or strong, and a number for another way.
/// </summary>
public sealed class RoadByHandTests : FightTest
{
    private const int MostTries = 8, FramesOfAnArrow = 200, FramesOfHelp = 300, FirstCrossbow = 21057;
    private const float Hurt = 0.6f;

    public RoadByHandTests() => OpenRoad.ToItsEnd();

    [Fact]
    public void Measure()
    {
        if (Environment.GetEnvironmentVariable("BYHAND")?.Split(' ') is not [var hand, var weapon, var seed]) return;
        var (likesCrossbows, luck) = (weapon == "crossbow", new Random(int.Parse(seed)));
        if (likesCrossbows) Wear(FirstCrossbow);
        var player = new Campaigner(Host, likesCrossbows);
        var report = Path.Combine(ContentTables.Artifacts, $"by-hand-{hand}-{weapon}-{seed}.txt");
        File.WriteAllText(report, "stage.try, result, seconds, health left to both, hits, stars, weapon\n");
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0))
        {
            if (stage.Id > 1 && stage.Id % PVEDataHelper.StagesOfChapter == 1) GoToSmith();
            player.GetReady(savesGold: true);
            for (var tries = 1; ; tries++)
            {
                RideOut(stage, isHungry: tries > 1);
                Fight(hand, luck.Next(), out var seconds);
                File.AppendAllText(report, $"{stage.Id}.{tries} {(Room.isWin ? "won " : "lost")} {seconds,3:0} s {Health(Room.Me!),3}% to"
                    + $" {Health(Room.Enemy!),3}%, {MyShots().Count(shot => !shot.hitPoint.IsMissed())} of {MyShots().Count},"
                    + $" {string.Concat(Cache.Me.GetStar)}, {Campaigner.Weapon.Rank}+{Campaigner.Weapon.Elv}\n");
                var isOver = Room.isWin;
                GoToLobby();
                // What no gear helps against is passed by lots.
                if (isOver || tries >= MostTries && player.Fight(stage, (uint)luck.Next()).IsWon) break;
                GoToSmith();
            }
        }

        void GoToSmith()
        {
            Campaigner.Collect();
            player.Shop();
        }
    }

    private static int Health(c_BattlePlayer rider) => Math.Max(0, rider.Status!.health) * 100 / rider.Ability!.CalcHealth;

    /// <param name="isHungry">He takes food along.</param>
    private void RideOut(l_Stage stage, bool isHungry)
    {
        if (Cache.Me.SelectedPlayer!.GoldenArrow < 2 * stage.NeedArrow) Host.SkipTo(Clock.Local.AddDays(1));
        InventoryRpcHelper.GetStartChargeTime();
        if (isHungry) StageStart.Begin(stage, static failure => throw failure);
        else PVEStageDataManager.RequestPVEBattleStart(stage, [], static failure => throw failure);
        AwaitFight();
    }

    private void Fight(string kind, int seed, out double seconds)
    {
        var hand = kind switch
        {
            "weak" => new BeginnersHand(Host, seed, 3.6f, 50),
            "ordinary" => new BeginnersHand(Host, seed, 1.8f, 20, 6),
            _ => new BeginnersHand(Host, seed, 0.6f, 3, 3),
        };
        var (start, frame) = (Clock.RealNow, 0);
        Host.Until(() =>
        {
            if (State != GameState.BATTLE) return true;
            if (!ClientBattleController.CheckIsBattleState()) return false;
            var hasMark = Room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 });
            hand.Goal = hasMark && CanBeHit(HitPoint.SkillCancelPoint) ? HitPoint.SkillCancelPoint
                : CanBeHit(HitPoint.WeakPoint) ? HitPoint.WeakPoint : HitPoint.Body;
            hand.Move();
            if (++frame % FramesOfAnArrow == 0) Host.Key(frame % (2 * FramesOfAnArrow) == 0 ? Key.D2 : Key.D1);
            if (frame % FramesOfHelp != 0) return false;
            if (Room.Me!.Status!.health < Room.Me.Ability!.CalcHealth * Hurt) Host.Key(Key.Q);
            if (Room.Me.Status.shield < Room.Me.Ability.CalcShield * Hurt) Host.Key(Key.E);
            return false;
        }, "the end of the fight", 400);
        hand.Rest();
        seconds = Clock.RealNow - start;
        Host.Until(() => State == GameState.RESULT, "the result", 60);
    }

    private static bool CanBeHit(HitPoint zone) =>
        PlayerManager.I.AnyEnemy!.Creature!.FindColliderByHitpoint(zone).Exists(part => part.IsOn && part.Owner.InScene);
}
