namespace Game.Lobby;

/// <summary>A stat and its level in one line, bright while it acts.</summary>
public sealed class ItemOptionText : Component
{
    public Label _OptionText, _OptionValue;

    public void StatTypeValueOn(StatOption stat, int level) =>
        Show(UI_MESSAGE.ItemStatTitleActive, stat, UI_MESSAGE.ItemStatNumActive, level);

    public void StatTypeValueOff(StatOption stat, int level) =>
        Show(UI_MESSAGE.ItemStatTitleDeActive, stat, UI_MESSAGE.ItemStatNumDeActive, level);

    private void Show(UI_MESSAGE title, StatOption stat, UI_MESSAGE number, int level)
    {
        _OptionText.Text = UIHelper.GetLocalSwitchUI(title, ItemInfoParser.GetPropertyIndexToString((int)stat));
        _OptionValue.Text = UIHelper.GetLocalSwitchUI(number, level);
    }
}
