namespace Game.Lobby;

using static GuildWords;

/// <summary>One day's riders on their way to the better rewards.</summary>
public sealed class GuildAttendanceDay : Component
{
    public Label CountLabel, Step2CountLabel, Step3CountLabel;
    public Slider Bar;
    /// <summary>Its foreground ends where the second step begins.</summary>
    public Slider Step2;
    public GuildRewardStep Reward;
    public SceneObject Received;

    public void Show(UI_MESSAGE day, l_GuildDailyReward row, int count, bool isReceived)
    {
        (CountLabel.Text, Step2CountLabel.Text, Step3CountLabel.Text) = (Text(day, count), $"{row.Condition2}", $"{row.Condition3}");
        (Bar.Value, Step2.Value, Received.IsActive) = (Share(count), Share(row.Condition2), isReceived);
        Reward.Show(row, count >= row.Condition3 ? 3 : count >= row.Condition2 ? 2 : 1);

        float Share(int riders) => row.Condition3 > 0 ? Math.Min(1, (float)riders / row.Condition3) : 1;
    }
}
