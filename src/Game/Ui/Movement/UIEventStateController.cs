namespace Game.Ui;

/// <summary>Fires timed steps one after the other, at most one a frame. Its owner calls <see cref="Update"/>.</summary>
public sealed class UIEventStateController
{
    private readonly List<UIEventObject> EventList = [];
    private int index;
    private float eventTime;

    public bool IsPlay { get; private set; }

    /// <summary>Answers its place in the list.</summary>
    public int AddEvent(UIEventObject step)
    {
        EventList.Add(step);
        return EventList.Count - 1;
    }

    public void ClearEventList() => EventList.Clear();
    public void StartEvent() => (index, eventTime, IsPlay) = (0, 0, true);
    public void Reset() => (index, eventTime, IsPlay) = (0, 0, false);

    public void Update()
    {
        if (!IsPlay) return;
        if (index >= EventList.Count) Reset();
        else if ((eventTime += Clock.FrameTime) > EventList[index].StartTime)
        {
            eventTime = 0;
            EventList[index++].Fire();
        }
    }
}
