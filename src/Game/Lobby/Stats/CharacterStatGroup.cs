namespace Game.Lobby;

/// <summary>Name, level and value of a stat.</summary>
public class CharacterStatElementBase : Component
{
    public Label statNameLabel, statLevelLabel, statValueLabel;

    public virtual void UpdateStat(CharacterStatInfo stat)
    {
        (statNameLabel.Text, statLevelLabel.Text) = (stat.Texts.Text, $"+{stat.StatLevel}");
        statValueLabel.Text = stat.Written(stat.StatValue);
    }
}

/// <summary>Also what equipment and what passive points give alone.</summary>
public sealed class CharacterStatGroup : CharacterStatElementBase
{
    public Label equipStatValueLabel, passiveStatValueLabel;

    public override void UpdateStat(CharacterStatInfo stat)
    {
        base.UpdateStat(stat);
        (equipStatValueLabel.Text, passiveStatValueLabel.Text) = (stat.Written(stat.EquipStatValue), stat.Written(stat.PassiveStatValue));
    }
}

/// <summary>Also what the stat is good for.</summary>
public sealed class CharacterStatGroupWithDescription : CharacterStatElementBase
{
    public Label statDescriptionLabel;

    public override void UpdateStat(CharacterStatInfo stat)
    {
        base.UpdateStat(stat);
        statDescriptionLabel.Text = stat.Texts.Desc;
    }
}
