namespace Game.Ui;

/// <summary>Shows the bubbles of a group for a second each, then rests on the first of group 0. Its owner updates it.</summary>
public sealed class SpeechBubbleController
{
    private const float Stay = 1;

    private readonly List<SceneObject[]> bubbleGroups = [];
    private int speechIdx, speechCursor;
    private float speechTime;

    public void Add(SceneObject[] bubbles)
    {
        bubbleGroups.Add(bubbles);
        foreach (var bubble in bubbles) bubble.IsActive = false;
    }

    public void Show(int group)
    {
        if (group >= bubbleGroups.Count) return;
        Hide();
        speechIdx = group;
        ShowCurrent(true);
    }

    public void Hide()
    {
        ShowCurrent(false);
        (speechIdx, speechCursor, speechTime) = (0, 0, 0);
    }

    public void Update(float seconds)
    {
        if (speechIdx < 1 || (speechTime += seconds) <= Stay) return;
        speechTime = 0;
        ShowCurrent(false);
        if (++speechCursor < bubbleGroups[speechIdx].Length) ShowCurrent(true);
        else Show(0);
    }

    private void ShowCurrent(bool isShown) =>
        bubbleGroups.ElementAtOrDefault(speechIdx)?.ElementAtOrDefault(speechCursor).OrNull()?.IsActive = isShown;
}
