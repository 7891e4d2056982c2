namespace Game.Battle;

/// <summary>What all arrows of a battle share. Its object also carries their <see cref="ArrowFlyingPathHoming"/>.</summary>
public sealed class ArrowSettings : ComponentSingleton<ArrowSettings>
{
    /// <summary>A trail's points lie halfway between the arrow's steps.</summary>
    public bool HalfBackTracking;

    /// <summary>A trail's points move between their neighbours.</summary>
    public bool RepositionOutlier;
}
