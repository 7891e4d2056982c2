namespace Game.Lobby;

/// <summary>A line of <see cref="StatInfoItem"/>, with a dash for what is 0. Every other one has a ground.</summary>
public sealed class StatInfoListItem : UIScrollListBase
{
    public SceneObject BgSpr;
    public Label StatNameLabel, PowerLabel, LevelLabel, EquipAndPassiveLabel;

    public void UpdateStat(CharacterStatInfo stat, int index)
    {
        var dash = UIHelper.GetLocalSwitchUI(UI_MESSAGE.EmptyString);
        (BgSpr.IsActive, StatNameLabel.Text) = (index % 2 == 1, stat.Texts.Text);
        PowerLabel.Text = stat.StatValue == 0 ? dash : stat.Written(stat.StatValue);
        LevelLabel.Text = stat.StatLevel <= 0 ? dash : UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, stat.StatLevel);
        EquipAndPassiveLabel.Text = stat is { EquipStatLevel: 0, PassiveStatLevel: 0 }
            ? dash
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.EquipNPointNum, stat.EquipStatLevel, stat.PassiveStatLevel);
    }
}
