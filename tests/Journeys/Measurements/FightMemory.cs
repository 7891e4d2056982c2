namespace Journeys;

using GameState = GameStateManager.GameState;

/// <summary>Short fights in the window, each won and left for the lobby.</summary>
/// <param name="duel">The map of a duel that takes the stage's place.</param>
public abstract class ShortFights(string name, double limit, int stageId, int duel, int raid, int fights = 10)
    : Measurement(name, "MB", limit)
{
    private const double MB = 1024 * 1024;

    public override double Take()
    {
        var readings = new List<double>();
        Stage.InWindow("", Steps());
        return readings.Count == fights ? Sum(readings) : double.PositiveInfinity;

        IEnumerator Steps()
        {
            if (HasCard) Window.Resize(1920, 1080, false);
            yield return FightMeasurement.SetOut(stageId, duel, raid);
            CutSceneManager.I.SkipsBattleScenes = false;
            while (true)
            {
                yield return Wait.Until(ClientBattleController.CheckIsBattleState);
                // Whoever has pressed a button has these sounds. Whether one is first heard in the third fight or the fifth is chance.
                SoundController.I.bankLoader("UI");
                (Cache.Room.Enemy!.Status!.health, Cache.Room.Enemy.Status.shield) = (270, 0);
                AutoAttack.I.PlayAutoAttack(true);
                yield return FightMeasurement.Aim(static () => !ClientBattleController.CheckIsBattleState());
                readings.Add(Bytes() / MB);
                if (readings.Count == fights) yield break;
                yield return Wait.Until(static () => GameStateManager.I.NowState == GameState.RESULT);
                BattleSceneManager.Manager!.GotoLobby(true);
                yield return Wait.Until(
                    static () => GameManager.I.GetCurrentScene() == SceneType.LobbyNew && !LoadingViewerUtil.IsBattleLoading);
                yield return Wait.Seconds(0.5f);
                if (duel != 0) DuelStart.Begin(mapId: duel);
                else if (raid != 0) RaidStart.Begin(raid);
                else StageStart.Begin(l_Stage.Find(stageId)!, static failure => throw failure);
            }
        }
    }

    /// <summary>At the last blow of a fight: all that the process holds, the software renderer included.</summary>
    protected virtual long Bytes() => Environment.WorkingSet;

    protected virtual double Sum(List<double> readings) => readings.Max();
}

public sealed class FightMemory() : MemoryOfFights("a wolf", 1);

public sealed class GiantMemory() : MemoryOfFights("a giant", 10);

public sealed class RaidMemory() : MemoryOfFights("a giant, in a party of four", 10, raid: 1);

public sealed class DuelMemory() : MemoryOfFights("a rider", 1, duel: 5);

public sealed class FightMemoryGrowth() : GrowthOverFights("a wolf", 1);

public sealed class GiantMemoryGrowth() : GrowthOverFights("a giant", 10);

public sealed class RaidMemoryGrowth() : GrowthOverFights("a giant, in a party of four", 10, raid: 1);

public sealed class DuelMemoryGrowth() : GrowthOverFights("a rider", 1, duel: 1);

public sealed class CardFightMemory() : MemoryWithCard("a wolf", 1);

public sealed class CardGiantMemory() : MemoryWithCard("a giant", 10);

public sealed class CardRaidMemory() : MemoryWithCard("a giant, in a party of four", 10, raid: 1);

public sealed class CardDuelMemory() : MemoryWithCard("a rider", 1, duel: 1);

public abstract class MemoryOfFights(string enemy, int stageId, int duel = 0, int raid = 0)
    : ShortFights($"memory in a battle with {enemy} (most of ten)", duel == 0 && raid == 0 ? 500 : 600, stageId, duel, raid);

/// <summary>The same in a large window, with the pictures that a graphics card draws and what it would keep for them.</summary>
public abstract class MemoryWithCard(string enemy, int stageId, int duel = 0, int raid = 0)
    : ShortFights($"memory at 1920 x 1080 with a graphics card, in a battle with {enemy} (most of three)", 600, stageId, duel, raid, 3)
{
    public override bool HasCard => true;
}

/// <summary>
/// What is still in use, from the second fight on: the first has not seen the lobby. Where five opponents take turns, each has to be met
/// once, and the same one is there in the end. A megabyte is within what two fights differ by.
/// </summary>
public abstract class GrowthOverFights(string enemy, int stageId, int duel = 0, int raid = 0)
    : ShortFights($"growth of living memory over ten battles with {enemy}", 1, stageId, duel, raid, duel == 0 && raid == 0 ? 12 : 15)
{
    protected override long Bytes() => GC.GetTotalMemory(true);

    protected override double Sum(List<double> readings) => readings[^1] - readings[^11];
}
