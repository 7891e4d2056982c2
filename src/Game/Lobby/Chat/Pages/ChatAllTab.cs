/*
 * Shows what is said in the player's world channel, and lets him move to another. Opening the
 * picker resets the choice to the current channel, a press on a row notes a new one, and
 * ChannelSelectOK asks the manager to enter it. The label and the lines follow only when the
 * manager reports the change through onCallbackChangeChannel. Show joins that event; Hide and the
 * page's end leave it.
 */
namespace Game.Lobby;

/// <summary>The world's channel, with the choice among the others.</summary>
public sealed class ChatAllTab : ChatPage
{
    public SceneObject ChangeChannelObj, Picker;
    public Label channelLabel;
    public UIDraggablePanel2 ChannelScrollContent;
    public Button ChangeChannelOKObj;

    /// <summary>Heard while the page is the current one.</summary>
    private ChattingManager? heard;
    private int _channelNo;
    /// <summary>The player has changed the channel himself, and is told when it has happened.</summary>
    private bool IsActiveSwitch;
    private double restEnd;

    protected override bool TakesInput => true;

    public static string NameOf(int channelNo) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChattingForm_07, NumberOf(channelNo));

    public override void Show()
    {
        base.Show();
        // Show may come twice without a Hide between; leaving first keeps each change from being
        // heard twice.
        StopHearing();
        (heard = Chat).onCallbackChangeChannel += OnChangeChannel;
        ChangeChannelObj.IsActive = ChattingManager.ChannelCount > 0;
        PlayChannelListTween();
        ShowChannel();
    }

    public override void Hide()
    {
        base.Hide();
        StopHearing();
    }

    public override void Fetch() => Chat.GetAllMessage(Chat.channelNo, _ => OnFetched());
    public override void Send(string text, Action sent) => Chat.SendChatMsg(text, sent);

    public void ShowOrHideChannelList()
    {
        Picker.IsActive = !Picker.IsActive;
        if (!Picker.IsActive) return;
        (_channelNo, ChangeChannelOKObj.IsOn) = (Chat.channelNo, false);
        ChannelScrollContent.Fill<ChannelSelectItem>(ChattingManager.ChannelCount, (row, i) =>
        {
            // Rows count from 0 and channels from 1, in steps of FirstChannel: row 2 is 3 *
            // FirstChannel, which NumberOf turns back into 3.
            var channel = (i + 1) * ChattingManager.FirstChannel;
            row.SetData(channel == _channelNo, channel, SelectChannelAction);
        });
    }

    /// <summary>Closes the choice of channels.</summary>
    public void PlayChannelListTween() => Picker.IsActive = false;

    public void ChannelSelectOK()
    {
        if (Clock.RealNow < restEnd)
        {
            SimpleToastPopup.Tell(UI_MESSAGE.NotTryFrequently);
            return;
        }
        (restEnd, IsActiveSwitch) = (Clock.RealNow + l_SystemVariable.GetData<int>("RaidReturnTimeSelf"), true);
        PlayChannelListTween();
        Chat.EnterChatChannel(_channelNo);
    }

    protected override void Draw() =>
        ScrollContent.Show(Chat.AllChatMessageList, static (ChatNormalItem row, ChatMessage said) => row.OnSetAllChatItemData(said));

    protected override void OnDestroyed() => StopHearing();

    private static int NumberOf(int channelNo) => channelNo / ChattingManager.FirstChannel;

    /// <summary>
    /// The choice can be confirmed only when it differs from the channel the player is in.
    /// </summary>
    private void SelectChannelAction(int channelNo) => (_channelNo, ChangeChannelOKObj.IsOn) = (channelNo, channelNo != Chat.channelNo);

    private void OnChangeChannel(int channelNo)
    {
        if (IsActiveSwitch) SimpleToastPopup.Tell(UI_MESSAGE.JoinedChannel, NumberOf(channelNo));
        Redraw();
        ShowChannel();
    }

    private void ShowChannel()
    {
        // Number 0 means that no channel has been entered, so there is nothing to fetch.
        var isEntered = Chat.channelNo != 0;
        channelLabel.Text = isEntered ? NameOf(Chat.channelNo) : UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChatNoChannel);
        if (isEntered) Fetch();
    }

    /// <summary>
    /// Leaves the manager that was joined, whichever one Chat gives now. Before the first Show
    /// there is none, and nothing happens.
    /// </summary>
    private void StopHearing() => heard?.onCallbackChangeChannel -= OnChangeChannel;
}
