/*
 * Fills four columns of text from the player's cached equipment. UpdateInfo gathers the worn
 * pieces into one list; three columns take sums for each stat from it, the fourth the special
 * options one by one. ShowLines then fits a column's labels to its texts and reuses those of the
 * last call.
 */
namespace Game.Ui;

/// <summary>
/// What the worn equipment gives, summed up in four groups. Each group is a column: its title, then a line for each entry.
/// </summary>
public sealed class CharacterDetailInfo : Component
{
    public Column EquipOptions, EnchantOptions, SetOptions, SpecialOptions;

    /// <summary>Hidden; each line is a copy of it.</summary>
    public Label SubLabel;

    public void UpdateInfo()
    {
        var inCostume = Cache.Me.SelectedPlayerCostume?.AllItemUiids.ToHashSet() ?? [];
        // A piece found in both lists has one ItemUiid, so it counts once.
        var worn = Cache.Me.ListPlayerEquipItem
            .UnionBy(Cache.Me.ListPlayerItem.Where(item => inCostume.Contains(item.ItemUiid)), item => item.ItemUiid)
            .ToList();
        ShowLines(EquipOptions, Sums(worn.Select(item => (item.BaseStatType, item.BaseStatValue))));
        ShowLines(EnchantOptions, Sums(worn.Select(item => (item.NormalOptionType, item.NormalOptionValue))));
        ShowLines(SetOptions, Sums(l_SetItem.BonusesOf(worn)));
        ShowLines(SpecialOptions, [.. worn.SelectMany(item => item.getSpecialOptions()).Select(UIHelper.GetSpecialOptionTitle)]);
    }

    /// <summary>
    /// Values of 30 and 20 for one stat become a single line of 50.
    /// </summary>
    private static List<string> Sums(IEnumerable<(StatOption Stat, int Value)> values) =>
    [
        .. from entry in values
           where entry.Stat != StatOption.None
           group entry.Value by entry.Stat into stat
           select $"{ItemInfoParser.GetPropertyIndexToString((int)stat.Key)} {UIHelper.GetStatValueText(stat.Key, stat.Sum())}",
    ];

    private void ShowLines(Column group, List<string> texts)
    {
        if (texts.Count == 0) texts = ["–"];
        // The first label is the title, which must be neither overwritten nor destroyed.
        var lines = group.AllBelow<Label>().Skip(1).ToList();
        foreach (var spare in lines.Skip(texts.Count)) spare.Owner.Destroy();
        foreach (var (i, text) in texts.Index())
        {
            // A copy of the hidden template has to be made active, as the next line does.
            var line = i < lines.Count ? lines[i] : SubLabel.Owner.Copy(group.Transform).Require<Label>();
            (line.Text, line.Owner.IsActive) = (text, true);
        }
    }
}
