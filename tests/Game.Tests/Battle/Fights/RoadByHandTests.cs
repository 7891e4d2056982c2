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
    private const int MostTries = 8, FirstCrossbow = 21057;

    private static readonly HitPoint[] aims = [HitPoint.SkillCancelPoint, HitPoint.WeakPoint];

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
                var seconds = Fight(hand, luck.Next());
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

    /// <returns>The seconds until the victory or defeat.</returns>
    private double Fight(string kind, int seed)
    {
        var hand = kind switch
        {
            "weak" => BeginnersHand.Weak(Host, seed),
            "ordinary" => new(Host, seed, 1.8f, 20, 6),
            _ => new(Host, seed, 0.6f, 3, 3),
        };
        var seconds = hand.Fight(static () => aims.FirstOrDefault(BeginnersHand.CanBeHit, HitPoint.Body));
        Host.Until(() => State == GameState.RESULT, "the result", 60);
        return seconds;
    }
}
