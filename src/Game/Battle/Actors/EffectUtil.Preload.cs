/// <summary>Makes what the fight will show before it begins: nothing is loaded while arrows fly.</summary>
public static partial class EffectUtil
{
    private const int ArrowsPerSkill = 2;

    private static readonly string[] battleEffects =
    [
        WorkaroundUtil.FullZoomOutEffect, WorkaroundUtil.FullZoomCenterEffect, WorkaroundUtil.HudShotEffect, WorkaroundUtil.HudDangerEffect,
        WorkaroundUtil.NogroggyActive, WorkaroundUtil.NogroggyShot,
    ];

    public static IEnumerator PreloadBattleEffects()
    {
        foreach (var name in GetEffectNamesFromEnemySkills().Concat(GetEffectNamesFromMyTeamSkills()).Concat(GetDrawPadEffects()).Distinct())
            PreloadEffect(name);
        foreach (var name in battleEffects) PreloadEffect(name);
        PreloadArrows();
        yield return null;
    }

    /// <summary>An effect that cannot be made now is only noted, and tried again when it is first shown.</summary>
    public static void PreloadEffect(string effectName)
    {
        if (effectName == "") return;
        try
        {
            var effect = Pools.Spawn(effectName, Bundle).OrNull() ?? throw new EngineException($"{Bundle} has no such template");
            (effect.Get<EffectBase>().OrNull() ?? EffectBase.AttachEffectScript(effect.Owner)).Initialize(effectName);
            Pools.Despawn(effect);
        }
        catch (Exception e)
        {
            BattleLog.LogError("Failed to preload effect\n{0}\n fxName = {1}", e.Message, effectName);
        }
    }

    /// <summary>The numbers that will follow each enemy.</summary>
    public static void PreloadDamageUI3DPanel()
    {
        foreach (var enemy in PlayerManager.I.GetEnemyList()) DamageUIRoot.I.Make3DTrackingPanel(enemy.Creature!.ObjectId, "enemy");
    }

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

    private static IEnumerable<string> GetEffectNamesFromEnemySkills() => EffectsOf(false).Select(effect => effect.Hudhit);

    private static IEnumerable<string> GetEffectNamesFromMyTeamSkills()
    {
        var suffix = WorkaroundUtil.GetEffectPostfix(MonsterPlayerType(Cache.Room.BattleMode));
        return EffectsOf(true).SelectMany(effect => new[] { effect.Hit, effect.Headhit }).Where(name => name != "")
            .Select(name => ComposeEffectName(name, suffix));
    }

    /// <summary>Those of a side's skills, then those of the buffs that its skills leave behind.</summary>
    private static IEnumerable<l_Effect> EffectsOf(bool isMyTeam)
    {
        var skills = Cache.Room.BattlePlayerSkillList!.FindAll(skill => skill.playerId != Cache.Room.Enemy?.playerId == isMyTeam);
        return skills.Select(skill => l_Effect.Find(skill.skillId))
            .Concat(skills.Select(skill => l_Buff.Find(skill.buffId) is { } buff ? l_Effect.Find(buff.EffectId) : null))
            .OfType<l_Effect>();
    }

    /// <summary>What glows on the draw pad while a skill arrow is chosen.</summary>
    private static IEnumerable<string> GetDrawPadEffects() =>
        Cache.Room.Me!.SkillList!.Select(skill => ArrowOf(skill.skillId)?.UiBowEffectName ?? "");

    private static void PreloadArrows()
    {
        foreach (var player in Cache.Room.BattlePlayerList!)
        {
            if (player.Weapon is not { } weapon) continue;
            foreach (var arrows in player.SkillList!.Select(skill => ArrowOf(skill.skillId)).OfType<l_ArrowResource>()
                         .GroupBy(arrow => arrow.GetProjectileAssetName(weapon.weaponCategory)))
                PreloadArrow(arrows.Key, arrows.Count() * ArrowsPerSkill);
        }
    }

    private static void PreloadArrow(string arrowAssetName, int numberOfInstance)
    {
        var made = Enumerable.Range(0, numberOfInstance).Select(_ => Pools.Spawn(arrowAssetName, Bundle)).ToArray();
        foreach (var arrow in made)
            if (arrow) Pools.Despawn(arrow);
    }

    private static l_ArrowResource? ArrowOf(int skillId) => l_ArrowResource.List.Find(arrow => arrow.SkillId == skillId);
}
