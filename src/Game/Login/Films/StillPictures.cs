namespace Game.Login;

/// <summary>Gives life to a film of still pictures: each one comes slowly nearer, and the last one fades away before it.</summary>
public sealed class StillPictures : Component
{
    /// <summary>The share by which a picture grows in a second, and the seconds in which it goes.</summary>
    private const float Approach = 0.02f, Fading = 0.45f;

    /// <summary>The film plays into the first; the second lies before it.</summary>
    [Filled] private Picture Now, Before;

    private Texture? shown;
    private float age;

    protected override void OnLateFrame()
    {
        if (Now.Texture != shown)
        {
            (Before.Texture, Before.Transform.LocalScale) = (shown, Now.Transform.LocalScale);
            (shown, age) = (Now.Texture, 0);
        }
        age += Clock.RealFrameTime;
        Now.Transform.LocalScale = Vec3.One * (1 + Approach * age);
        var left = Math.Max(0, 1 - age / Fading);
        (Before.Alpha, Before.IsOn) = (left, left > 0 && Before.Texture);
        Now.Alpha = !shown ? 0 : Before.Texture ? 1 : 1 - left;
    }
}
