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
