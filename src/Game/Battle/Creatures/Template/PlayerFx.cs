namespace Game.Battle;

/// <summary>How the effects below a creature's model play.</summary>
public sealed class PlayerFx : Component
{
    public MonsterFxData[] fxs = [];
}
