namespace Game.Battle;

/// <summary>Makes the clips by which the parts of a number in pictures jump in, one after the other, and are gone a second later.</summary>
public static class AnimationClipMaker
{
    public static Clip CreateMyHitUIClip() => Clip.Make("");

    /// <param name="source">Is filled; none: a new one.</param>
    public static void SetDamageTextUIClip(Transform animationTm, Clip? source) =>
        Fill(animationTm, source, "UIHitDamage", new("Damage", 0, 0.05f, 4, 0), new("PlusDamage", 0.05f, 0.1f, 4, 0));

    /// <inheritdoc cref="SetDamageTextUIClip"/>
    public static void SetCriticalDamageTextUIClip(Transform animationTm, Clip? source) => Fill(animationTm, source, "UIHitCriticalDamage",
        new("DamageText", 0, 0.05f, 4, 0), new("CriticalDamage", 0.07f, 0.13f, 4, 0.07f), new("PlusDamage", 0.2f, 0.25f, 2.5f, 0.2f));

    private static void Fill(Transform owner, Clip? clip, string name, params Jump[] jumps)
    {
        clip = clip.OrNull() ?? CreateMyHitUIClip();
        foreach (var jump in jumps)
        {
            var shrink = Curve.Straight(jump.From, jump.Scale, jump.Until, 1);
            clip.SetCurve(jump.Child, typeof(Transform), "localScale.x", shrink);
            clip.SetCurve(jump.Child, typeof(Transform), "localScale.y", shrink);
            clip.SetCurve(jump.Child, typeof(SceneObject), "m_IsActive", Curve.Straight(jump.ShownAt, 1, 1, 0));
        }
        owner.Owner.Require<ClipPlayer>().AddClip(clip, name);
    }

    /// <summary>A child shrinks from a scale to its own size between two moments.</summary>
    private readonly record struct Jump(string Child, float From, float Until, float Scale, float ShownAt);
}
