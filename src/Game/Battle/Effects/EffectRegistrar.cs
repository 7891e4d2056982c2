namespace Game.Battle;

public enum EFFECT_EVENT
{
    INVALID, ENEMY_HIT_BODY, ENEMY_HIT_BODY_FIRE, ENEMY_HIT_BODY_ICE, ENEMY_HIT_BODY_LIGHTENING,
    ENEMY_HIT_HEAD = 50, ENEMY_HIT_HEAD_FIRE, ENEMY_HIT_HEAD_ICE, ENEMY_HIT_HEAD_LIGHTENING,
    ENEMY_DEBUFF_FIRE = 100, ENEMY_DEBUFF_ICE, ENEMY_DEBUFF_LIGHTENING, ENEMY_BREAK_SHIELD = 200, ENEMY_HEAL,
    PLAYER_HIT = 1000, PLAYER_HIT_FIRE, PLAYER_HIT_ICE, PLAYER_HIT_LIGHTENING,
    PLAYER_DEBUFF_FIRE = 1100, PLAYER_DEBUFF_ICE, PLAYER_DEBUFF_LIGHTENING,
    PLAYER_BREAK_SHIELD = 1200, PLAYER_DANGER_STATE, PLAYER_SHOOT, PLAYER_HEAL, PLAYER_BLUE = 1300, PLAYER_RED,
}

/// <summary>The effects of a scene that has its own for what happens in a fight. The tables name those of all others.</summary>
public sealed class EffectRegistrar : ComponentSingleton<EffectRegistrar>
{
    public EventEffect[] MappingData = [];

    /// <summary>The last of several names is never drawn.</summary>
    /// <exception cref="EngineException">The scene has none for it.</exception>
    public string FindEffect(EFFECT_EVENT happened)
    {
        var effect = Array.Find(MappingData, one => one.Event == happened)
            ?? throw new EngineException($"Effect Event Not Found ({happened})");
        return effect.RandomPrefabName is { Length: > 0 } names
            ? names[EngineRandom.Range(0, Math.Max(1, names.Length - 1))]
            : effect.PrefabName;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) SavedObjectUtil.CallDontDestoryOnLoad(this);
    }

    [Filled]
    public sealed class EventEffect
    {
        public EFFECT_EVENT Event;
        public string PrefabName = "";
        public string[] RandomPrefabName = [];
    }
}
