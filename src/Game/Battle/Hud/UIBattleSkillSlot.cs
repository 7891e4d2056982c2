/// <summary>The skill arrows and items in reach. An arrow is chosen for the next shot; an item is used at once.</summary>
public sealed class UIBattleSkillSlot : Component
{
    /// <summary>Position n holds what the player carries in slot n + 1.</summary>
    public SkillSlot[] skillSlot;

    /// <summary>With the slot of the arrow that is to lie on the string; 0 for the plain one.</summary>
    public event Action<int>? OnSkillActive;

    public int ActiveSkillIndex { get; private set; }

    private static UIArrowLoader? Loader => BattleUIManager.I.ArrowLoader;

    public void UpdateSkillList(List<c_BattlePlayerSkill>? skills)
    {
        for (var i = 0; i < skillSlot.Length; i++)
        {
            skillSlot[i].Fill(skills?.Find(skill => skill.slotId == i + 1));
            if (l_Effect.Find(skillSlot[i].SkillId) is { } effect) EffectUtil.PreloadEffect(effect.Hudhit);
        }
        if (Loader is var loader && loader) loader.UpdateDefaultResourceData(skills?.Find(skill => skill.slotId == 0));
    }

    /// <summary>The nth arrow or item, by a key.</summary>
    public void Click(SkillSlot.SkillSlotType type, int place)
    {
        if (!Owner.IsActive) return;
        var slots = Array.FindAll(skillSlot, slot => slot.SkillId != 0 && slot.Type == type);
        if (place < slots.Length) ClickEvent(slots[place]);
    }

    public void ClickEvent(SkillSlot slot)
    {
        if (BattleTutorial.I.TutorialStart || Cache.Status.IsPVEEctype || BattleUIManager.I.LockSkillSlot) return;
        if (slot.SkillCount < 1 || slot.CoolTime.IsPlayCoolTime) return;
        if (slot.Type == SkillSlot.SkillSlotType.Skill)
        {
            if (!BattleUIManager.I.IsPulling) ActiveSkill(slot.IsChosen ? 0 : slot.SkillIndex);
        }
        else if (slot.IsOpen)
        {
            slot.IsOpen = false;
            BattleUIManager.I.TouchItemSlot(slot.SkillIndex);
        }
    }

    /// <param name="index">0 for the plain arrow.</param>
    public void ActiveSkill(int index)
    {
        if (index == ActiveSkillIndex) return;
        ActiveSkillIndex = index;
        var chosen = index == 0 ? null : Array.Find(skillSlot, slot => slot.SkillIndex == index);
        foreach (var slot in skillSlot) slot.IsChosen = slot == chosen;
        if (Loader is var loader && loader) loader.ChangeArrowLoader(chosen ? l_ArrowResource.Find(chosen.SkillId) : null);
        OnSkillActive?.Invoke(chosen ? index : 0);
    }

    public void ResetSkillClick()
    {
        if (Array.Exists(skillSlot, slot => slot.IsChosen)) ActiveSkill(0);
    }

    /// <summary>A skill was used. Arrows cool down from their shot on, items from now.</summary>
    public void UpdateSkillData(c_BattlePlayerSkill skill)
    {
        foreach (var slot in skillSlot)
        {
            if (slot.SkillId == 0 || slot.SkillIndex != skill.slotId) continue;
            slot.ShowCount(skill);
            if (slot.Type == SkillSlot.SkillSlotType.Item) StartCoolTime(skill.skillId);
            slot.LimitCountObject.IsActive = slot.SkillCount < 1;
        }
    }

    public void StartCoolTime(int skillId)
    {
        if (Cache.Room.Me?.SkillList?.Find(row => row.skillId == skillId) is not { } skill) return;
        for (var i = 0; i < skillSlot.Length; i++)
        {
            if (skillSlot[i].SkillId != skillId) continue;
            skillSlot[i].CoolTime.StartCoolTime(i);
            skillSlot[i].ShowCount(skill);
        }
    }

    public void ReduceCoolTime(float seconds)
    {
        foreach (var slot in skillSlot)
            if (slot.SkillId != 0) slot.CoolTime.ReduceCollTime(seconds);
    }

    public void SetItemSlotOn(c_BattleFiredSkill hit) => SetItemSlotOn(hit.targetHealth, hit.targetShield);

    /// <summary>The player has won or lost health or shield; slots that cool down or are used up stay as they are.</summary>
    public void SetItemSlotOn(int health, int shield)
    {
        foreach (var slot in skillSlot)
            if (slot.SkillId != 0 && slot.SkillCount > 0 && !slot.CoolTime.IsPlayCoolTime) slot.SetUsable(IsOfUse(slot.SkillId, health, shield));
    }

    public void SetRevival(BattleRevivalResult result)
    {
        foreach (var slot in skillSlot)
        {
            if (result.Skills.Find(skill => skill.skillId == slot.SkillId) is not { } skill) continue;
            slot.ShowCount(skill);
            if (Cache.Room.Me!.Ability!.CalcHealth != result.Status.health) continue;
            slot.CoolTime.StopCoolTime();
            slot.LimitCountObject.IsActive = false;
        }
        SetItemSlotOn(result.Status.health, result.Status.shield);
    }

    public void Show(bool isShown) => Owner.IsActive = isShown;

    protected override void OnStarted()
    {
        foreach (var slot in skillSlot) slot.CoolTime.OnCoolTimeEnd += CoolTimeEndCallback;
    }

    private void CoolTimeEndCallback(int position)
    {
        var (slot, state) = (skillSlot[position], Cache.Room.Me!.Status!);
        // Food that would not help waits for the next wound, and keeps its look until then.
        if (slot.SkillId != SkillIds.Dumpling || state.health != Cache.Room.Me.Ability!.CalcHealth)
            slot.SetUsable(IsOfUse(slot.SkillId, state.health, state.shield));
        slot.ShowReady();
    }

    private static bool IsOfUse(int skillId, int health, int shield)
    {
        var full = Cache.Room.Me!.Ability!;
        return skillId switch
        {
            SkillIds.Dumpling => health > 0 && health != full.CalcHealth,
            SkillIds.RiceBall => shield > 0 && shield != full.CalcShield,
            _ => true,
        };
    }
}
