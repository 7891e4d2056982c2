/*
 * Opens the quality settings panel over the lobby and gives it a second.
 */
namespace Journeys;

public sealed class PicturePanelSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        DeveloperRoom.Open();
        DeveloperRoom.Current!.Show<QualitySettingControl>();
        yield return Wait.Seconds(1);
    }
}
