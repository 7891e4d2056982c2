using Game.Tests.Battle.Duels;

namespace Game.Tests.Battle.Raids;

/// <summary>A new player in a raid.</summary>
public abstract class RaidTest(bool isOnline = false) : DuelTest(isOnline)
{
    protected static PVEBossResultForm Result => Scenes.First<PVEBossResultForm>()!;

    protected static UIAllyPlayerHPBar BarOf(long allyId) => BattleUIManager.BaseScene.AllyPlayerContainer!.BarOf(allyId)!;
    protected static bool IsSeen(long allyId) => PlayerManager.I.GetAllySurely(allyId).Creature!.VehicleInstance!.Owner.InScene;

    protected void RideOut(int raidId = 1)
    {
        RaidStart.Begin(raidId);
        AwaitDuel();
    }

    protected void AwaitResult(float seconds = 30) => Host.Until(() => Result && Result.bottomObj.IsActive, "the result", seconds);
}
