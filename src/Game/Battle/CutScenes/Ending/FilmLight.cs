namespace Game.Battle;

/// <summary>
/// The light of a film. Each hour goes over into the next one in step with the scene's clip; two at the same time are a cut. The last one
/// stays when the film is over.
/// </summary>
public sealed class FilmLight : Component
{
    /// <summary>Of a sky. Places and sizes go over into each other as colours do.</summary>
    private static readonly int[] properties =
        [.. new[] { "_Top", "_Middle", "_Horizon", "_SunColour", "_SunPlace", "_SunSize" }.Select(Names.Hash)];

    public Hour[] Hours = [];

    private ClipPlayer player;
    private Material sky;

    [Filled]
    public sealed class Hour
    {
        public float At;
        public Material Sky;
        public Colour Ambient, Fog, Sun;
        public float FogEnd = 300, Strength = 1;
        /// <summary>Where the light falls, in degrees.</summary>
        public Vec3 Turn;
    }

    protected override void OnStarted()
    {
        player = this.Above<ClipPlayer>()!;
        Scenes.Active.Surroundings.Sky = sky = new(Hours[0].Sky);
        Shine();
    }

    protected override void OnLateFrame() => Shine();

    /// <summary>Who skips the film has its evening all the same.</summary>
    protected override void OnDestroyed()
    {
        if (sky) Shine(Hours[^1], Hours[^1], 0);
    }

    private void Shine()
    {
        var time = player.IsPlaying() ? (float)player.Clips[0].Time : Hours[^1].At;
        var next = Array.FindIndex(Hours, hour => hour.At > time);
        if (next < 0) next = Hours.Length - 1;
        var (from, to) = (Hours[Math.Max(0, next - 1)], Hours[next]);
        Shine(from, to, Maths.InverseLerp(from.At, to.At, time));
    }

    private void Shine(Hour from, Hour to, float share)
    {
        foreach (var id in properties) sky.Set(id, Colour.Lerp(from.Sky.Colour(id), to.Sky.Colour(id), share));
        var seen = Scenes.Active.Surroundings;
        (seen.Sky, seen.HasFog) = (sky, true);
        seen.Ambient = Colour.Lerp(from.Ambient, to.Ambient, share);
        seen.FogColour = Colour.Lerp(from.Fog, to.Fog, share);
        seen.FogEnd = Maths.Lerp(from.FogEnd, to.FogEnd, share);
        if (!MapEngine.ExistInstance() || MapEngine.I.DirectionLight is var light && !light) return;
        (light.Colour, light.Strength) = (Colour.Lerp(from.Sun, to.Sun, share), Maths.Lerp(from.Strength, to.Strength, share));
        light.Transform.Euler = Vec3.Lerp(from.Turn, to.Turn, share);
    }
}
