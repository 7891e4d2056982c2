namespace Game.Lobby;

/// <summary>
/// The bag's other side while the player is in the survival mode: his own gear, and the outfits to borrow. The rider wears the one that is
/// looked at; the one in use goes into the run.
/// </summary>
public sealed class Survival_InventoryForm : Component
{
    public UIDraggablePanel2 _scroll;
    public SurvivalRuleView Rule;
    /// <summary>The same two as for any battle.</summary>
    public PVEUseItem UseItems;

    private readonly Dictionary<int, List<vt_PlayerItem>> _cachedCostume = [];
    /// <summary>The player's own gear first, which has no row in the table.</summary>
    private readonly List<l_SurvivalTimedRentGearSet?> _setList = [null, .. l_SurvivalTimedRentGearSet.List];

    /// <summary>The set that is looked at; 0 is the player's own gear.</summary>
    public int Selected { get; private set; }

    private InventoryForm Screen => this.Above<InventoryForm>()!;

    public void Initialize()
    {
        if (SurvivalUtil.Get_TodaySurvivalLimit() is { } today) Rule.Show(today);
        UseItems.OnRefresh();
        SurvivalUtil.Clear_EquipItem();
        _scroll.Fill<SurvivalInventoryListItem>(_setList.Count, (row, i) => row.SetData(this, _setList[i]));
        if (SurvivalUtil.RentGearInfo is null) SurvivalLobbyRpcHelper.GetRentGearInfo(Take);
        Select(SurvivalUtil.RentGearInfo?.CurGearSet ?? 0);
    }

    /// <summary>The server has told anew what is borrowed, and what is in use.</summary>
    public void Take(vSurvivalRentGearInfo info)
    {
        SurvivalUtil.Set_RentGearInfo(info);
        SurvivalUtil.DetailInfo?.EquipSet = info.CurGearSet;
        SurvivalUtil.Clear_EquipItem();
        if (this) _scroll.Refill();
    }

    public void Select(int set)
    {
        Selected = set;
        var gear = GearOf(set);
        SurvivalUtil.Set_EquipItemList(gear);
        Screen.RefreshSelectEquip(gear);
        PresetDataHelper.RefreshEquipItem_Manual(gear);
        var status = SurvivalUtil.Get_SurvivalPlayerStatus(gear);
        Screen.RefreshLabel(status.CalcAttack, status.CalcShield, status.CalcHealth);
        _scroll.Refill();
    }

    /// <summary>As it is worn there: at its strongest.</summary>
    public List<vt_PlayerItem> GearOf(int set) =>
        _cachedCostume.TryGetValue(set, out var known) ? known : _cachedCostume[set] = SurvivalUtil.LoadoutOf(set);

    /// <summary>The rider gets his own things back, unless the program ends.</summary>
    protected override void OnDestroyed()
    {
        if (_cachedCostume.Count > 0 && Pools.CanGetInstance()) PresetDataHelper.RefreshEquipItem();
    }
}
