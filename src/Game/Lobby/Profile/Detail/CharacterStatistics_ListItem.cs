namespace Game.Lobby;

/// <summary>How a rider has fared with one kind of bow.</summary>
public sealed class CharacterStatistics_ListItem : UIScrollListBase
{
    public Label NameLabel, WinRateLabel, AccuracyLabel;
    public SceneObject SelectObj;

    private Action<ItemSubCategory>? OnClickCallback;

    public ItemSubCategory Category { get; private set; }

    public void SetData(ItemSubCategory category, string name, string winRate, string accuracy, Action<ItemSubCategory>? clicked)
    {
        (Category, OnClickCallback) = (category, clicked);
        (NameLabel.Text, WinRateLabel.Text, AccuracyLabel.Text) = (name, winRate, accuracy);
    }

    public void OnSelectItem(bool isSelected) => SelectObj.IsActive = isSelected;
    public void OnClickItem() => OnClickCallback?.Invoke(Category);
}
