namespace Game.Battle;

/// <summary>
/// Stands on the camera's place of a cut scene, and leads it shot after shot by the time of the scene's clip. That is the player's eyes,
/// or a camera on this object, which outlasts the battlefield; the eyes are shut meanwhile.
/// </summary>
public sealed class CutSceneShots : Component
{
    /// <summary>The shape of the picture that the shots are made for.</summary>
    private const float Shape = 16f / 9;

    public Shot[] Shots = [];

    private ClipPlayer player;
    private Camera? own;
    private bool hasShutEyes;

    /// <summary>The camera glides from one place to another, and so does what it looks at.</summary>
    [Filled]
    public sealed class Shot
    {
        /// <summary>The second of the cut to the next.</summary>
        public float Until;
        /// <summary>The four places are seen from this object; without one, from the scene.</summary>
        public Transform? With;
        public Vec3 Eye, EyeTo, Look, LookTo;
        /// <summary>Degrees of the picture's height.</summary>
        public float View = 36;
        public bool HasBars = true;
        /// <summary>Degrees of trembling, over the seconds of the scene.</summary>
        public Curve Shake = new();
    }

    protected override void OnStarted()
    {
        (player, own) = (this.Above<ClipPlayer>()!, this.Get<Camera>());
        Aim();
    }

    protected override void OnLateFrame() => Aim();

    protected override void OnDestroyed()
    {
        if (hasShutEyes) OpenEyes(true);
    }

    private static void OpenEyes(bool areOpen)
    {
        if (MainCamera.ExistInstance()) MainCamera.I.camera.IsOn = areOpen;
    }

    /// <summary>Who stands at the side of a shot is also seen in a narrower window, which shows more above and below.</summary>
    private static float Fitted(float view)
    {
        var stretch = MathF.Max(1, Shape * Window.Height / Window.Width);
        return 2 * Maths.Degrees * MathF.Atan(stretch * MathF.Tan(view * Maths.Radians / 2));
    }

    private void Aim()
    {
        var eyes = this.Below<CutSceneCameraController>();
        if (Shots.Length == 0 || !eyes && !own) return;
        var time = player.IsPlaying() ? (float)player.Clips[0].Time : Shots[^1].Until;
        var index = 0;
        while (index < Shots.Length - 1 && time >= Shots[index].Until) index++;
        var shot = Shots[index];
        var share = Maths.InverseLerp(index == 0 ? 0 : Shots[index - 1].Until, shot.Until, time);
        // Each is under way at its cut, and comes to rest.
        share *= 2 - share;

        var space = shot.With.OrNull() ?? player.Transform;
        Transform.Position = space.ToWorld(Vec3.Lerp(shot.Eye, shot.EyeTo, share));
        Transform.LookAt(space.ToWorld(Vec3.Lerp(shot.Look, shot.LookTo, share)));
        if (!shot.Shake.IsEmpty) Transform.Euler += new Vec3(MathF.Sin(time * 53), MathF.Sin(time * 37), 0) * shot.Shake.At(time);
        var view = Fitted(shot.View);
        eyes.OrNull()?.Frame(view, shot.HasBars);
        if (!own) return;
        own.FieldOfView = view;
        hasShutEyes = true;
        OpenEyes(false);
    }
}
