/*
 * Opens the gyro panel over the lobby, then leans the input so it has a tilt to show.
 */
namespace Journeys;

public sealed class TiltPanelSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        DeveloperRoom.Open();
        DeveloperRoom.Current!.Show<LobbyGyroTest>();
        Input.Lean = new(0.6f, 0.3f);
        yield return Wait.Seconds(1);
    }
}
