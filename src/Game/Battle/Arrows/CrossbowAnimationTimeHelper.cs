namespace Game.Battle;

/// <summary>Shares a crossbow's reload time among the movements of the player's arms.</summary>
public sealed class CrossbowAnimationTimeHelper : Component
{
    public Clip Reload_Cbow, Remove_RCbow, Reload_RCbow, Remove_HCbow, Reload_HCbow;

    /// <summary>Seconds.</summary>
    public readonly record struct AdjustLengthResult(float RemoveAnimationLength, float DownAnimationLength, float ReloadAnimationLength);

    /// <exception cref="Orin2ClientException">No crossbow.</exception>
    public AdjustLengthResult AdjustLength(ItemSubCategory category, float reloadTime) => category switch
    {
        ItemSubCategory.Crossbow => AdjustLengthImpl(reloadTime, 0, Reload_Cbow.Length),
        ItemSubCategory.RepeatCrossbow => AdjustLengthImpl(reloadTime, Remove_RCbow.Length, Reload_RCbow.Length),
        ItemSubCategory.HandCrossbow => AdjustLengthImpl(reloadTime, Remove_HCbow.Length, Reload_HCbow.Length),
        _ => throw new Orin2ClientException($"Invalid Category:{category}"),
    };

    /// <summary>Time that is left over goes to the part in the middle; where time is short the other two hurry alike.</summary>
    public static AdjustLengthResult AdjustLengthImpl(float reloadTime, float remove, float reload)
    {
        var total = remove + reload;
        if (reloadTime >= total) return new(remove, reloadTime - total, reload);
        return new(remove * reloadTime / total, 0, reload * reloadTime / total);
    }
}
