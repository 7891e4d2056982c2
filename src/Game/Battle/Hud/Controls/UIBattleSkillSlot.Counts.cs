namespace Game.Battle;

/// <summary>What is left in the slots, and when it can be used again.</summary>
public partial class UIBattleSkillSlot
{
    public enum EffectType { Fire, Ice, Light, Posion, Mandoo, Bab, Spur, Mirror, Shield, ArrowRain }

    /// <summary>One for each <see cref="EffectType"/>; it moves to the slot that is ready again.</summary>
    public SceneObject[] Effects;

    /// <summary>A skill was used. Arrows cool down from their shot on, items from now.</summary>
    public virtual void UpdateSkillData(c_BattlePlayerSkill skill)
    {
        foreach (var slot in skillSlot)
        {
            if (slot.SkillId == 0 || slot.SkillIndex != skill.slotId) continue;
            slot.TakeCounts(skill);
            if (slot.Type == SkillSlotType.Item) StartCoolTime(skill.skillId);
            slot.ShowLimit();
        }
    }

    public virtual void StartCoolTime(long skillId)
    {
        if (Cache.Room.Me?.SkillList?.Find(row => row.skillId == skillId) is not { } skill) return;
        foreach (var (i, slot) in skillSlot.Index())
        {
            if (slot.SkillId != skillId) continue;
            slot.ReadyForFire = false;
            slot.CoolTime.StartCoolTime(i);
            slot.TakeCounts(skill);
        }
    }

    public void ReduceCoolTime(float seconds)
    {
        foreach (var slot in skillSlot)
            if (slot.SkillId != 0) slot.CoolTime.ReduceCollTime(seconds);
    }

    public void CoolTimeEndCallback(int position)
    {
        var slot = skillSlot[position];
        Reopen(slot);
        slot.ReadyForFire = true;
        if (slot.LimitCountObject.IsActive) return;
        var effect = Effects[(int)EffectOf(slot.SkillId)];
        effect.Transform.MoveUnder(slot.Transform, false);
        effect.Transform.LocalPosition = Vec3.Zero;
        effect.Restart();
    }

    /// <summary>The player has won or lost health or shield; slots that cool down or are used up stay as they are.</summary>
    public void SetItemSlotOn(int health, int shield)
    {
        foreach (var slot in skillSlot)
            if ((slot.SkillCount > 0 || slot.SkillId == SkillIds.LeagueShield) && !slot.CoolTime.IsPlayCoolTime)
                Judge(slot, health, shield);
    }

    public void SetRevival(BattleRevivalResult result)
    {
        foreach (var slot in skillSlot)
        {
            if (result.Skills.Find(skill => skill.skillId == slot.SkillId) is not { } skill) continue;
            slot.TakeCounts(skill);
            if (Cache.Room.Me!.Ability!.CalcHealth != result.Status.health) continue;
            slot.LimitCountObject.IsActive = false;
            slot.CoolTime.StopCoolTime();
        }
        SetItemSlotOn(result.Status.health, result.Status.shield);
    }

    /// <summary>For developers: three more of everything.</summary>
    public void SetSkillInf()
    {
        foreach (var slot in skillSlot)
        {
            if (slot.SkillId == 0 || Cache.Room.Me!.SkillList!.Find(row => row.slotId == slot.SkillIndex) is not { } skill) continue;
            skill.skillCount = skill.skillCountForSurvival = 3;
            slot.TakeCounts(skill);
            slot.LimitCountObject.IsActive = false;
            Reopen(slot);
        }
    }

    /// <summary>For developers; cool-times that run keep what is left of them.</summary>
    public void SetSkillCoolTimeZero()
    {
        foreach (var slot in skillSlot) slot.CoolTime.coolTime = 0.1f;
    }

    /// <summary>Food that would not help waits for the next wound, and keeps its look until then.</summary>
    private static void Reopen(SkillSlot slot)
    {
        var (state, full) = (Cache.Room.Me!.Status!, Cache.Room.Me.Ability!);
        if (slot.SkillId != SkillIds.Dumpling || state.health != full.CalcHealth)
            Judge(slot, state.health, state.shield);
    }

    private static void Judge(SkillSlot slot, int health, int shield)
    {
        slot.SetUsable(IsOfUse(slot.SkillId, health, shield));
        // A dumpling may be of use again, but rice mends no broken shield.
        if (slot.SkillId is not (SkillIds.LeagueShield or SkillIds.RiceBall)) return;
        slot.IsTooLate = !slot.IsOpen && shield < 1;
        slot.ShowLimit();
    }

    /// <summary>Healing is of use only to who has lost something, and not all of it.</summary>
    internal static bool IsOfUse(int skillId, int health, int shield)
    {
        var full = Cache.Room.Me!.Ability!;
        return skillId switch
        {
            SkillIds.Dumpling => health > 0 && health != full.CalcHealth,
            SkillIds.RiceBall => shield > 0 && shield != full.CalcShield,
            // A broken one stays broken. Against a living opponent the server may still let it stop an arrow, but nobody asks in a replay.
            SkillIds.LeagueShield => shield > 0 || !Rpc.I.IsLocalBattleRule && !ReplayManager.I.IsReplayMode,
            _ => true,
        };
    }

    private static EffectType EffectOf(int skillId) => skillId switch
    {
        SkillIds.Electric => EffectType.Light,
        SkillIds.Ice => EffectType.Ice,
        SkillIds.Poison => EffectType.Posion,
        SkillIds.Dumpling => EffectType.Mandoo,
        SkillIds.RiceBall => EffectType.Bab,
        SkillIds.Spur => EffectType.Spur,
        SkillIds.Clone => EffectType.Mirror,
        SkillIds.Shield or SkillIds.LeagueShield => EffectType.Shield,
        SkillIds.ArrowRain => EffectType.ArrowRain,
        _ => EffectType.Fire,
    };
}
