namespace Engine;

/// <summary>A service of phones that no desktop has: calls are accepted, nothing is stored or sent.</summary>
public sealed class AbsentPort(string what)
{
    public bool IsAvailable => false;

    /// <param name="refused">Hears why nothing came of it, at the beginning of the next frame.</param>
    public void Ask(Action<string> refused) => Ports.Answer(() => refused($"{what} is not available on this computer"));
}

public static class Ports
{
    public static readonly AbsentPort Billing = new("The store"), Payment = new("Payment"), Identity = new("This sign-in"),
        PushNotices = new("Push"), Motor = new("Vibration"), TiltSensor = new("The tilt sensor");

    /// <summary>Gives an answer at the beginning of the next frame: callers store their state after the call.</summary>
    public static void Answer(Action answer) => World.Current.Side.HandOver(answer);
}
