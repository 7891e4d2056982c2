namespace Game.Lobby;

/// <summary>A rider's badge, and beside it what he has said.</summary>
public sealed class ChatBubble : Component
{
    /// <summary>A longer text wraps.</summary>
    private const float WidestText = 310;

    public ProfileItem Profile;
    public Label LvLabel, NameLabel, TimeLabel, Message;

    public static string TimeText(DateTime time) =>
        time.Ticks == 0 ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.HistoryMessage) : $"{time:yyyy-MM-dd HH:mm:ss}";

    /// <param name="onBadge">None: the badge cannot be pressed.</param>
    public void Show(vt_Profile who, DateTime time, string? text, Action? onBadge)
    {
        Profile.SetProfileInfo("", who.ProfileImage, false, who.ProfileFrame, who.ArenaRank, who.MyRank, onBadge);
        // A line does not tell where its speaker lives.
        Profile.nationFlagTexture.Owner.IsActive = false;
        (LvLabel.Text, TimeLabel.Text) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, who.Level), TimeText(time));
        NameLabel.Text = ForeignText.Line(who.PlayerName, RiderName.Longest + 1);
        (Message.Overflow, Message.Text) = (TextOverflow.Free, ForeignText.Line(text, ChattingManager.LongestLine));
        if (Message.Size.X >= WidestText) (Message.Overflow, Message.Size) = (TextOverflow.Grow, new(WidestText, Message.FontSize));
    }
}
