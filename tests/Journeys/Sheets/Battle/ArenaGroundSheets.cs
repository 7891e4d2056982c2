using Events;

namespace Journeys;

/// <summary>An arena as its rider sees it with an opponent: before the landmark at each of its hours, then on the other sides.</summary>
public abstract class ArenaGroundSheet(int arena) : MomentSheet
{
    /// <summary>Of somebody who has won as many chapters.</summary>
    protected override OfflineProxyBattleLoader Fight =>
        new() { Duel = arena, Arena = arena, StageId = arena * 10, Gear = 100, CutScenes = 1 };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        BattleAllEvent.FireEvtDestroyAI();
        yield return AimAt(HitPoint.Body);
        foreach (var hour in l_MapEnvironment.List.Where(row => row.MapType == EnvironmentUtil.PVP_INDEX))
        {
            EventManager.TriggerEvent(new EnvChangeEvent(hour.Id, EnvironmentUtil.PVP_INDEX));
            yield return Film(0.4f);
        }
        EventManager.TriggerEvent(new EnvChangeEvent(EnvironmentUtil.HourOfMatch(arena), EnvironmentUtil.PVP_INDEX));
        for (var side = 0; side < 3; side++) yield return Film(9);
    }
}

public sealed class MeadowSheet() : ArenaGroundSheet(1);
public sealed class ReedShoreSheet() : ArenaGroundSheet(2);
public sealed class MarketSheet() : ArenaGroundSheet(3);
public sealed class RidgeSheet() : ArenaGroundSheet(4);
public sealed class FrozenLakeSheet() : ArenaGroundSheet(5);
public sealed class RedCanyonSheet() : ArenaGroundSheet(6);
public sealed class LanternCourtSheet() : ArenaGroundSheet(7);
