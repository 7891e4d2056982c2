namespace Game.Battle;

/// <summary>The player's eyes, and what a blow or a defeat does to them.</summary>
public sealed class MainCamera : ComponentSingleton<MainCamera>
{
    private readonly ExclusiveRoutine blurring = new();

    public Camera camera { get; private set; }

    public void SetEnable(bool isOn) => camera.IsOn = isOn;
    public void SetGray(bool isOn) => this.GetOrAdd<GreyEffect>().IsOn = isOn;
    public void SetSepia(bool isOn) => this.GetOrAdd<SepiaEffect>().IsOn = isOn;

    /// <summary>The picture streams away from a target, more and more towards the end. Left out where the quality is low.</summary>
    /// <param name="time">Seconds in all.</param>
    public void SetRadialBlur(Transform target, float time, float fadeOutTime)
    {
        if (OptionInfo.I.Quality >= 1) blurring.Start(this, Blur(target, time, time - fadeOutTime));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        camera = this.Require<Camera>();
        this.GetOrAdd<SoundListener>();
    }

    private IEnumerator Blur(Transform target, float time, float sharp)
    {
        var effect = this.GetOrAdd<RadialBlurEffect>();
        (effect.IsOn, effect.Density, effect.Centre) = (true, 0, target);
        for (float passed = 0; passed <= time; passed += Clock.FrameTime)
        {
            if (passed > sharp) effect.Density = Math.Min(1, (passed - sharp) / Math.Max(sharp, Clock.StepTime));
            yield return null;
        }
        effect.IsOn = false;
    }
}
