/// <summary>What a monster throws or shoots.</summary>
public sealed class ProjectileEffectData : Component
{
}
