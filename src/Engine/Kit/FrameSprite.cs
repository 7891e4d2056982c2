namespace Engine;

/// <summary>Plays the pictures of its sprite's atlas whose names begin alike, in the order of their names.</summary>
public class FrameSprite : Component
{
    public string Prefix = "";
    public int FrameRate = 30;
    public bool Loop = true;

    private string[] frames = [];
    private (Atlas?, string) foundFor;
    private int index;
    private float time;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>From the first picture.</summary>
    public void Restart()
    {
        (index, time, IsPlaying) = (0, 0, true);
        Show();
    }

    public void Pause() => IsPlaying = false;

    internal override void Animate()
    {
        if (!IsPlaying || FrameRate <= 0) return;
        time += Clock.RealFrameTime;
        var steps = (int)(time * FrameRate);
        time -= steps / (float)FrameRate;
        index += steps;
        Show();
    }

    private void Show()
    {
        if (this.Get<Sprite>() is not { } sprite || sprite.Atlas is not { } atlas) return;
        if (foundFor != (atlas, Prefix))
        {
            frames = [.. atlas.Names.Where(n => n.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase))];
            foundFor = (atlas, Prefix);
        }
        if (frames.Length == 0) return;
        if (!Loop && index >= frames.Length) (index, IsPlaying) = (frames.Length - 1, false);
        index %= frames.Length;
        sprite.Picture = frames[index];
    }
}
