namespace Game.Tests.Server;

/// <summary>The gear that a rider takes along, and his way into a survival.</summary>
public sealed partial class SurvivalService
{
    private readonly Dictionary<int, DateTime> rented = [];
    private int chosenSet;

    /// <summary>With whom he waits, or has waited last.</summary>
    public SurvivalGathering? Gathering { get; private set; }

    /// <summary>0 is his own gear, which he is back in when a rental has run out.</summary>
    private int CurrentSet => IsRented(chosenSet) ? chosenSet : 0;

    public vSurvivalRentGearInfo GetRentGearInfo() => new()
    {
        CurGearSet = CurrentSet,
        GearSetList = [.. rented.Select(set => new vSurviveRentGear { GearSet = set.Key, ExpireDate = set.Value })],
    };

    public vSurvivalRentGearInfo SetCurRentGearSet(int _setNo)
    {
        Require(_setNo == 0 || IsRented(_setNo), ContentsErrorCode.CantFindSurvivalGearSet);
        chosenSet = _setNo;
        return GetRentGearInfo();
    }

    public vSurvivalRentGearInfo BuyRentGearSet(int _setNo)
    {
        var set = l_SurvivalTimedRentGearSet.Find(_setNo) ?? throw Refuse(ContentsErrorCode.CantFindSurvivalGearSetData);
        Require(!IsRented(_setNo));
        Spend(l_Item.find(set.CostType).SubCategory, set.CostAmount);
        rented[_setNo] = Clock.Local.AddDays(set.UsePeriod);
        return GetRentGearInfo();
    }

    /// <summary>Who asks again has given up the match that he had.</summary>
    public void MatchRequest(List<int> consumableItems)
    {
        Require(SurvivalUtil.IsSurvivalOn(Clock.Local), ContentsErrorCode.ContentDoesNotOpen);
        if (Gathering is { IsOver: false }) Leave();
        Spend(ItemSubCategory.GoldenArrow, Setting(SystemVariable.SurvivalGoldenArrowCount));
        Gathering = new(new(Caller, Provide(consumableItems)));
    }

    /// <summary>The game also cancels what has not begun.</summary>
    public void MatchRequestCancel()
    {
        if (Gathering is null or { IsOver: true }) return;
        Require(!Gathering.IsClosed, ContentsErrorCode.SurvivalMatchDoesnotCancle);
        Leave();
    }

    /// <summary>The rider as he fights there: all are of one level, and their gear is as good as it gets.</summary>
    /// <param name="items">Battle items that he takes along; the skill for a flight he always has.</param>
    public OfflineCharacter Champion(IReadOnlyCollection<int> items)
    {
        var (champion, lastId) = (new OfflineCharacter { Player = ObjectCopier.Clone(Rider.Player), ArenaPoint = Rider.ArenaPoint }, 0L);
        (champion.Player.Level, champion.Player.CurrentSkillPages) = (Setting(SystemVariable.SurvivalCharacterLevel), 0);
        champion.SkillPages = [ObjectCopier.Clone(skills)];
        var worn = vt_PlayerItem.GetEquippedItemList(Rider.Costume, Rider.Items);
        var gear = l_SurvivalTimedRentGearSet.Find(CurrentSet) is { } set
            ? new[] { set.WeaponId, set.ArmorID, set.GraveId, set.HelmetId, set.MountId, set.ShoesId, set.AccId }
                .Select(id => Best(id, null))
            : worn.Where(item => !IsCostume(item)).Select(item => Best(item.ItemId, item));
        champion.Items = [.. gear.OfType<vt_PlayerItem>(), .. worn.Where(IsCostume).Select(item => item.CloneItem())];
        champion.Items.ForEach(item => item.ItemUiid = ++lastId);
        champion.Costumes = [vt_PlayerCostume.CreatePlayerCostume(Caller.PlayerId, champion.Items)];
        champion.Items.AddRange(Rider.Items.Where(item => items.Contains(item.ItemId)));
        champion.Items.Add(vt_PlayerItem.CreateTutorialItem(Caller.PlayerId, Setting(SystemVariable.SurvivalGetawaySkillId), 1)!);
        return champion;

        vt_PlayerItem? Best(int itemId, vt_PlayerItem? own) => SurvivalCostume.GetDumyItemFromItemId(Caller.PlayerId, itemId, own);
    }

    private static bool IsCostume(vt_PlayerItem item) => item.Item.MainCategory == ItemMainCategory.Costume;

    private bool IsRented(int set) => rented.TryGetValue(set, out var end) && end > Clock.Local;

    private void Leave()
    {
        Gathering!.Leave(Caller);
        Pay(ItemSubCategory.GoldenArrow, Setting(SystemVariable.SurvivalGoldenArrowCount));
    }
}
