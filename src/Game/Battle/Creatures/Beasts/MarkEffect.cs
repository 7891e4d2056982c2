namespace Game.Battle;

/// <summary>The glow by which a player finds an open spot of a large monster. Smaller monsters have none.</summary>
internal static class MarkEffect
{
    /// <param name="name">Without the ending for the size of the model.</param>
    public static Transform? Show(string name, Component model, Collider spot) =>
        SuffixOf(model) is { } suffix ? Pools.Spawn(name + suffix, "scenebattle.assetbundle", spot.Transform) : null;

    public static void Preload(string name, Component model)
    {
        if (SuffixOf(model) is { } suffix) EffectUtil.Preload(name + suffix);
    }

    public static void Hide(Transform? effect)
    {
        if (!effect) return;
        foreach (var particles in effect.AllBelow<Particles>(true)) particles.Clear();
        Pools.Despawn(effect);
    }

    private static string? SuffixOf(Component model) => model.Get<PlayerComposition>().OrNull()?.sizeType switch
    {
        CharacterSizeType.Ctype => "_C",
        CharacterSizeType.Dtype => "_D",
        _ => null,
    };
}
