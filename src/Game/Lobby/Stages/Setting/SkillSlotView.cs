namespace Game.Lobby;

/// <summary>One of the two skills that go into a battle, with the number of its uses.</summary>
public sealed class SkillSlotView : Component
{
    public Picture texture;
    public Label label, Caption;

    /// <summary>Marks the slot for which a skill is being picked.</summary>
    public SceneObject Select;
    /// <summary>The sign of an empty slot.</summary>
    public SceneObject Plus;

    /// <param name="skill">None for an empty slot.</param>
    public void Show(vt_StatOption? skill)
    {
        texture.Owner.IsActive = label.Owner.IsActive = skill is not null;
        Plus.IsActive = skill is null;
        Caption.Text = skill is null ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.SlotEmpty) : SkillLook.Name(skill.StatType);
        if (skill is not null) SkillLook.Show(skill, texture, label);
    }
}
