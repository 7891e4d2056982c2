/// <summary>One skill arrow or item in reach.</summary>
public sealed class SkillSlot : Component
{
    public enum SkillSlotType { Skill, Item }

    /// <summary>Of an item that is of no use now.</summary>
    private static readonly Colour s_darkness = new(50 / 255f, 50 / 255f, 50 / 255f);

    public GameUITexture Icon;
    /// <summary>Around the chosen arrow.</summary>
    public SceneObject SelectFx;
    /// <summary>Over a slot that is used up.</summary>
    public SceneObject LimitCountObject;
    public SceneObject ExistSkillObject, DidntExistSkillObject;
    /// <summary>Flashes when the slot is ready again.</summary>
    public SceneObject ReadyFx;
    public UICoolTime CoolTime;
    public Label CountLabel, CoolTimeLabel;

    private BoxCollider area;

    public SkillSlotType Type { get; private set; }

    /// <summary>By which the battle knows the slot; 0 when it is empty.</summary>
    public int SkillIndex { get; private set; }
    public int SkillId { get; private set; }
    public int SkillCount { get; private set; }

    /// <summary>Hears touches.</summary>
    public bool IsOpen { get => area.IsOn; set => area.IsOn = value; }
    public bool IsChosen { get => SelectFx.IsActive; set => SelectFx.IsActive = value; }

    public void Fill(c_BattlePlayerSkill? skill)
    {
        var row = skill is null ? null : l_Skill.Find(skill.skillId);
        (SkillIndex, SkillId) = row is null ? (0, 0) : (skill!.slotId, row.Id);
        IsChosen = LimitCountObject.IsActive = false;
        ExistSkillObject.IsActive = CountLabel.Owner.IsActive = row is not null;
        DidntExistSkillObject.IsActive = row is null;
        Icon.Owner.IsActive = row is { Icon: not "" };
        if (row is null) return;
        Type = row.IsArrow == 1 ? SkillSlotType.Skill : SkillSlotType.Item;
        UIHelper.ShowImage(Icon, row.Icon);
        CoolTime.coolTime = skill!.coolTime == 0 ? 10 : skill.coolTime / 1000f;
        ShowCount(skill);
        SetUsable(row.Id is not (SkillIds.Dumpling or SkillIds.RiceBall));
    }

    public void ShowCount(c_BattlePlayerSkill skill)
    {
        SkillCount = skill.skillCount;
        CountLabel.Text = $"{SkillCount}";
    }

    /// <summary>Healing is of use only to who has lost something and still stands.</summary>
    public void SetUsable(bool isUsable)
    {
        IsOpen = isUsable;
        Icon.Colour = isUsable ? Colour.White : s_darkness;
    }

    public void ShowReady()
    {
        ReadyFx.IsActive = false;
        ReadyFx.IsActive = true;
    }

    public void OnTouch() => this.Above<UIBattleSkillSlot>()!.ClickEvent(this);

    protected override void OnCreated()
    {
        area = this.Require<BoxCollider>();
        CoolTime.SetCoolTimeLabel(CoolTimeLabel);
        IsChosen = ReadyFx.IsActive = false;
    }
}
