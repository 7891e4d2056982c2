namespace Game.Battle;

/// <summary>How shots of one kind fly.</summary>
[Filled]
public sealed class FlyingPathInfo
{
    /// <summary>For whoever edits the list.</summary>
    public string Type = "";

    /// <summary>
    /// Height over the straight way, in shares of the distance to the target; so is the time, with the target at 1. An arrow that misses
    /// flies on to the last key.
    /// </summary>
    public Curve CvFlyingPath = new();

    /// <summary>Share of <see cref="AddUpSpeed"/> on the way to the target.</summary>
    public Curve CvFlyingSpeed = new();

    /// <summary>Metres in a second.</summary>
    public float BaseSpeed, AddUpSpeed;
}

/// <summary>Who shoots at whom: the places in the list of flying paths.</summary>
public enum BattleAttackerType { PvPHumanIShoot, PvPHumanEnemyShoot, PvEHumanToBtype, PvEHumanToCtype, PvEHumanToDtype, Monster }
