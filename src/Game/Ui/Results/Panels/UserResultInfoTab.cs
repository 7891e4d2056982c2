namespace Game.Ui;

using BattleType = BaseResultForm.BattleType;

/// <summary>The panel of a result screen, with what every outcome shows. A template has only those widgets that it wants.</summary>
public class UserResultInfoTab : Component
{
    protected const string Bundle = SystemResourcePath.SceneBattleAssetBundle;

    public Label? lvLabel, nameLabel, guildLabel, expPercentLabel, timeLabel;
    public Slider? expSlider;
    public UIDraggablePanel2? BuffScroll;
    public AnimationWrapper? animWrapper;
    /// <summary>Comes when the bar runs over into a new level.</summary>
    public SceneObject? LevelUp;
    /// <summary>Leads back to the choice of arrows; hidden until a stage's result offers its ways out.</summary>
    public SceneObject? ChooseAnew;

    private int? firstLevel;

    public static UserResultInfoTab MakeInfoTab(BattleType type, bool isWin, SceneObject parent)
    {
        var kind = type switch
        {
            BattleType.PVP => "PVP",
            BattleType.RAID => "Raid",
            BattleType.SURVIVAL => "SurvivalPVP",
            _ => Cache.Status.IsPVEEctype ? "PVEEctype" : "PVE",
        };
        var template = kind + (isWin ? "Win2" : "Lose2");
        return SceneObjectAllocator.AllocatePool(template, Bundle, parent.Transform)!.Require<UserResultInfoTab>();
    }

    /// <summary>Ends with the panel's opening.</summary>
    public IEnumerator StartAnimation()
    {
        if (animWrapper == null) yield break;
        animWrapper.Play();
        while (animWrapper.IsPlaying) yield return null;
    }

    /// <param name="level">With <paramref name="exp"/>, the rider before the battle.</param>
    public void SetCommonInfo(float seconds, int level, int exp, List<Buff>? buffs)
    {
        if (timeLabel) timeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RecordTime, (int)(seconds / 60), (int)(seconds % 60));
        if (nameLabel) nameLabel.Text = UIHelper.GetMyNationalAthleteName();
        if (guildLabel) guildLabel.Owner.IsActive = false;
        if (BuffScroll && buffs is not null) BuffItem.Fill(BuffScroll, buffs);
        OnChangeLevel(level);
        SetSliderAndLabel(expSlider, expPercentLabel, level, exp, true);
    }

    public void OnChangeLevel(int level)
    {
        if (lvLabel) lvLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, level);
        if (level > (firstLevel ??= level) && LevelUp) LevelUp.IsActive = true;
    }

    public static void SetSliderAndLabel(Slider? slider, Label? label, int level, float exp, bool isPercent)
    {
        if (slider == null) return;
        slider.Value = l_Character.ExpShare(level, exp);
        if (label) label.Text = isPercent ? $"{slider.Value * 100:00.00}%" : $"{slider.Value * 100}";
    }
}
