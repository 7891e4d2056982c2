namespace Game.Lobby;

/// <summary>Who a rider of the run is: his picture, name, level and guild.</summary>
public sealed class SurvivalRiderView : Component
{
    public ProfileItem profile;
    public Label label_Name, label_Level, label_GuildName;

    public void Show(vt_Profile rider)
    {
        profile.SetEnemyProfileInfo(rider);
        label_Name.Text = ForeignText.Line(rider.PlayerName);
        label_Level.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, rider.Level);
        label_GuildName.Text = rider.GuildId > 0 ? ForeignText.Line(rider.GuildName) : "";
    }
}
