namespace Game.Battle;

/// <summary>Starts effects, shares those that last, and puts them back when they are over.</summary>
public sealed class EffectPlayer : ComponentSingleton<EffectPlayer>
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;

    /// <summary>Those that last, by name and target.</summary>
    private readonly Dictionary<string, EffectTriad> activeEffects = [];
    private readonly Dictionary<string, EffectBase> activeEffectOnes = [];
    private int uniqueEffectOneId = 1;

    public static string MakeKey(string name, long instanceId) => $"{name}:{instanceId}";

    /// <summary>None for an empty or unknown name.</summary>
    /// <param name="suffix">For the form that fits the target.</param>
    /// <param name="offset">From the parent, along the world's axes.</param>
    /// <param name="instanceId">Effects that last are shared by all who start them with the same id.</param>
    public Transform? StartEffect(string effectName, Transform? parent, string suffix, Vec3 offset, long instanceId)
    {
        if (effectName == "") return null;
        var key = MakeKey(effectName + suffix, instanceId);
        if (activeEffects.TryGetValue(key, out var running) && running)
        {
            running.AddPlayCount();
            return running.Transform;
        }
        try
        {
            return Begin(effectName + suffix, parent, offset, key);
        }
        catch (EngineException e)
        {
            EngineLog.Write(LogKind.Warning, $"{effectName}{suffix}: {e.Message}");
            return null;
        }
    }

    public Transform? TryStartEffect(string effectName, Transform? parent, string suffix, Vec3 offset, long instanceId) =>
        StartEffect(effectName, parent, suffix, offset, instanceId);

    /// <summary>In front of the player's own eyes.</summary>
    public void StartHUDEffect(string effectName)
    {
        if (effectName != "") StartEffect(effectName, DamageUIRoot.I.EffectTrans, "", Vec3.Zero, 0);
    }

    /// <summary>Lets an effect that lasts fade, once all who started it have ended it.</summary>
    public void EndEffect(string effectName, string suffix, long instanceId)
    {
        var key = MakeKey(effectName + suffix, instanceId);
        if (!activeEffects.TryGetValue(key, out var effect) || effect.ReleasePlayCount() >= 1) return;
        activeEffects.Remove(key);
        if (effect) StartRoutine(effect.EndEffect());
    }

    public void TryEndEffect(string effectName, string suffix, long instanceId) => EndEffect(effectName, suffix, instanceId);

    public bool IsEffectActive(string effectName, string suffix, long instanceId) =>
        activeEffects.ContainsKey(MakeKey(effectName + suffix, instanceId));

    public void StopAllEffectOne()
    {
        foreach (var effect in activeEffectOnes.Values.ToArray())
            if (effect) StartRoutine(effect.EndEffect());
        activeEffectOnes.Clear();
    }

    /// <summary>The battle is over.</summary>
    public void ForceDestroy()
    {
        foreach (var effect in activeEffects.Values.Concat(activeEffectOnes.Values).ToArray())
            if (effect) effect.ForceDestroy();
        activeEffects.Clear();
        activeEffectOnes.Clear();
        StopRoutines();
    }

    private Transform? Begin(string name, Transform? parent, Vec3 offset, string key)
    {
        var place = Pools.Spawn(name, Bundle, parent);
        if (!place) return null;
        place.LocalScale = Vec3.One;
        if (parent && offset != Vec3.Zero) place.Position = parent.Position + offset;
        var effect = place.Get<EffectBase>().OrNull() ?? EffectBase.AttachEffectScript(place.Owner);
        if (effect is EffectTriad lasting) activeEffects[effect.KeyName = key] = lasting;
        else activeEffectOnes[effect.KeyName = $"{key}{uniqueEffectOneId++}"] = effect;
        effect.onFinished += PutBack;
        StartRoutine(effect.StartEffect());
        return place;
    }

    /// <summary>Its key may belong to a newer one already.</summary>
    private void PutBack(EffectBase effect)
    {
        if (activeEffects.GetValueOrDefault(effect.KeyName) == effect) activeEffects.Remove(effect.KeyName);
        if (activeEffectOnes.GetValueOrDefault(effect.KeyName) == effect) activeEffectOnes.Remove(effect.KeyName);
        // The pool outlives the battle, and would keep all of it in memory.
        effect.onFinished -= PutBack;
        Pools.Despawn(effect.Transform);
    }
}
