namespace Game.Battle;

/// <summary>What the monster's clips do to the player's view. Their numbers are tenths.</summary>
public sealed partial class MonsterFragileSystem
{
    private const float BlurFadeSeconds = 0.4f;

    /// <param name="name">"Head/8": towards the first object with that in its name, for 0.8 seconds; for one without a number.</param>
    public void RadialEffect(string name)
    {
        var words = name.Split('/');
        var target = Array.Find(this.AllBelow<Transform>(), part => part.Owner.Name.Contains(words[0]));
        if (target && Tenths(words.ElementAtOrDefault(1) ?? "10") is { } seconds)
            MainCamera.I.SetRadialBlur(target, seconds, BlurFadeSeconds);
        else BattleLog.LogError("{0}: '{1}' names no object and time", Owner.Name, name);
    }

    /// <param name="name">"5/20": half as strong as a trembling aim, and twice as long.</param>
    public void ShakeEffect(string name)
    {
        if (name.Split('/') is [var first, var second, ..] && Tenths(first) is { } power && Tenths(second) is { } length)
            CameraEffect.I.StartShake(ShakeStyle.UnstableAim, power, timeLimitScale: length);
    }

    private static float? Tenths(string number) => int.TryParse(number, out var tenths) ? tenths * 0.1f : null;
}
