/*
 * Lists an arena's chests, found in the item table by the arena's first rank, on a fixed row of
 * cards.
 */
namespace Game.Lobby;

/// <summary>The chests of one arena, with their wait and how many things they hold.</summary>
public sealed class ArenaChestInfoPopup : BasePopupForm
{
    public Label ArenaNameLabel, DescLabel, TipLabel;
    public ArenaChestCard[] Chests = [];

    public override EFormType Type => EFormType.ArenaChestInfoPopup;

    /// <summary>One of each grade, the plainest first.</summary>
    public static List<l_Item> ChestsOf(int arena) =>
    [
        .. l_Item.List.Where(item => item.SubCategory == ItemSubCategory.ArenaBox && item.ArenaRank == ArenaRanks.FirstOf(arena))
            .DistinctBy(item => item.Rank).OrderBy(item => item.Rank),
    ];

    public void SetData(int arena)
    {
        var (name, chests) = (ArenaShowUtil.NameOfArena(arena), ChestsOf(arena));
        (ArenaNameLabel.Text, DescLabel.Text) = (name, UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChestsOfArena, name));
        // Cards beyond the last chest get null and hide themselves; chests beyond the last card
        // are not shown.
        foreach (var (i, card) in Chests.Index()) card.Show(chests.ElementAtOrDefault(i));
        // The list is sorted by grade, so this is the level of the highest one; without chests it
        // is 0, which hides the tip.
        var level = chests.LastOrDefault()?.Plv ?? 0;
        (TipLabel.Owner.IsActive, TipLabel.Text) = (level > 0, UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChestFromLevel, level));
    }
}
