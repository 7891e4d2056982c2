namespace Game.Battle;

/// <summary>Shows the special options of equipment. An effect that loops stays until its option has ended as often as it began.</summary>
public sealed class SpOptEffectUtility : Singleton<SpOptEffectUtility>
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;

    private readonly List<SpOptEffectItem> CreatedEffects = [];

    /// <summary>None for an option that shows nothing.</summary>
    public static l_EffectTrigger? TriggerOf(int specialOptionId) =>
        l_SpecialOption.Find(specialOptionId) is { } option ? l_EffectTrigger.Find(option.EffectTriggerId) : null;

    /// <summary>What the options of this battle can show, an option a frame.</summary>
    public static IEnumerator SpecialoptionPreLoad()
    {
        foreach (var option in Cache.Room.BattlePlayerSpecialOptionList ?? [])
        {
            if (TriggerOf(option.SpecialID) is not { } row) continue;
            string[] names =
            [
                row.ShotHUD, row.Shot3D, row.HitHud, row.Hit3D, row.MissHud, row.Miss3D,
                row.UseSkillHUD, row.UseSkill3D, row.UseItemHUD, row.UseItem3D, row.PullingEndHUD, row.PullingEnd3D,
                row.EnemyShotHUD, row.EnemyShot3D, row.EnemyHitHud, row.EnemyHit3D, row.EnemyMissHud, row.EnemyMiss3D,
                row.EnemyUseSkillHUD, row.EnemyUseSkill3D, row.EnemyUseItemHUD, row.EnemyUseItem3D,
                row.EnemyPullingEndHUD, row.EnemyPullingEnd3D,
            ];
            foreach (var name in names) EffectUtil.Preload(name);
            yield return null;
        }
        yield return null;
    }

    /// <summary>It moves with <paramref name="root"/>, from where <paramref name="place"/> is now.</summary>
    public void PlayEffect(string effectName, int specialOptionId, long playerId, Transform root, Transform place, long skillInstanceId)
    {
        try
        {
            if (Play(effectName, specialOptionId, playerId, skillInstanceId, root, true) is var item && item)
                item.Transform.Position = place.Position;
        }
        catch (EngineException fault)
        {
            // A body that has gone must not cost the rest of the notice.
            EngineLog.Write(fault);
        }
    }

    public void PlayHudEffect(string effectName, int specialOptionId, long playerId, long skillInstanceId) =>
        Play(effectName, specialOptionId, playerId, skillInstanceId, DamageUIRoot.I.EffectTrans, false);

    /// <summary>The option has begun once more, and shows nothing new.</summary>
    public void HoldEffect(int specialOptionId, long playerId)
    {
        foreach (var item in EffectsOf(specialOptionId, playerId))
            if (item.IsShown) item.DeleteCount++;
    }

    public void StopEffect(int specialOptionId, long playerId)
    {
        foreach (var item in EffectsOf(specialOptionId, playerId))
            if (item.IsShown && --item.DeleteCount < 1) item.Owner.IsActive = false;
    }

    /// <summary>All that this player's options show, whether they go on or not.</summary>
    public void HideEffects(long playerId)
    {
        foreach (var item in CreatedEffects)
            if (item && item.PlayerID == playerId) item.Owner.IsActive = false;
    }

    /// <summary>Their objects go with the scene.</summary>
    public void ClearEffect() => CreatedEffects.Clear();

    /// <returns>None when nothing new is shown.</returns>
    private SpOptEffectItem? Play(string effectName, int optionId, long playerId, long skillInstanceId, Transform parent, bool mayTakeOver)
    {
        if (effectName == "") return null;
        var own = EffectsOf(optionId, playerId);
        if (own.Find(item => item.IsShown && item.SkillInstancedID == skillInstanceId) is var same && same)
        {
            same.DeleteCount++;
            return null;
        }

        var chosen = own.Find(item => item.EffectName == effectName && (!item.IsShown || mayTakeOver && item.isLoopEffect)).OrNull()
            ?? Create(effectName, optionId, playerId);
        if (chosen == null) return null;
        chosen.Transform.MoveUnder(parent, false);
        SceneObjectAllocator.InitializeTransform(chosen.Transform, false);
        chosen.SkillInstancedID = skillInstanceId;
        if (chosen.IsShown) chosen.DeleteCount++;
        else chosen.PlayEffect();
        return chosen;
    }

    private SpOptEffectItem? Create(string effectName, int optionId, long playerId)
    {
        if (Pools.Spawn(effectName, Bundle) is var place && !place) return null;
        var item = place.Owner.GetOrAdd<SpOptEffectItem>();
        item.EffectName = effectName;
        item.SpecialOptionID = optionId;
        item.PlayerID = playerId;
        item.Owner.IsActive = false;
        CreatedEffects.Add(item);
        return item;
    }

    private List<SpOptEffectItem> EffectsOf(int optionId, long playerId) =>
        CreatedEffects.FindAll(item => item && item.SpecialOptionID == optionId && item.PlayerID == playerId);
}
