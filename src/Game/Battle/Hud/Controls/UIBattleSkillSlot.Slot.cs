namespace Game.Battle;

public partial class UIBattleSkillSlot
{
    public enum SkillSlotType { Skill, Item }

    /// <summary>One skill arrow or item in reach.</summary>
    public class SkillSlot : Component
    {
        private const float UsualCoolTime = 10;

        /// <summary>Of an item that is of no use now.</summary>
        internal static readonly Colour s_darkness = new(50 / 255f, 50 / 255f, 50 / 255f);

        public GameUITexture Icon;
        /// <summary>Lies faintly over the icon, so that a darkened one can still be told.</summary>
        public GameUITexture Sheen;
        /// <summary>Around the chosen arrow.</summary>
        public SceneObject SelectFx;
        /// <summary>Over a slot that will be of no use any more.</summary>
        public SceneObject LimitCountObject;
        public SceneObject ExistSkillObject, DidntExistSkillObject;
        public UICoolTime CoolTime;
        public Label CountLabel, CoolTimeLabel;

        public SceneObject SlotObject => Owner;
        public SkillSlotType Type { get; private set; }

        /// <summary>By which the battle knows the slot; 0 when it is empty.</summary>
        public int SkillIndex { get; private set; }
        public int SkillId { get; private set; }
        public int SkillCount { get; private set; }
        /// <summary>Those of them that cost nothing in a survival battle.</summary>
        public int SkillCountForSurvival { get; private set; }

        /// <summary>A league's shield never is.</summary>
        public virtual bool IsUsedUp => SkillCount < 1 && SkillId != SkillIds.LeagueShield;

        /// <summary>What it is for is broken and stays so.</summary>
        public bool IsTooLate { get; set; }

        /// <summary>The automatic archer may choose it.</summary>
        public bool ReadyForFire { get; set; }

        /// <summary>Hears touches.</summary>
        public bool IsOpen { get => this.Require<BoxCollider>().IsOn; set => this.Require<BoxCollider>().IsOn = value; }
        public bool IsChosen { get => SelectFx.IsActive; set => SelectFx.IsActive = value; }

        /// <param name="position">In the panel.</param>
        public void Fill(c_BattlePlayerSkill? skill, int position)
        {
            var row = skill is null ? null : l_Skill.Find(skill.skillId);
            (SkillIndex, SkillId, SkillCount) = row is null ? (0, 0, 0) : (skill!.slotId, row.Id, skill.skillCount);
            IsChosen = IsTooLate = LimitCountObject.IsActive = false;
            ExistSkillObject.IsActive = CountLabel.Owner.IsActive = row is not null;
            DidntExistSkillObject.IsActive = row is null;
            Icon.Owner.IsActive = Sheen.Owner.IsActive = row is { Icon: not "" };
            ReadyForFire = row is { IsArrow: 1 };
            if (row is null) return;
            Type = row.IsArrow == 1 ? SkillSlotType.Skill : SkillSlotType.Item;
            UIHelper.ShowImage(Icon, row.Icon);
            UIHelper.ShowImage(Sheen, row.Icon);
            CoolTime.SetCoolTime(skill!.coolTime == 0 ? UsualCoolTime : skill.coolTime / 1000f, position);
            TakeCounts(skill);
            SetUsable(row.Id is not (SkillIds.Dumpling or SkillIds.RiceBall));
        }

        public void TakeCounts(c_BattlePlayerSkill skill)
        {
            (SkillCount, SkillCountForSurvival) = (skill.skillCount, skill.skillCountForSurvival);
            ShowCounts();
        }

        /// <summary>Whenever they may have changed.</summary>
        public virtual void ShowCounts() => CountLabel.Text = $"{SkillCount}";

        public void ShowLimit() => LimitCountObject.IsActive = IsUsedUp || IsTooLate;

        public void SetUsable(bool isUsable)
        {
            IsOpen = isUsable;
            Icon.Colour = isUsable ? Colour.White : s_darkness;
        }

        protected override void OnCreated()
        {
            CoolTime.SetCoolTimeLabel(CoolTimeLabel);
            IsChosen = false;
        }
    }
}
