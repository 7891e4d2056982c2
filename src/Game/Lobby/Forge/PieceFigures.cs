namespace Game.Lobby;

/// <summary>What the smith can change on a piece: its main value, a weapon's damage per second, and its option.</summary>
public sealed class PieceFigures : Component
{
    /// <summary>Before an option that the piece gets with its new rank.</summary>
    private const string None = "–";

    public FigureRow Main, Dps, Option;

    /// <param name="after">The piece as it is to become; none shows only the present.</param>
    public void Show(vt_PlayerItem piece, vt_PlayerItem? after)
    {
        Main.Count(NameOf(piece.BaseStatType), "#,0", piece.BaseStatValue, after?.BaseStatValue);
        Dps.Owner.IsActive = piece.Item.MainCategory == ItemMainCategory.Weapon;
        if (Dps.Owner.IsActive)
            Dps.Count(UIHelper.GetLocalSwitchUI(UI_MESSAGE.Just_DPS), "#,0.#", EquipHelper.DpsWith(piece),
                after is null ? null : EquipHelper.DpsWith(after));

        var (now, then) = (OptionOf(piece), after is null ? null : OptionOf(after));
        if (then is var (gained, first, sign) && gained != now?.Name) Option.Show(gained, None, first, sign);
        else if (now is var (name, value, icon)) Option.Show(name, value, then?.Value == value ? null : then?.Value, icon);
        else Option.Owner.IsActive = false;
    }

    private static (string Name, string Value, string Icon)? OptionOf(vt_PlayerItem piece)
    {
        if (l_SpecialOption.Find(piece.SpecialOption01) is { } special)
            return (LocalSwitch.GetSpecialOptionMessage(special.Category).NAME,
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, special.Level), special.AssetName);
        var stat = piece.NormalOptionType;
        if (stat == StatOption.None) return null;
        return (NameOf(stat), UIHelper.GetStatValueText(stat, piece.NormalOptionValue), l_StatType.Find((int)stat)?.AssetName ?? "");
    }

    private static string NameOf(StatOption stat) => ItemInfoParser.GetPropertyIndexToString((int)stat);
}
