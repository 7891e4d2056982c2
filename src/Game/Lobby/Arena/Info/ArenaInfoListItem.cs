namespace Game.Lobby;

/// <summary>One section of an arena's offers. Its template has the places; what finds none is left out.</summary>
public sealed class ArenaInfoListItem : Component
{
    public Label TitleLabel;

    /// <param name="rows">Without any, the section hides.</param>
    public void SetData(List<l_RewardUI> rows, RewardUIType type)
    {
        Owner.IsActive = rows.Count > 0;
        TitleLabel.Text = UIHelper.GetLocalSwitchUI(type switch
        {
            RewardUIType.Stat => UI_MESSAGE.ArenaStats,
            RewardUIType.SpecialOption => UI_MESSAGE.ArenaSpecialOptions,
            _ => UI_MESSAGE.ArenaGear,
        });
        if (type == RewardUIType.Gear) Fill<ArenaGearInfoItem>((entry, id) => entry.SetData(id));
        else Fill<SpecialOptionArena>((entry, id) => entry.SetData(type, id));

        void Fill<T>(Action<T, int> show) where T : Component
        {
            foreach (var (i, entry) in this.AllBelow<T>(true).ToList().Index())
            {
                entry.Owner.IsActive = i < rows.Count;
                if (i < rows.Count) show(entry, rows[i].ItemId);
            }
        }
    }
}
