namespace Game.Ui;

/// <summary>A rider's place in the <see cref="RivalRankingCutSceen"/>.</summary>
public sealed class RivalRow : Component
{
    public Label Place, Rider, Level, Points;
    public ProfileItem Face;
    public SceneObject Mine;

    public void Show(vArenaRanking entry)
    {
        (Place.Text, Rider.Text, Points.Text) = ($"{entry.Ranking}", UIHelper.GetNationalAthleteName(entry.Profile), $"{entry.Point:N0}");
        Level.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, entry.Level);
        Face.SetEnemyProfileInfo(entry.Profile);
        Mine.IsActive = entry.Profile.PlayerId == Cache.SelectedPlayerid;
    }
}
