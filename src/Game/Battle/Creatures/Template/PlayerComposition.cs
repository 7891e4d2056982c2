namespace Game.Battle;

/// <summary>What kind of model this is.</summary>
public sealed class PlayerComposition : Component
{
    public CharacterSizeType sizeType;
    public PlayerTemplateType templateType;
    /// <summary>It has a movement for dying.</summary>
    public bool hasDeath;
}

public enum PlayerTemplateType { None, Mob, MobRider, MobVehicle, Boss, PlayerHuman, PlayerVehicle, HUD }
