namespace Game.Lobby;

/// <summary>A piece of the beaten rider's gear, beside what the player would give for it.</summary>
public sealed class SurvivalChangeListItem : UIScrollListBase
{
    public CardSlot Card;
    public SpecialOption Special;
    public Label label_OptionTitle, label_OptionValue, label_OptionDiff;
    public SceneObject obj_On;

    private vt_PlayerItem _item = null!;
    private Action<SurvivalChangeListItem, int>? _selectCB;

    /// <param name="equipItem">The player's own of that kind.</param>
    /// <param name="onChosen">Gets the row and the item.</param>
    public void SetInfo(vt_PlayerItem? equipItem, vt_PlayerItem item, Action<SurvivalChangeListItem, int> onChosen)
    {
        (_item, _selectCB) = (item, onChosen);
        label_OptionTitle.Text = LocalSwitch.GetLocalStatOptionMessage((int)item.BaseStatType).Text;
        label_OptionValue.Text = $"{item.BaseStatValue}";
        var gain = equipItem?.BaseStatType == item.BaseStatType ? item.BaseStatValue - equipItem.BaseStatValue : 0;
        label_OptionDiff.Owner.IsActive = gain != 0;
        label_OptionDiff.Text = UIHelper.GetLocalSwitchUI(gain > 0 ? UI_MESSAGE.NumUp : UI_MESSAGE.NumDown, Math.Abs(gain));
        Special.Show(item);
        Card.Show(item, Cache.Me.SelectedPlayer!.BodyType);
        SetActive(false);
    }

    public void OnClick()
    {
        _selectCB?.Invoke(this, _item.ItemId);
        SetActive(true);
    }

    public void SetActive(bool isChosen) => obj_On.IsActive = isChosen;
}
