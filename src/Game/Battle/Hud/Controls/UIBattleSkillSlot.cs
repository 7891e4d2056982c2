namespace Game.Battle;

/// <summary>The skill arrows and items in reach. An arrow is chosen for the next shot; an item is used at once.</summary>
public partial class UIBattleSkillSlot : Component
{
    public delegate void SkillActiveDelegate(int slotId);

    /// <summary>Position n holds what the player carries in slot n + 1. The last one is the shield of league matches.</summary>
    public SkillSlot[] skillSlot;
    public BattleShieldUtil HeldShield;

    /// <summary>The positions that the keys 1, 2, Q and E reach.</summary>
    public int[] KeySlots = [0, 1, 2, 3];

    /// <summary>With the slot of the arrow that is to lie on the string; 0 for the plain one.</summary>
    public event SkillActiveDelegate? OnSkillActive;

    public int ActiveSkillIndex { get; private set; }

    private SkillSlot LeagueSlot => skillSlot[^1];

    private static UIArrowLoader? Loader => BattleUIManager.I.ArrowLoader;

    /// <summary>Lessons use the slots for the player.</summary>
    internal static bool HearsTouches =>
        !BattleTutorial.I.TutorialStart && !Cache.Status.IsPVEEctype && !BattleUIManager.I.IsSkillSlotLocked
        && !ReplayManager.I.IsReplayMode;

    public int GetActiveSkillIndex() => ActiveSkillIndex;

    public virtual void UpdateSkillList(List<c_BattlePlayerSkill>? skills)
    {
        for (var i = 0; i < skillSlot.Length; i++)
        {
            skillSlot[i].Fill(skills?.Find(skill => skill.slotId == i + 1), i);
            if (l_Effect.Find(skillSlot[i].SkillId) is { } effect) EffectUtil.PreloadEffect(effect.Hudhit);
        }
        LeagueSlot.SlotObject.IsActive = LeagueSlot.SkillId != 0 && Cache.Room.MyMatchType == MatchType.PvPLeague;
        LeagueSlot.CountLabel.Owner.IsActive = false;
        if (Loader is var loader && loader) loader.UpdateDefaultResourceData(skills?.Find(skill => skill.slotId == 0));
    }

    public void ClickSlot(int position)
    {
        if (position >= 0 && position < skillSlot.Length) ClickEvent(skillSlot[position].SlotObject);
    }

    public virtual void ClickEvent(SceneObject touched)
    {
        var slot = Array.Find(skillSlot, slot => slot.SlotObject == touched);
        if (slot == null || !HearsTouches || slot.CoolTime.IsPlayCoolTime) return;
        if (!slot.IsUsedUp) Use(slot);
    }

    public void LongClickEvent(SceneObject touched, bool isPressed)
    {
        var isRaised = isPressed && HearsTouches && touched == LeagueSlot.SlotObject && LeagueSlot.SkillId == SkillIds.LeagueShield
            && LeagueSlot.IsOpen && !LeagueSlot.CoolTime.IsPlayCoolTime;
        if (!ReplayManager.I.IsReplayMode) HoldShield(isRaised);
    }

    /// <summary>What was recorded has happened: nothing is asked.</summary>
    public void InvokeByReplay(ReplayManager.EUiKind kind, int slotId)
    {
        if (kind == ReplayManager.EUiKind.Arrow) ActiveSkill(slotId);
        else if (kind != ReplayManager.EUiKind.ItemSlot) HoldShield(kind == ReplayManager.EUiKind.ShieldUp);
        else if (Array.Find(skillSlot, slot => slot.SkillId != 0 && slot.SkillIndex == slotId) is var used && used) UseItem(used);
    }

    /// <summary>A touch of the automatic archer.</summary>
    public void AutoSkill(int position, bool ignoresCounts)
    {
        var slot = skillSlot[position];
        if (slot.SkillId == 0 || slot.SkillCount < 1 && !ignoresCounts || slot.CoolTime.IsPlayCoolTime) return;
        if (slot.Type == SkillSlotType.Item || slot.ReadyForFire) Use(slot);
    }

    /// <param name="index">0 for the plain arrow.</param>
    public void ActiveSkill(int index)
    {
        if (index == ActiveSkillIndex) return;
        ActiveSkillIndex = index;
        var chosen = index == 0 ? null : Array.Find(skillSlot, slot => slot.SkillIndex == index);
        foreach (var slot in skillSlot) slot.IsChosen = slot == chosen;
        if (chosen) chosen.ReadyForFire = false;
        if (Loader is var loader && loader) loader.ChangeArrowLoader(chosen ? l_ArrowResource.Find(chosen.SkillId) : null);
        OnSkillActive?.Invoke(chosen ? index : 0);
    }

    public void ResetSkillClick()
    {
        if (Array.Exists(skillSlot, slot => slot.IsChosen)) ActiveSkill(0);
    }

    public void Show(bool isShown)
    {
        Owner.IsActive = isShown;
        if (isShown) return;
        foreach (var effect in Effects) effect.IsActive = false;
    }

    protected override void OnStarted()
    {
        foreach (var slot in skillSlot)
        {
            slot.CoolTime.OnCoolTimeEnd += CoolTimeEndCallback;
            if (slot == LeagueSlot) TouchListener.Of(slot.SlotObject).Pressed = LongClickEvent;
            else TouchListener.Of(slot.SlotObject).Clicked = ClickEvent;
        }
    }

    private void HoldShield(bool isRaised)
    {
        ReplayManager.I.RecordTouch(isRaised ? ReplayManager.EUiKind.ShieldUp : ReplayManager.EUiKind.ShieldDown);
        HeldShield.SetClickState(isRaised);
        if (!isRaised) return;
        HeldShield.ShowShieldEffect();
        BattleUIManager.I.LongClickItemSlot(LeagueSlot.SkillIndex, true);
    }

    private void Use(SkillSlot slot)
    {
        if (slot.Type == SkillSlotType.Item)
        {
            if (slot.IsOpen) UseItem(slot);
        }
        else if (!BattleUIManager.I.IsPulling) ActiveSkill(slot.IsChosen ? 0 : slot.SkillIndex);
    }

    private static void UseItem(SkillSlot slot)
    {
        slot.IsOpen = false;
        BattleUIManager.I.TouchItemSlot(slot.SkillIndex);
    }
}
