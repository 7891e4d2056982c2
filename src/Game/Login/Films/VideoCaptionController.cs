namespace Game.Login;

/// <summary>Shows the captions of a film, which stand in the order of their times.</summary>
public sealed class VideoCaptionController : Component
{
    /// <summary>A film runs by the real clock, so its captions do.</summary>
    public void StartCaption(CaptionTable table, Label label)
    {
        StopRoutines();
        label.Owner.IsActive = false;
        StartRoutine(Show(table.data ?? [], label));
    }

    private static IEnumerator Show(List<CaptionInfo> captions, Label label)
    {
        var time = 0f;
        foreach (var caption in captions)
        {
            for (; time < caption.m_startTime; time += Clock.RealFrameTime) yield return null;
            (label.Text, label.Owner.IsActive) = (caption.m_text, true);
            for (; time < caption.m_endTime; time += Clock.RealFrameTime) yield return null;
            label.Owner.IsActive = false;
        }
    }
}
