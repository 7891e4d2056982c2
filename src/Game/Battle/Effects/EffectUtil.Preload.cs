namespace Game.Battle;

using static WorkaroundUtil;

/// <summary>Makes what the fight will show before it begins: nothing is loaded while arrows fly.</summary>
public static partial class EffectUtil
{
    private const int ArrowsPerSkill = 3, ArrowsPerSkillOfAPair = 4;
    /// <summary>The arrows of four riders strike together.</summary>
    private const int EffectsForAParty = 3;

    private static readonly string[] battleEffects =
    [
        GetVehicleAccelerationEffectName(true), GetVehicleAccelerationEffectName(false), PvpPartsDestroyEffect, RemoteStunEffect,
        FullZoomOutEffect, FullZoomCenterEffect, HudShotEffect, HudDangerEffect, BossLightningHudEffect, NogroggyActive, NogroggyShot,
        EnemyNogroggyShot,
    ];

    public static IEnumerator PreloadBattleEffects()
    {
        PreloadSkillEffects();
        if (Cache.Room.BattleMode.IsVersus())
        {
            PreloadAll([PvpWeakPointEffect, PvpWeakPointHitEffect, SummonHumanEnemyEffect]);
            PreloadSpurEffectIfExist();
        }
        else PreloadPveEffects();
        PreloadAll(battleEffects);
        Preload("FX_partsbirth");
        Preload("FX_partsrun");
        PreloadArrows();
        yield return null;
    }

    /// <summary>Once the actors stand; an enemy a frame.</summary>
    public static IEnumerator PreloadMonsterEffects()
    {
        foreach (var enemy in PlayerManager.I.GetEnemyList().ToArray())
        {
            if (enemy.Creature!.CanDissolve) PreloadEffect(DissolveEffect);
            yield return null;
        }
    }

    /// <summary>An effect that cannot be made now is only noted, and tried again when it is first shown.</summary>
    public static void PreloadEffect(string effectName) => Preload(effectName, effect =>
        (effect.Get<EffectBase>().OrNull() ?? EffectBase.AttachEffectScript(effect.Owner)).Initialize(effectName));

    /// <summary>For what is shown without the <see cref="EffectPlayer"/>.</summary>
    public static void Preload(string effectName) => Preload(effectName, null);

    /// <summary>The numbers that will follow each enemy.</summary>
    public static void PreloadDamageUI3DPanel()
    {
        foreach (var enemy in PlayerManager.I.GetEnemyList()) DamageUIRoot.I.Make3DTrackingPanel(enemy.Creature!.ObjectId, "enemy");
        foreach (var clone in PlayerManager.I.GetSumonList()) DamageUIRoot.I.Make3DTrackingPanel(clone.Creature!.ObjectId, "summon");
    }

    /// <summary>The opponent's items as they show on him, all others as they show before the player's own eyes.</summary>
    public static void PreloadItemEffects() => PreloadAll(
        from item in Cache.Room.BattlePlayerItemList
        let effect = l_Effect.Find(item.skillId)
        where effect is not null
        from name in Cache.Room.IsEnemy(item.playerId)
            ? GetEffectsOnRemotePlayer(effect, MonsterPlayerType(Cache.Room.BattleMode))
            : [effect.Hudhit]
        select name);

    /// <summary>The kind of body that the player shoots at.</summary>
    /// <exception cref="ArgumentException">There is nobody to shoot at in this mode.</exception>
    public static TheBasePlayer.PlayerType MonsterPlayerType(BattleMode mode) => mode switch
    {
        BattleMode.PvP or BattleMode.Survival => TheBasePlayer.PlayerType.PLAYER,
        BattleMode.AType => TheBasePlayer.PlayerType.MONSTER_A,
        BattleMode.BType => TheBasePlayer.PlayerType.MONSTER_B,
        BattleMode.CType => TheBasePlayer.PlayerType.MONSTER_C,
        BattleMode.DType => TheBasePlayer.PlayerType.MONSTER_D,
        _ => throw new ArgumentException($"Invalid Battle Mode:{mode}"),
    };

    /// <summary>Those of both sides, and what glows on the draw pad while a skill arrow is chosen.</summary>
    private static void PreloadSkillEffects()
    {
        var me = Cache.Room.Me!;
        var onPad = ArrowsOf(me).Select(arrow =>
            l_ArrowResource.SelectByWeaponCategory(me.Weapon!.weaponCategory, arrow.UiBowEffectName, arrow.UiCrossbowEffectName));
        PreloadAll([.. GetEffectNamesFromEnemySkills(), .. GetEffectNamesFromMyTeamSkills(), .. onPad]);
    }

    private static void PreloadSpurEffectIfExist() => PreloadAll(
        from skill in Cache.Room.BattlePlayerSkillList
        where skill.function == SkillFunction.SpurItemEffect
        select Cache.Room.IsMe(skill.playerId) ? HudSpurEffect : RemoteSpurEffect);

    private static void PreloadPveEffects()
    {
        if (Cache.Room.BattleMode is not (BattleMode.CType or BattleMode.DType)) return;
        var suffix = GetEffectPostfix(MonsterPlayerType(Cache.Room.BattleMode));
        PreloadAll(new[] { WeakPointHit, SkillCancelHit, SkillCancelBreak, PartsHit }
            .Select(setting => ComposeEffectName(NameIn(setting), suffix)));
    }

    /// <summary>As the player sees them on himself, and on his allies.</summary>
    private static IEnumerable<string> GetEffectNamesFromEnemySkills() => EffectsOf(false).SelectMany(effect =>
        (Cache.Room.AllyList.Count > 0 ? GetEffectsOnRemotePlayer(effect, TheBasePlayer.PlayerType.PLAYER) : []).Prepend(effect.Hudhit));

    private static IEnumerable<string> GetEffectNamesFromMyTeamSkills() =>
        EffectsOf(true).SelectMany(effect => GetEffectsOnRemotePlayer(effect, MonsterPlayerType(Cache.Room.BattleMode)));

    private static IEnumerable<string> GetEffectsOnRemotePlayer(l_Effect effect, TheBasePlayer.PlayerType remotePlayerType) =>
        new[] { effect.Hit, effect.Headhit }
            .Where(name => name != "").Select(name => ComposeEffectName(name, GetEffectPostfix(remotePlayerType)));

    /// <summary>Those of a side's skills, then those of the buffs that its skills leave behind.</summary>
    private static IEnumerable<l_Effect> EffectsOf(bool isMyTeam)
    {
        var skills = Cache.Room.BattlePlayerSkillList!.FindAll(skill => Cache.Room.IsEnemy(skill.playerId) != isMyTeam);
        return skills.Select(skill => l_Effect.Find(skill.skillId))
            .Concat(skills.Select(skill => l_Buff.Find(skill.buffId) is { } buff ? l_Effect.Find(buff.EffectId) : null))
            .OfType<l_Effect>();
    }

    private static void PreloadArrows()
    {
        var wanted =
            from player in Cache.Room.BattlePlayerList
            where player.Weapon is not null
            from arrow in ArrowsOf(player)
            let category = player.Weapon!.weaponCategory
            group category == ItemSubCategory.HandCrossbow ? ArrowsPerSkillOfAPair : ArrowsPerSkill
            by arrow.GetProjectileAssetName(category);
        foreach (var counts in wanted) PreloadArrow(counts.Key, counts.Sum());
    }

    private static void PreloadArrow(string arrowAssetName, int numberOfInstance)
    {
        var made = Enumerable.Range(0, numberOfInstance).Select(_ => Pools.Spawn(arrowAssetName, Bundle)).ToArray();
        foreach (var arrow in made)
            if (arrow) Pools.Despawn(arrow);
    }

    private static IEnumerable<l_ArrowResource> ArrowsOf(c_BattlePlayer player) =>
        player.SkillList!.Select(skill => l_ArrowResource.Find(skill.skillId)).OfType<l_ArrowResource>();

    private static void PreloadAll(IEnumerable<string> effectNames)
    {
        foreach (var name in effectNames.Distinct()) PreloadEffect(name);
    }

    private static void Preload(string effectName, Action<Transform>? prepare)
    {
        if (effectName == "") return;
        try
        {
            var made = new Transform[Cache.Room.AllyList.Count > 0 ? EffectsForAParty : 1];
            foreach (ref var effect in made.AsSpan())
            {
                effect = Pools.Spawn(effectName, Bundle).OrNull() ?? throw new EngineException($"{Bundle} has no such template");
                prepare?.Invoke(effect);
            }
            foreach (var effect in made) Pools.Despawn(effect);
        }
        catch (Exception e)
        {
            BattleLog.LogError("Failed to preload effect\n{0}\n fxName = {1}", e.Message, effectName);
        }
    }
}
