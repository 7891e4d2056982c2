namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The second tab of a profile: how the rider has fared in the arena, with all weapons or with one kind.</summary>
public sealed class CharacterStatistics : Component
{
    /// <summary>The header for all weapons, and that for one kind.</summary>
    public SceneObject AllTopInfoObj, BowTopInfoObj;
    public Label ArenaPointLabel, WinstreakCountLabel, WinCountLabel, SeasonWinLabel, SeasonWinRateLabel, AccureLabel;

    /// <summary>One is shown. The first has a line for each weapon, the second for each segment of the ring, misses last.</summary>
    public SceneObject WinRateChartObj, AccuracyChartObj;
    public UIRadialMultiValueSlider RadialSlider;
    public SceneObject NoFigures;

    public CharacterStatistics_ListItem AllBowStatisticsItem;
    public UIDraggablePanel2 ScrollContent;

    private readonly ExclusiveRoutine graph = new();
    private List<BattleStatisticsInfo> BattleStatisticsInfoList = [];
    private ArenaBattleInfo allTime = new();

    /// <summary>None for all weapons.</summary>
    private ItemSubCategory SelectedCategory;

    private WeaponFigures Figures => WeaponFigures.Of(BattleStatisticsInfoList, SelectedCategory);

    public void Init(ArenaBattleInfo overall, List<BattleStatisticsInfo> byWeapon)
    {
        (allTime, BattleStatisticsInfoList, NoFigures.IsActive) = (overall, byWeapon, byWeapon.Count == 0);
        OnClickBowItem(SelectedCategory);
    }

    public void OnClickBowItem(ItemSubCategory kind)
    {
        SelectedCategory = kind;
        SetTopInfo();
        SetWinRateChart();
        ShowRow(AllBowStatisticsItem, ItemSubCategory.None, ItemBookArenaFilterAll, allTime);
        ScrollContent.Fill<CharacterStatistics_ListItem>(WeaponFigures.Weapons.Length, (row, i) =>
        {
            var (its, name) = WeaponFigures.Weapons[i];
            ShowRow(row, its, name, EntryOf(its)?.AccureArenaBattleInfo ?? new());
        });
    }

    public void OnClickWinRateChart() => SetAccuracyChart();
    public void OnClickAccuracyChart() => SetWinRateChart();

    private static string Text(UI_MESSAGE id, params object[] args) => UIHelper.GetLocalSwitchUI(id, args);
    private static string Rate(int part, int whole) => whole > 0 ? Text(JustPercent, WeaponFigures.Percent(part, whole)) : "-";

    private BattleStatisticsInfo? EntryOf(ItemSubCategory kind) => BattleStatisticsInfoList.Find(entry => entry.WeaponCategory == kind);

    private void ShowRow(CharacterStatistics_ListItem row, ItemSubCategory kind, UI_MESSAGE name, ArenaBattleInfo fared)
    {
        row.SetData(kind, Text(name), Rate(fared.WinCount, fared.TotalBattleCount), Rate(fared.HitCount, fared.ShotCount), OnClickBowItem);
        row.OnSelectItem(kind == SelectedCategory);
    }

    private void SetTopInfo()
    {
        var isAll = SelectedCategory == ItemSubCategory.None;
        (AllTopInfoObj.IsActive, BowTopInfoObj.IsActive) = (isAll, !isAll);
        (ArenaPointLabel.Text, WinCountLabel.Text) = ($"{allTime.ArenaPoint:N0}", $"{allTime.WinCount:N0}");
        WinstreakCountLabel.Text = Text(NoImpactWin, allTime.ContinuityWinCount);
        var entry = EntryOf(SelectedCategory);
        var season = entry?.SeasonArenaBattleInfo ?? new();
        (SeasonWinLabel.Text, AccureLabel.Text) = ($"{season.WinCount}", $"{entry?.AccureArenaBattleInfo?.WinCount ?? 0}");
        SeasonWinRateLabel.Text = Text(JustPercent, WeaponFigures.Percent(season.WinCount, season.TotalBattleCount));
    }

    private void SetWinRateChart()
    {
        (WinRateChartObj.IsActive, AccuracyChartObj.IsActive) = (true, false);
        foreach (var (line, weapon) in WinRateChartObj.AllBelow<RateLine>().Zip(WeaponFigures.Weapons))
        {
            line.NameLabel.Text = Text(weapon.Name);
            line.Clear();
            if (Figures.Against(weapon.Kind) is (var wins, > 0 and var battles)) line.Run(wins, battles);
        }
    }

    private void SetAccuracyChart()
    {
        (WinRateChartObj.IsActive, AccuracyChartObj.IsActive) = (false, true);
        graph.Stop();
        RadialSlider.InitValue();
        var figures = Figures;
        foreach (var (i, line) in AccuracyChartObj.AllBelow<RateLine>().Index())
        {
            line.Run(figures.ShotsAt(line._HitPoint), figures.Shots);
            RadialSlider.SetValue(i, line._HitPoint == HitPoint.None ? 1 - RadialSlider.GetTotalValue() : figures.ShareAt(line._HitPoint));
        }
        graph.Start(this, RadialSlider.Graph());
    }
}
