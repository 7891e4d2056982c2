namespace Game.Lobby;

/// <summary>One tier of the tree that a rider learns from.</summary>
public sealed class SkillDisplayListItem : UIScrollListBase
{
    public const int cMinArena = 1, cMaxArena = 8;

    /// <summary>The places of the tier, from position 1.</summary>
    public List<Transform> TransList = [];

    public SceneObject Prefabs;

    /// <param name="options">Those of other tiers are passed over.</param>
    public void SetData(List<vt_StatOption> options, int tier)
    {
        foreach (var (i, place) in TransList.Index())
        {
            foreach (var old in place.Children.ToArray()) old.Owner.DestroyNow();
            foreach (var option in options)
                if (l_StatOptionGroup.List.Exists(row => row.StatType == (int)option.StatType && row.ArenaRank == tier
                    && row.Position == i + 1))
                    SceneObjectAllocator.Allocate(Prefabs, place)!.Require<PassiveSkillListItem>().SetItemData(option, false);
        }
    }
}
