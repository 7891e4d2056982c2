namespace Game.Battle;

/// <summary>
/// The glow by which a player finds an open spot of a large monster; smaller monsters have none. It is as large as the spot and lies
/// on the side of it that he sees, where fur and plates do not cover it.
/// </summary>
public sealed class MarkEffect : Component
{
    private Collider? spot;

    /// <param name="name">Without the ending for the size of the model.</param>
    public static MarkEffect? Show(string name, Component model, Collider spot)
    {
        if (SuffixOf(model) is not { } suffix
            || Pools.Spawn(name + suffix, SystemResourcePath.SceneBattleAssetBundle, spot.Transform) is var made && !made)
            return null;
        var effect = made.Owner.GetOrAdd<MarkEffect>();
        effect.spot = spot;
        return effect;
    }

    public static void Preload(string name, Component model)
    {
        if (SuffixOf(model) is { } suffix) EffectUtil.Preload(name + suffix);
    }

    public void Hide()
    {
        foreach (var particles in this.AllBelow<Particles>(true)) particles.Clear();
        Pools.Despawn(Transform);
    }

    protected override void OnLateFrame()
    {
        if (!spot || spot is not SphereCollider ball || Camera.Main is var eyes && !eyes) return;
        var middle = ball.Transform.ToWorld(ball.Centre);
        Transform.LocalScale = Vec3.One * ball.Radius;
        Transform.Position = middle + (eyes.Transform.Position - middle).Normalised * Transform.WorldScale.Y;
    }

    private static string? SuffixOf(Component model) => model.Get<PlayerComposition>().OrNull()?.sizeType switch
    {
        CharacterSizeType.Ctype => "_C",
        CharacterSizeType.Dtype => "_D",
        _ => null,
    };
}
