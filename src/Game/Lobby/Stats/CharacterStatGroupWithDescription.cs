namespace Game.Lobby;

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
