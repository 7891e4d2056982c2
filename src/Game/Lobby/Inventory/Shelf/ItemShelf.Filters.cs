/*
 * Fills the four lists and turns a choice in them into a new listing. OfferFilters, called from
 * Init, loads the choices and sets the handlers; ShowFilters, called when the tab changes, shows
 * that tab's remembered filter. Each handler goes through Take, which stores the value behind the
 * chosen text, then rebuilds the items and draws them from the top.
 */
namespace Game.Lobby;

using Choices = OrderedDictionary<string, int>;

/// <summary>The four lists to choose from: class, rank, order by level, and kind.</summary>
public sealed partial class ItemShelf
{
    public DropDown ClassSortPopupList, RankSortPopupList, LevelSortPopupList, CategorySortPopupList;

    private Choices ClassCategory = [], RankCategory = [], LevelCategory = [], kinds = [];

    /// <summary>The lists tell of every change, also of those that only show a tab's filter.</summary>
    private bool isShowingFilter;

    private ItemSubCategory FirstKind => Tab switch
    {
        ItemMainCategory.Weapon => ItemSubCategory.ShortBow,
        ItemMainCategory.Armor => ItemSubCategory.Helmet,
        _ => ItemSubCategory.Hair,
    };

    private void OfferFilters()
    {
        ClassCategory = EquipHelper.GetClassCategory(null);
        RankCategory = EquipHelper.GetRankCategory(null);
        LevelCategory = EquipHelper.GetLevelCategory(null);
        ClassSortPopupList.Changed.Set(() => Take(ClassSortPopupList, ClassCategory, value => Filter.sortQual = value));
        RankSortPopupList.Changed.Set(() => Take(RankSortPopupList, RankCategory, value => Filter.sortGrade = value));
        LevelSortPopupList.Changed.Set(() => Take(LevelSortPopupList, LevelCategory, value => Filter.sortLevel = value));
        // The field is read when the handler runs, so TakeKind works on the kinds of the tab then
        // on show, not on the empty set of this moment.
        CategorySortPopupList.Changed.Set(() => Take(CategorySortPopupList, kinds, TakeKind));
    }

    /// <summary>After "all", the kinds are offered in the order of their numbers.</summary>
    private void TakeKind(int textId)
    {
        // For weapons, place 0 means no filter, place 1 gives ShortBow and place 3 gives ShortBow
        // + 2. The offered order must therefore match consecutive enum values, starting at
        // FirstKind.
        var place = kinds.Values.ToList().IndexOf(textId);
        (Filter.filterUiValue, Filter.filter) = (textId, place == 0 ? ItemSubCategory.None : FirstKind + (place - 1));
    }

    private void Take(DropDown list, Choices choices, Action<int> store)
    {
        // Without the flag, merely showing a tab's filter would count as a choice and reset its
        // remembered line to 0.
        if (isShowingFilter || !choices.TryGetValue(list.Value, out var value)) return;
        store(value);
        Filter.offsetIndex = 0;
        UpdateListItems();
        DrawFromTop();
    }

    private void ShowFilters()
    {
        kinds = Tab switch
        {
            ItemMainCategory.Weapon => EquipHelper.GetWeaponCategory(),
            ItemMainCategory.Costume => EquipHelper.GetCostumeCategory(),
            _ => EquipHelper.GetArmorCategory(),
        };
        // Materials lock all four lists, costumes leave class and kind open, vehicles lock only
        // the kind, and weapons and armor lock none.
        var isGear = Tab != ItemMainCategory.WeaponMaterial;
        var isRanked = isGear && Tab != ItemMainCategory.Costume;
        isShowingFilter = true;
        Show(ClassSortPopupList, ClassCategory, Filter.sortQual, isGear);
        Show(RankSortPopupList, RankCategory, Filter.sortGrade, isRanked);
        Show(LevelSortPopupList, LevelCategory, Filter.sortLevel, isRanked);
        Show(CategorySortPopupList, kinds, Filter.filterUiValue, isGear && Tab != ItemMainCategory.Vehicle);
        isShowingFilter = false;
    }

    private static void Show(DropDown list, Choices choices, int chosen, bool isLive)
    {
        list.Clear();
        list.Items.AddRange(choices.Keys);
        list.Value = choices.FirstOrDefault(choice => choice.Value == chosen).Key;
        UIHelper.SetUsable(list, isLive);
    }
}
