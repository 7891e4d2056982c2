/*
 * Opens the reconnect question, with a callback that does nothing, together with a toast of the
 * network error, and gives both half a second to appear.
 */
namespace Journeys;

/// <summary>The question after a lost connection, and a toast.</summary>
public sealed class LostLobbySheet : LobbySheet
{
    public override Type[] Shows => [typeof(Popup_ReconnectPopup), typeof(SimpleToastPopup)];

    protected override IEnumerator ShowInLobby()
    {
        NetworkExceptionPolicyUtil.ShowNetworkExceptionPopup(() => { });
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Battle_NetworkError), null, 0);
        yield return Wait.Seconds(0.5f);
    }
}
