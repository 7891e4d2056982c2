/*
 * Shows one stat's present and next value, its level bar and the price of a raise. OnInit takes
 * the row and OnRefresh draws it, with SetStatInfo and SetSlider doing the parts. OnEnchant asks
 * IsChargePossible and, during a lesson, goes on to TutorialEnchant, which changes the cached
 * player and ends in EnchantCallback. That callback refreshes the tab, which calls OnInit here
 * again, then the form's mark and the open character popup.
 */
namespace Game.Lobby;

/// <summary>One stat of <see cref="SkillTab_Passive"/> with its next level. Only the lesson raises it: the lobby has no call.</summary>
public sealed class SkillTab_PassiveEnchant : Component
{
    /// <summary>Neither gear nor bought points give a stat levels.</summary>
    private const int EquipSp = 0, BuySp = 0;

    public Label Name, NowValue, NextValue, Option, EquipSpNum, BuySpNum, Price;
    /// <summary>Shown while there is a next level.</summary>
    public SceneObject LevelUpMax;
    public Slider EquipStatSlider, BuyStatSlider;
    public Picture SkillIcon;
    public Sprite EnchantBtnBg;
    public Tween EnchantEffect;

    private CharacterStatInfoDetailPopup? characterInfoPopup;

    public l_StatOption? StatData { get; private set; }

    private static vt_Player Rider => Cache.Me.SelectedPlayer!;
    private static int MostBought => UIHelper.GetSystemVariable(SystemVariable.CharacterMaxStatLevelPoint);

    public void OnInit(l_StatOption? option)
    {
        StatData = option;
        OnRefresh();
    }

    public void OnRefresh()
    {
        // Without a row the panel keeps its contents, and stays hidden if OnEnchantClose has
        // hidden it.
        if (StatData is not { } level) return;
        Owner.IsActive = true;
        SetStatInfo(level);
        SetSlider(level);
        var cost = UIHelper.GetSystemVariable(SystemVariable.NeedCharacterStatPoint);
        (Price.Text, Price.Colour) = ($"{cost:#,0}", Rider.StatPoint < cost ? Palette.Red : Colour.White);
    }

    /// <summary>When not, the player has been told why, or offered more.</summary>
    public bool IsChargePossible()
    {
        if (StatData is not { } level) return false;
        // The order decides which single answer appears: top level first, then the limit on bought
        // points, then a lack of points, which leads to the purchase popup.
        if (level.StatOptionLevel >= PresetDataHelper.GetStatOptionMaxLevel(level.StatType))
            SkillNotice.Tell(SYSTEM_MESSAGE.STATPOINT_FULL);
        else if (BuySp >= MostBought) SkillNotice.Tell(SYSTEM_MESSAGE.STATPOINT_MAX_MSG, MostBought);
        else if (Rider.StatPoint > 0) return true;
        else SkillTab_Passive.instance.OrNull()?.OnSPCharge();
        return false;
    }

    public void OnEnchant()
    {
        // Asked first because the question itself shows the notices, which therefore appear
        // outside a lesson too.
        if (IsChargePossible() && TutorialManager.I.IsPlaying) TutorialEnchant();
    }

    /// <summary>The lesson's raise is always one of health, and stays on this computer.</summary>
    public void TutorialEnchant()
    {
        // A new entry is only added to this list, so the raise relies on it being the player's own
        // and not a copy.
        var learned = Cache.Me.GetSkillToStatOption();
        if (learned.Find(option => option.StatType == StatOption.HealthPer) is { } health) health.StatOptionLevel++;
        else learned.Add(new() { StatType = StatOption.HealthPer, StatOptionLevel = 1 });
        // Comes after the level change and before the redraw, so that the tab's attack, health and
        // defence labels are read after the recalculation.
        InventoryRpcHelper.ReCalculateStatus();
        Rider.StatPoint--;
        EnchantCallback();
    }

    public void OnDetail()
    {
        // A second press closes the popup; clearing the field on close lets the third open it
        // again.
        if (characterInfoPopup) OnCloseCharacterInfoPopup();
        else
        {
            characterInfoPopup =
                UIManager.BaseScene!.ShowFormType(EFormType.CharacterStatInfoDetailPopup, false) as CharacterStatInfoDetailPopup;
            characterInfoPopup.OrNull()?.UpdateData(isLeft: true);
        }
    }

    public void OnCloseCharacterInfoPopup()
    {
        characterInfoPopup.OrNull()?.OnClose();
        characterInfoPopup = null;
    }

    private void EnchantCallback()
    {
        EnchantEffect.Owner.IsActive = true;
        EnchantEffect.Restart();
        SkillTab_Passive.instance.OrNull()?.OnAllRefresh();
        SkillForm.Instance.OrNull()?.NewIconActiveSetting();
        characterInfoPopup.OrNull()?.Refresh();
    }

    private void SetStatInfo(l_StatOption level)
    {
        var texts = LocalSwitch.GetLocalStatOptionMessage((int)level.StatType);
        (Name.Text, Option.Text) = (texts.Text, texts.Desc);
        SkillLook.ShowIcon(level.StatType, SkillIcon);
        // No row at level + 1 means the top is reached: the next value is hidden and the present
        // one gets the suffix, as in "5%(Max)".
        var next = SkillLook.Level(level.StatType, level.StatOptionLevel + 1);
        LevelUpMax.IsActive = NextValue.Owner.IsActive = next is not null;
        NowValue.Text = next is null ? $"{SkillLook.Value(level)}(Max)" : SkillLook.Value(level);
        if (next is not null) NextValue.Text = SkillLook.Value(next);
    }

    private void SetSlider(l_StatOption level)
    {
        var top = PresetDataHelper.GetStatOptionMaxLevel(level.StatType);
        (EquipStatSlider.Value, BuyStatSlider.Value) = (UIHelper.Ratio(EquipSp, 0, top), UIHelper.Ratio(level.StatOptionLevel, 0, top));
        EquipSpNum.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.Passiveskill_01, EquipSp);
        BuySpNum.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.Passiveskill_02, $"{BuySp}/{MostBought}");
        // Turns quiet at the same level at which IsChargePossible answers STATPOINT_FULL.
        EnchantBtnBg.Colour = level.StatOptionLevel < top ? Colour.White : Palette.Quiet;
    }
}
