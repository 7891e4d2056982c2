/*
 * Keeps which of three consecutive item ids are switched on, and draws one entry for each. The
 * button handlers flip an id through Switch, which redraws at once with OnRefresh. OnInit only
 * empties the set, so the entries keep their old look until the next OnRefresh.
 */
namespace Game.Lobby;

/// <summary>A panel with the three blessings. Each that the player has can be switched on.</summary>
public sealed class PVEBuffItem : Component
{
    private const int FirstBlessing = 60005;

    public BuffItem[] BuffItemArry = [];

    private readonly HashSet<int> chosen = [];

    public static PVEBuffItem? Instance => Live<PVEBuffItem>.Instance;
    public static bool IsAlive => Instance != null;

    public void OnInit() => chosen.Clear();
    public void OnBuff01() => Switch(FirstBlessing);
    public void OnBuff02() => Switch(FirstBlessing + 1);
    public void OnBuff03() => Switch(FirstBlessing + 2);

    public void OnRefresh()
    {
        foreach (var (i, entry) in BuffItemArry.Index())
        {
            // The place in the array decides the item: entry 2 shows 60005 + 2 = 60007, the id
            // that OnBuff03 flips.
            var itemId = FirstBlessing + i;
            var count = ActionItemHelper.GetUseItemFreeCount(itemId);
            // Must come before the marks are set: Switch adds an id without looking at the count,
            // and one with none left is taken out again here.
            if (count < 1) chosen.Remove(itemId);
            (entry.Select.IsActive, entry.DisableObj.IsActive) = (chosen.Contains(itemId), count < 1);
            (entry.Name.Text, entry.Count.Text) = (LocalSwitch.GetLocalItemMessage(itemId).Name, $"{count}");
        }
    }

    protected override void OnEnabled() => Live<PVEBuffItem>.Claim(this);
    protected override void OnDisabled() => Live<PVEBuffItem>.Release(this);

    private void Switch(int itemId)
    {
        if (!chosen.Remove(itemId)) chosen.Add(itemId);
        OnRefresh();
    }

    [Filled]
    public sealed class BuffItem
    {
        public SceneObject DisableObj = null!, Select = null!;
        public Label Name = null!, Count = null!;
    }
}
