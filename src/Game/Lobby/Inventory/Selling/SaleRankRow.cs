namespace Game.Lobby;

/// <summary>One rank in the sale by ranks. Without things it cannot be ticked.</summary>
public sealed class SaleRankRow : Component
{
    public Toggle Tick;
    public Label Grade, Count;

    public List<vt_PlayerItem> Items { get; private set; } = [];

    public void Show(int rank, List<vt_PlayerItem> items)
    {
        Items = items;
        (Grade.Text, Count.Text) = (UIHelper.GetGradeText(rank), UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustHowmuch, items.Count));
        Tick.Value &= items.Count > 0;
        UIHelper.SetUsable(Tick, items.Count > 0);
    }
}
