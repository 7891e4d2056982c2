/*
 * Shows one channel of the picker and, when chosen, hands its number to the callback it was last
 * filled with; ChatAllTab keeps the choice.
 */
namespace Game.Lobby;

/// <summary>One of the world's channels, to be chosen.</summary>
public sealed class ChannelSelectItem : UIScrollListBase
{
    public Toggle toggle;
    public Label NameLabel;

    private int _channel;
    private Action<int>? _click;

    public void SetData(bool isChosen, int channelNo, Action<int> onChosen)
    {
        toggle.Value = isChosen;
        NameLabel.Text = ChatAllTab.NameOf(channelNo);
        _channel = channelNo;
        _click = onChosen;
    }

    public void OnSelectChannel() => _click?.Invoke(_channel);
}
