namespace Journeys;

/// <summary>What 95 of 100 frames of a scene do not exceed.</summary>
/// <param name="isDrawn">False leaves the picture out, so that the game's own share remains.</param>
public abstract class FrameTime(string name, double limit, bool isDrawn = true) : Measurement($"{name} (95 of 100)", "ms", limit)
{
    private const int Frames = 400, WarmUp = 100;

    public sealed override double Take()
    {
        var times = new List<double>();
        Stage.InWindow("", Steps());
        return times.Skip(WarmUp).Order().ElementAt((times.Count - WarmUp) * 95 / 100) * 1000;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return Show();
            var picture = World.Current.Picture;
            if (!isDrawn) World.Current.Picture = null;
            World.Current.Worked = times.Add;
            while (times.Count < Frames)
            {
                Move(times.Count);
                yield return null;
            }
            World.Current.Picture = picture;
        }
    }

    protected abstract IEnumerator Show();

    /// <summary>In each frame.</summary>
    protected virtual void Move(int frame) { }
}
