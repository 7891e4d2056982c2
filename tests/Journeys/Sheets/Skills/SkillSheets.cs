namespace Journeys;

using static StatOption;

public class SkillTreeSheet : ScreenSheet<SkillStatForm>
{
    /// <summary>He has put most of his points somewhere.</summary>
    public static void Teach(OfflineAccount saved)
    {
        if (saved.Selected.Player.Level == 1) return;
        (StatOption Stat, int Level, int Slot)[] learned =
        [
            (SkillUseCountFire, 3, 1), (SkillUseCountIce, 2, 2), (TakeDamageValAddedFire, 2, 0), (HealPerDumpling, 1, 0),
            (SpurItemEffect, 1, 0), (AttackPer, 3, 0), (HeadshotAttackPer, 2, 0), (HealthPer, 2, 0),
        ];
        saved.Selected.SkillPages[0] =
            [.. learned.Select(it => new vt_StatOption { StatType = it.Stat, StatOptionLevel = it.Level, Equipped = it.Slot })];
    }

    public override IEnumerator Open()
    {
        Use((SkillStatForm)Root.ShowFormType(EFormType.SurvivalSkillForm, false)!);
        yield break;
    }

    protected override void Prepare(OfflineAccount saved) => Teach(saved);

    protected virtual void Use(SkillStatForm form) { }
}

public sealed class SkillProvisionsSheet : SkillTreeSheet
{
    protected override void Use(SkillStatForm form) => form.OnTabClick(2);
}

public sealed class SkillRidingSheet : SkillTreeSheet
{
    protected override void Use(SkillStatForm form) => form.OnTabClick(3);
}

public sealed class SkillSlotSheet : SkillTreeSheet
{
    /// <summary>Back closes the picker first.</summary>
    public override bool BackLeaves => false;

    protected override void Use(SkillStatForm form) => form.OnClickSkill01();
}

public sealed class SkillLevelSheet : DialogSheet<SkillDetailPopup>
{
    protected override void Ask() => Made().Init(SkillLook.Level(TakeDotValLightning, 0));
}

public sealed class SkillResetSheet : DialogSheet<SkillPointResetPopup>
{
    protected override void Ask() => Made();
}

public sealed class SkillPageSheet : DialogSheet<SkillPointBuyPopup>
{
    protected override void Ask() => Made().Init(1);
}

public sealed class SkillPassiveSheet : PromptSheet<SkillForm>
{
    protected override void Ask() => ((SkillForm)Root.ShowFormType(EFormType.SkillForm, false)!).OnStat();
}
