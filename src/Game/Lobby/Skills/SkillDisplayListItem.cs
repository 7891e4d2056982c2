namespace Game.Lobby;

/// <summary>One tier of the tree that a rider learns from.</summary>
public sealed class SkillDisplayListItem : UIScrollListBase
{
    public const int cMinArena = 1, cMaxArena = 8;

    /// <summary>The places of the tier, from position 1.</summary>
    public List<Transform> TransList = [];

    public SceneObject Prefabs;

    /// <summary>What opens the tier. In the survival mode all are open.</summary>
    public Label NeedLevel, NeedArena;

    /// <param name="options">Those of other tiers are passed over.</param>
    public void SetData(List<vt_StatOption> options, int tier)
    {
        ShowNeeds(tier);
        foreach (var (i, place) in TransList.Index())
        {
            foreach (var old in place.Children.ToArray()) old.Owner.DestroyNow();
            foreach (var option in options)
                if (l_StatOptionGroup.List.Exists(row => row.StatType == (int)option.StatType && row.ArenaRank == tier
                    && row.Position == i + 1))
                    SceneObjectAllocator.Allocate(Prefabs, place)!.Require<PassiveSkillListItem>().SetItemData(option, false);
        }
    }

    private void ShowNeeds(int tier)
    {
        if (!(NeedLevel.Owner.IsActive = NeedArena.Owner.IsActive = !SurvivalUtil.bInnerSurvival)) return;
        var rider = Cache.Me.SelectedPlayer!;
        var level = l_StatOption.List.Where(row => row.NeedArenaRank == tier).Min(row => (int?)row.NeedCharecterLevel) ?? 1;
        (NeedLevel.Text, NeedArena.Text) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, level), ArenaShowUtil.GetArenaName(tier));
        NeedLevel.Colour = rider.Level >= level ? Palette.Text : Palette.Red;
        NeedArena.Colour = rider.TopArenaRank >= tier ? Palette.Quiet : Palette.Red;
    }
}
