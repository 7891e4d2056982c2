namespace Game.Battle;

/// <summary>A sun so near that there is no riding away from it: it comes along, a little late, and is always somewhere in sight.</summary>
public sealed class NearSun : Component
{
    /// <summary>In degrees: above the ground, and to the right of where the rider looks.</summary>
    public float Height = 15, Aside = 17;
    /// <summary>Where there is no sky, a shaft of daylight comes along in place of the sun. It stands at +z of the middle.</summary>
    public Transform? Shaft;

    /// <summary>Beyond so many degrees somebody else looks, as in a film, and it is there already.</summary>
    private const float furthest = 60;
    private const float shareInSecond = 0.3f;

    private Material? sky;
    private float direction;

    protected override void OnLateFrame()
    {
        if (!(Camera.Main is var eyes && eyes)) return;
        float looks = eyes.Transform.Euler.Y + Aside;
        direction = MathF.Abs(Maths.AngleBetween(direction, looks)) > furthest
            ? looks : Maths.LerpAngle(direction, looks, Clock.FrameTime * shareInSecond);
        if (Shaft)
        {
            Shaft.Euler = new(0, direction, 0);
            return;
        }
        var place = Quat.FromEuler(-Height, direction, 0) * Vec3.Forward;
        Sky().Set(ShaderPropertyIDs._SunPlace, new Vec4(place.X, place.Y, place.Z, 0));
    }

    /// <summary>A copy, as the light of the next battle finds the sky as it was made.</summary>
    private Material Sky() =>
        Scenes.Active.Surroundings is var seen && seen.Sky == sky ? sky! : sky = seen.Sky = new(seen.Sky!);
}
