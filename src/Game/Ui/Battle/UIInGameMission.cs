/*
 * Writes each mission's text and count into the row of its index, and plays a clip when one is
 * completed. While that clip runs, waitForAnimationEnd keeps new texts out; at its end Complete
 * clears the whole panel, so the missions appear again only when SetMissionText is next called for
 * them.
 */
namespace Game.Ui;

/// <summary>The missions of a battle with their counts.</summary>
public class UIInGameMission : Component
{
    /// <summary>
    /// The f suffix matters: whole numbers would divide to 0.
    /// </summary>
    private static readonly Colour Done = new(242 / 255f, 101 / 255f, 34 / 255f);

    [Filled] private List<IngameMissionItem> missionItem = [];

    private bool waitForAnimationEnd;

    /// <summary>A mission was set since the panel was last cleared.</summary>
    public bool beUsed { get; private set; }

    public void AllOffFirst()
    {
        beUsed = false;
        foreach (var item in missionItem) item.MissionPanel.IsActive = false;
    }

    public void Show() => Owner.IsActive = true;
    public void Hide() => Owner.IsActive = false;

    public void SetMissionText(string summary, int current, int goal, int index, bool completed)
    {
        // Set before the check below, so a text dropped during the clip counts as use too, until
        // Complete clears the flag.
        beUsed = true;
        if (waitForAnimationEnd) return;
        var item = missionItem[index];
        item.MissionGoal.Text = summary;
        item.MissionCount.Text = $"({current}/{goal})";
        item.MissionPanel.IsActive = true;
        if (!completed) return;
        // Only a completed mission needs the clip player; by now its text, count and panel are
        // already set.
        if (item.MissionCompleteAni == null) throw new Orin2ClientException("Where is IngameMission Animation");
        StartRoutine(Complete(item, item.MissionCompleteAni));
    }

    protected override void OnCreated() => AllOffFirst();

    private IEnumerator Complete(IngameMissionItem item, ClipPlayer player)
    {
        player.Play();
        (item.MissionCount.Colour, waitForAnimationEnd) = (Done, true);
        try
        {
            yield return Wait.Until(() => !player.IsPlaying());
            // Back to the first frame of the first clip, so that the row does not keep the clip's
            // last pose when it is shown again.
            if (player.Clips is [var clip, ..]) player.SampleAt(clip.Name, 0);
        }
        finally
        {
            (item.MissionCount.Colour, waitForAnimationEnd) = (Colour.White, false);
            // Hides the rows of the other missions as well, not just the completed one.
            AllOffFirst();
        }
    }
}

[Filled]
public sealed class IngameMissionItem
{
    public Label MissionGoal, MissionCount;
    public ClipPlayer? MissionCompleteAni;
    public SceneObject MissionPanel;
}
