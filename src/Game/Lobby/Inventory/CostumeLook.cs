namespace Game.Lobby;

public static class CostumeLook
{
    /// <summary>The rider shows this piece of his costume over the armour.</summary>
    public static bool ShowsCostume(this vt_Player player, ItemSubCategory piece) => piece switch
    {
        ItemSubCategory.Hair => player.ShowHelmetCostume,
        ItemSubCategory.Top => player.ShowChestCostume,
        ItemSubCategory.Arm => player.ShowArmsCostume,
        ItemSubCategory.Bottom => player.ShowBootsCostume,
        _ => false,
    };
}
