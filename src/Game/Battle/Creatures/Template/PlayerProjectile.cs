namespace Game.Battle;

/// <summary>Marks the model of something that flies.</summary>
public sealed class PlayerProjectile : Component;
