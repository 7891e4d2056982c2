namespace Game.Lobby;

/// <summary>Gives the icon of a rider's skill slot its tooltip.</summary>
public sealed class CharDetailSkillIcon : Component
{
    /// <summary>1 or 2.</summary>
    public int SlotNumber;

    public ClickController SkillIconClickController;

    public void SetSkills(List<vt_StatOption>? skills) => SkillIconClickController.SetLongClick(null, (_, _) =>
    {
        if (skills?.Find(skill => skill.Equipped == SlotNumber) is { } held) SkillLook.ShowToolTip(held.StatType, Owner);
    });
}
