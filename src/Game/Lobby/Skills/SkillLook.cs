namespace Game.Lobby;

/// <summary>What the tables know of a learned skill or stat, for the lists that show it.</summary>
public static class SkillLook
{
    public static string Name(StatOption type) => LocalSwitch.GetLocalStatOptionMessage((int)type).Text;

    /// <summary>The row of its level.</summary>
    public static l_StatOption? Level(vt_StatOption skill) =>
        l_StatOption.List.Find(row => row.StatType == skill.StatType && row.StatOptionLevel == skill.StatOptionLevel);

    /// <summary>What the tables lack stays as it was.</summary>
    public static void Show(vt_StatOption skill, Picture icon, Label value)
    {
        if (l_StatType.Find((int)skill.StatType) is { } type) UIHelper.ShowImage(icon, type.AssetName);
        if (Level(skill) is { } level) value.Text = $"{level.OptionValue}";
    }

    public static void ShowToolTip(StatOption type, SceneObject target)
    {
        if (l_StatType.Find((int)type) is { StatType: not 0 } row)
            ToolTipController.Shared.SetToolTipDetail(ToolTipController.ToolTipType.Etc, target, row);
    }
}
