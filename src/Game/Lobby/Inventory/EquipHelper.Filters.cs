namespace Game.Lobby;

using static UI_MESSAGE;
using Choices = OrderedDictionary<string, int>;

/// <summary>What the filters of the bag offer: each text with the value that it stands for, in the order shown.</summary>
public static partial class EquipHelper
{
    public static Choices GetClassCategory(DropDown? list) => Offer(list,
    [
        (Text(JustClass), 0),
        .. l_ItemClass.List.Where(row => row.Id < (int)ItemQuality.Rank_SS).Reverse().Select(row => (ClassLetter(row), row.Id)),
    ]);

    /// <summary>As it stands on the cards.</summary>
    public static string ClassLetter(l_ItemClass row) => row.AssetName.Split('_').ElementAtOrDefault(1) ?? row.AssetName;

    public static Choices GetRankCategory(DropDown? list) => Offer(list,
    [
        (Text(EnchantFilterGradeLow), 0),
        .. Enumerable.Range(1, (int)ItemRank.Legend).Reverse().Select(rank => (UIHelper.GetGradeText(rank), rank)),
    ]);

    /// <summary>Unsorted, rising, falling.</summary>
    public static Choices GetLevelCategory(DropDown? list)
    {
        var level = Text(EnchantFilterLevelLow);
        return Offer(list, [(level, 0), (level + Text(SortUp), 1), (level + Text(SortDown), -1)]);
    }

    public static Choices GetWeaponCategory() => Kinds(ShortBow, CompositeBow, LongBow, Crossbow, RepeatCrossbow, HandCrossbow);
    public static Choices GetArmorCategory() => Kinds(Helmet, Chest, Vambrace, Boots, Accessory);
    public static Choices GetCostumeCategory() => Kinds(Helmet, Chest, Vambrace, Boots);

    /// <summary>"All" comes first. A kind's value is the id of its text.</summary>
    private static Choices Kinds(params UI_MESSAGE[] kinds) =>
        Offer(null, kinds.Prepend(ChattingForm_01).Select(id => (Text(id), (int)id)));

    private static Choices Offer(DropDown? list, IEnumerable<(string Text, int Value)> entries)
    {
        var choices = new Choices();
        foreach (var (text, value) in entries) choices[text] = value;
        if (list)
            foreach (var text in choices.Keys) list.Add(text);
        return choices;
    }

    private static string Text(UI_MESSAGE id) => UIHelper.GetLocalSwitchUI(id);
}
