namespace Game.Battle;

/// <summary>What a battle keeps while scenes change.</summary>
public static class MainStorage
{
    public static ClientBattleController? ClientBattleController;

    /// <summary>The stages on which opponents are shown before they fight.</summary>
    public static MatchSceneView? AnteroomAndMatchingView, SurvivalAnteroomAndMatchingView;

    /// <summary>The mount of the opponent who stands there.</summary>
    public static VehicleModel? EnemyVehicleModel;

    /// <summary>The one that is open.</summary>
    public static PVPMatchingRoomForm? PVPMatchingRoomForm => Live<PVPMatchingRoomForm>.Instance;
}
