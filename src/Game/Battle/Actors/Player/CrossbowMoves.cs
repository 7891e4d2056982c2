namespace Game.Battle;

using static AnimationConstants;

/// <summary>The states in which arms and riders shoot and reload one kind of crossbow, in their order.</summary>
/// <param name="Shots">One for each hand that shoots.</param>
/// <param name="Remove">Takes the empty magazine off; a plain crossbow has none.</param>
/// <param name="Down">Lasts for what the others leave of the reload time; the next bolt is there at its end.</param>
public sealed record CrossbowMoves(int[] Shots, int? Remove, int Down, int Reload)
{
    private static readonly CrossbowMoves
        plain = new([stringHash_Shoot_Cbow], null, stringHash_Down_Cbow, stringHash_Reload_Cbow),
        repeating = new([stringHash_Shoot_RCbow], stringHash_Remove_RCbow, stringHash_Down_RCbow, stringHash_Reload_RCbow),
        pair = new([stringHash_Shoot_HCbow_L, stringHash_Shoot_HCbow_R], stringHash_Remove_HCbow, stringHash_Down_HCbow,
            stringHash_Reload_HCbow);

    /// <exception cref="Orin2ClientException">No crossbow.</exception>
    public static CrossbowMoves Of(ItemSubCategory category) => category switch
    {
        ItemSubCategory.Crossbow => plain,
        ItemSubCategory.RepeatCrossbow => repeating,
        ItemSubCategory.HandCrossbow => pair,
        _ => throw new Orin2ClientException($"Invalid ItemSubCategory({category})"),
    };
}
