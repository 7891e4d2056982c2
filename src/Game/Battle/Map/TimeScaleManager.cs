namespace Game.Battle;

/// <summary>
/// Slows, speeds up and stops what moves in a battle's picture, while the battle's own time goes on. It works on what was there when it was
/// first used; <see cref="Clear"/> lets it look again.
/// </summary>
public sealed class TimeScaleManager : ComponentSingleton<TimeScaleManager>
{
    private readonly List<StateAnimator> animators = [];
    private readonly List<ClipPlayer> players = [];
    private readonly List<Particles> effects = [];
    private float beforePause = 1;

    /// <summary>What was asked for last, and what every speed is multiplied by.</summary>
    public float timeScaleValue { get; private set; } = 1;
    public float baseTimeScale { get; set; } = 1;

    /// <summary>The share of the usual speed.</summary>
    public float timeScaleRate => timeScaleValue * baseTimeScale;

    /// <summary>Whose pictures it rules: the map's, the fighters' and the interface's.</summary>
    private static IEnumerable<SceneObject> Roots
    {
        get
        {
            if (MapEngine.ExistInstance()) yield return MapEngine.I.MapObject.Owner;
            if (Scenes.Find("MapFx") is var weather && weather) yield return weather;
            if (BattleField.ExistInstance()) yield return BattleField.I.Owner;
            if (UIManager.BaseScene is var root && root) yield return root.Owner;
        }
    }

    public void SetPlaySpeed(float speed)
    {
        timeScaleValue = speed;
        var rate = timeScaleRate;
        if (animators.Count + players.Count + effects.Count == 0) Gather();
        foreach (var animator in animators) animator.Speed = rate;
        foreach (var clip in players.SelectMany(player => player.Clips)) clip.Speed = rate;
        foreach (var effect in effects) effect.Speed = rate;
    }

    public void Pause()
    {
        beforePause = timeScaleValue;
        SetPlaySpeed(0);
    }

    public void Resume() => SetPlaySpeed(beforePause);

    public void Clear()
    {
        animators.Clear();
        players.Clear();
        effects.Clear();
    }

    private void Gather()
    {
        foreach (var root in Roots)
        {
            animators.AddRange(root.AllBelow<StateAnimator>(true));
            players.AddRange(root.AllBelow<ClipPlayer>(true));
            effects.AddRange(root.AllBelow<Particles>(true));
        }
    }
}
