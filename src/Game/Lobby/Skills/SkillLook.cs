namespace Game.Lobby;

/// <summary>What the tables know of a learned skill or stat, for the lists that show it.</summary>
public static class SkillLook
{
    public static string Name(StatOption type) => LocalSwitch.GetLocalStatOptionMessage((int)type).Text;

    /// <summary>The row of its level.</summary>
    public static l_StatOption? Level(vt_StatOption skill) => Level(skill.StatType, skill.StatOptionLevel);

    /// <summary>None beyond the stat's levels.</summary>
    public static l_StatOption? Level(StatOption type, int level) =>
        l_StatOption.List.Find(row => row.StatType == type && row.StatOptionLevel == level);

    /// <summary>What a level gives, in its unit.</summary>
    public static string Value(l_StatOption level) => LocalSwitch.GetLocalStatOptionMessage((int)level.StatType).Data
        .SafeFormat(PresetDataHelper.GetOptionValue(level.StatType, level.OptionValue));

    public static void ShowIcon(StatOption stat, Picture icon)
    {
        if (l_StatType.Find((int)stat) is { } type) UIHelper.ShowImage(icon, type.AssetName);
    }

    /// <summary>What the tables lack stays as it was.</summary>
    public static void Show(vt_StatOption skill, Picture icon, Label value)
    {
        ShowIcon(skill.StatType, icon);
        if (Level(skill) is { } level) value.Text = $"{level.OptionValue}";
    }

    public static void ShowToolTip(StatOption type, SceneObject target)
    {
        if (l_StatType.Find((int)type) is { StatType: not 0 } row)
            ToolTipController.Shared.SetToolTipDetail(ToolTipController.ToolTipType.Etc, target, row);
    }
}
