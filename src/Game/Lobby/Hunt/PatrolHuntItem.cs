/*
 * Draws one task as a row, and holds the rules about tasks that the form shares: IsReady, InOrder
 * and RewardsOf. InOrder sorts by conditions, where false comes before true, so each condition
 * names what should sink; the id settles ties. A press on the row's button hands its task to the
 * form's Claim, which does the asking.
 */
namespace Game.Lobby;

using static RewardState;

/// <summary>A task of the hunt, with up to three rewards.</summary>
public sealed class PatrolHuntItem : UIScrollListBase
{
    public CardSlot[] Cards = [];
    public Label titleLabel, tipLabel, CountLabel, WorthLabel, EndStateLabel;
    public Slider progressSlider;
    public SceneObject ReceiveButton, CompletedStateSprite;

    private PatrolHuntForm parentForm = null!;
    private PatrolHuntTask patrolHuntTask = null!;

    public static bool IsReady(PatrolHuntTask task) => task.TaskStatus == Ready;

    /// <summary>What waits, what is begun, what is not, and what was received.</summary>
    public static List<PatrolHuntTask> InOrder(IEnumerable<PatrolHuntTask> tasks) =>
    [
        .. from task in tasks
           orderby !IsReady(task), task.TaskStatus != NotEarned, task is { TaskStatus: NotEarned, TaskNum: 0 }, task.PatrolHuntId
           select task,
    ];

    public static List<RewardToast.Reward> RewardsOf(PatrolHuntTask task)
    {
        // A task without a row in the table has no rewards, rather than failing.
        if (l_SevenDayEvent.Find(task.PatrolHuntId) is not { } row) return [];
        List<RewardToast.Reward> all =
        [
            new(row.RewardItemId1, row.RewardItemStack1), new(row.RewardItemId2, row.RewardItemStack2),
            new(row.RewardItemId3, row.RewardItemStack3),
        ];
        // An unused reward place has item id 0. Ids 5, 8 and 0 leave two rewards.
        return all.FindAll(reward => reward.ItemId != 0);
    }

    public void OnSetItemData(PatrolHuntForm form, PatrolHuntTask task)
    {
        (parentForm, patrolHuntTask) = (form, task);
        var (row, text) = (l_SevenDayEvent.Find(task.PatrolHuntId), LocalSwitch.GetLocalSevenDayEventMessage(task.PatrolHuntId));
        (titleLabel.Text, tipLabel.Text) = (text.TitleText, text.Text);
        WorthLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.HuntWorth, row?.Integral ?? 0);
        // At least 1, also for a missing row, because the slider divides by it.
        var goal = Math.Max(1, row?.Data ?? 1);
        // Kept within the goal, so 12 of 10 reads 10 / 10. While the task is not earned, 3 of 10
        // sets the slider to 0.3; a ready or received task fills it whatever its count.
        var count = Math.Clamp(task.TaskNum, 0, goal);
        (CountLabel.Text, progressSlider.Value) = ($"{count} / {goal}", task.TaskStatus == NotEarned ? (float)count / goal : 1);
        var rewards = RewardsOf(task);
        foreach (var (i, card) in Cards.Index())
        {
            // Cards beyond the last reward are hidden, and the same test keeps the index within
            // the list.
            card.Owner.IsActive = i < rewards.Count;
            if (i < rewards.Count) card.Show(rewards[i].ItemId, rewards[i].Count);
        }
        (ReceiveButton.IsActive, CompletedStateSprite.IsActive) = (IsReady(task), task.TaskStatus == Received);
        // The label is for unearned tasks only; a ready one has the button in its stead and a
        // received one the completed mark.
        EndStateLabel.Owner.IsActive = task.TaskStatus == NotEarned;
        EndStateLabel.Text = LocalSwitch.GetLocalUIString(form.IsOver ? UI_MESSAGE.HuntTooLate : UI_MESSAGE.TaskUnderWay);
    }

    public void ReceiveReward() => parentForm.Claim(patrolHuntTask);
}
