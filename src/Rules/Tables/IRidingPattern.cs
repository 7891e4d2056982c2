namespace Rules;

/// <summary>
/// Where an opponent rides, by his stage or by his mount: between two angles, and at three distances, each for its share of the moves.
/// </summary>
public interface IRidingPattern
{
    int MinAngle { get; }
    int MaxAngle { get; }
    int AwayMoveSpeed { get; }
    int CloseDistanceFrom { get; }
    int CloseDistanceTo { get; }
    int MiddleDistanceFrom { get; }
    int MiddleDistanceTo { get; }
    int FarDistanceFrom { get; }
    int FarDistanceTo { get; }
    int ClosePercent { get; }
    int MiddlePercent { get; }
    int FarPercent { get; }
}

public sealed partial class l_BattleField : IRidingPattern;

public sealed partial class l_VehiclePattern : IRidingPattern;
