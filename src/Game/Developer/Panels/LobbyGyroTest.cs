/*
 * Adds the device's tilt to a running pitch and yaw, and turns the player's character by them.
 * OnOpened notes the character and its rotation, Work turns it from there, and OnClosed puts it
 * back. While turned is null, Work does nothing.
 */
namespace Game.Developer;

/// <summary>Turns the rider as the device is tilted, to find out what a hand can hold. Aiming with the mouse tilts too.</summary>
public sealed class LobbyGyroTest : DeveloperPanel
{
    /// <summary>The tilt at rest, and degrees to either side.</summary>
    private const float baseY = -0.5f, MostTurn = 10;
    private const float Step = 0.1f;

    private Vec2 Sensitivity = Vec2.One, minAccelerationLimit = new(-0.5f, -0.7f), maxAccelerationLimit = new(0.5f, 0.5f);
    /// <summary>Degrees: pitch and yaw.</summary>
    private Vec2 turn;
    private (Transform Rider, Quat Before)? turned;

    public override string Title => "Tilt";

    public override void Work()
    {
        if (turned is not var (rider, rest) || !rider) return;
        var read = AccelerometerInput.ReadDevice();
        // Taking baseY away makes the resting pose zero: a reading of -0.5 gives 0, and 0.4 gives
        // 0.9, which the limit of 0.5 cuts.
        var tilt = new Vec2(Held(read.X, static limit => limit.X), Held(read.Y - baseY, static limit => limit.Y));
        // Sideways tilt drives yaw, the other pitch. It adds up per call, without frame time: a
        // tilt of 0.5 needs 20 calls for 10 degrees.
        turn = new(Math.Clamp(turn.X + tilt.Y, -MostTurn, MostTurn), Math.Clamp(turn.Y + tilt.X, -MostTurn, MostTurn));
        rider.LocalRotation = rest * Quat.FromEuler(new(turn.X, turn.Y, 0));
    }

    protected override void OnOpened()
    {
        turn = Vec2.Zero;
        if (ModelManager.I.MyCharacter?.SkeletalSceneObject is var rider && rider)
            turned = (rider.Transform, rider.Transform.LocalRotation);
    }

    protected override void OnClosed()
    {
        if (turned is var (rider, rest) && rider) rider.LocalRotation = rest;
        turned = null;
    }

    protected override void Fill(Page page)
    {
        page.Value("Turned", turned is null ? "There is no rider" : $"{turn.X:F1}, {turn.Y:F1}");
        Sensitivity = Pair(page, "Sensitivity", Sensitivity);
        minAccelerationLimit = Pair(page, "Least tilt", minAccelerationLimit);
        maxAccelerationLimit = Pair(page, "Most tilt", maxAccelerationLimit);
    }

    private static Vec2 Pair(Page page, string name, Vec2 value) =>
        new(page.Number(name + " X", value.X, Step), page.Number(name + " Y", value.Y, Step));

    /// <summary>
    /// Clamp throws when its lower bound is above the upper, and the page can set them so; with
    /// least 0.6 and most 0.5, both bounds become 0.6.
    /// </summary>
    private float Held(float tilt, Func<Vec2, float> side) =>
        Math.Clamp(tilt * side(Sensitivity), side(minAccelerationLimit), Math.Max(side(minAccelerationLimit), side(maxAccelerationLimit)));
}
