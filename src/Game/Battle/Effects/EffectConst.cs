namespace Game.Battle;

/// <summary>The children of an effect that lasts.</summary>
public static class EffectConst
{
    public const string BIRTH_NAME = "Birth", RUN_NAME = "Run", DEATH_NAME = "Death";
}
