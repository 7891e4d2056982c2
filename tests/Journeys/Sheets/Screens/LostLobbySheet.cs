namespace Journeys;

/// <summary>The question after a lost connection, and a toast.</summary>
public sealed class LostLobbySheet : CampSheet
{
    protected override IEnumerator ShowNext()
    {
        yield return base.ShowNext();
        NetworkExceptionPolicyUtil.ShowNetworkExceptionPopup(() => { });
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Battle_NetworkError), null, 0);
        yield return Wait.Seconds(0.5f);
    }
}
