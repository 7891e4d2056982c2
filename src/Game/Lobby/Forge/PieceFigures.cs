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
        if (then is { } gained && gained.Name != now?.Name) Option.Show(gained.Name, None, gained.Value, gained.Icon);
        else if (now is { } held) Option.Show(held.Name, held.Value, then?.Value == held.Value ? null : then?.Value, held.Icon);
        else Option.Owner.IsActive = false;
        if ((then ?? now) is { } told) Option.Require<ClickController>().SetToolTip(told.Name, told.About);
    }

    private static (string Name, string Value, string Icon, string About)? OptionOf(vt_PlayerItem piece)
    {
        if (l_SpecialOption.Find(piece.SpecialOption01) is { } special)
            return (LocalSwitch.GetSpecialOptionMessage(special.Category).NAME,
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, special.Level), special.AssetName,
                UIHelper.GetSpecialOptionDescription(special));
        var stat = piece.NormalOptionType;
        if (stat == StatOption.None) return null;
        return (NameOf(stat), UIHelper.GetStatValueText(stat, piece.NormalOptionValue), l_StatType.Find((int)stat)?.AssetName ?? "",
            LocalSwitch.GetLocalStatOptionMessage((int)stat).Desc);
    }

    private static string NameOf(StatOption stat) => ItemInfoParser.GetPropertyIndexToString((int)stat);
}
