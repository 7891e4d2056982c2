namespace Engine;

internal static class ClipEvents
{
    /// <summary>
    /// Tells the object's components of the events after <paramref name="from"/> up to <paramref name="to"/>, in each round of a loop. A
    /// clip that has just begun passes -1, so that events at 0 count.
    /// </summary>
    public static void Tell(SceneObject o, IReadOnlyList<ClipEvent> events, double from, double to, float length, WrapMode wrap)
    {
        if (events.Count == 0 || to <= from) return;
        bool loops = wrap is WrapMode.Loop or WrapMode.PingPong && length > 0;
        int first = loops ? (int)Math.Floor(Math.Max(0, from) / length) : 0, last = loops ? (int)Math.Floor(to / length) : 0;
        for (int round = first; round <= last; round++)
            for (int i = 0; i < events.Count; i++)
            {
                double at = events[i].Time + round * (double)length;
                if (at > from && at <= to) o.Tell(events[i].Method, events[i].Argument);
                if (!o) return;
            }
    }
}
