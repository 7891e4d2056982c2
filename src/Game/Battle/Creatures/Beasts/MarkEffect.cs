namespace Game.Battle;

/// <summary>The glow by which a player finds an open spot of a large monster.</summary>
internal static class MarkEffect
{
    /// <param name="name">Without the ending for the monster's size.</param>
    /// <returns>None on smaller monsters.</returns>
    public static Transform? Show(string name, Component model, Collider spot) => model.Get<PlayerComposition>().OrNull()?.sizeType switch
    {
        CharacterSizeType.Ctype => Pools.Spawn(name + "_C", "scenebattle.assetbundle", spot.Transform),
        CharacterSizeType.Dtype => Pools.Spawn(name + "_D", "scenebattle.assetbundle", spot.Transform),
        _ => null,
    };

    public static void Hide(Transform? effect)
    {
        if (!effect) return;
        foreach (var particles in effect.AllBelow<Particles>(true)) particles.Clear();
        Pools.Despawn(effect);
    }
}
