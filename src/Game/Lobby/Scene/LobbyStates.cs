namespace Game.Lobby;

/// <summary>Where the lobby's flow rests.</summary>
public sealed class LobbyState(Component host) : RestingState(host, null);

/// <summary>Where it rests when a battle has taken over.</summary>
public sealed class BattleState(Component host) : RestingState(host, SceneStateId.Lobby);

/// <summary>The player is where battles of one kind are begun: their notices are let through.</summary>
/// <param name="mode">None leaves the last one.</param>
public abstract class AreaState(Component host, BattleMode? mode, bool closesLoading) : SceneState(host, SceneStateId.Lobby)
{
    protected override IEnumerator Steps()
    {
        Rpc.I.SetBlockGameNoti(false);
        // The arena's mode comes a frame after its notices; the raid's is there at once.
        if (mode == BattleMode.PvP) yield return null;
        if (mode is { } chosen) (Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (chosen, 0);
    }

    protected override IEnumerator OnExit()
    {
        if (closesLoading) LoadingViewerUtil.CloseLoadingViewer();
        yield break;
    }
}

public sealed class WorldStageState(Component host) : AreaState(host, null, closesLoading: true);
public sealed class RaidMatchingState(Component host) : AreaState(host, BattleMode.DType, closesLoading: true);
public sealed class RaidReadygState(Component host) : AreaState(host, BattleMode.DType, closesLoading: false);
public sealed class PVPReadyState(Component host) : AreaState(host, BattleMode.PvP, closesLoading: false);
