namespace Game.Net;

/// <summary>Tells the player who has taken something from his camp.</summary>
public sealed class ThiefNotiRpcProcessor : ThiefNotiRpc.Iface
{
    public void Stolen(StealResult? result) => ServiceClient.Guard(nameof(Stolen), () =>
    {
        if (result is not null)
            SimpleToastPopup.CreateSimpleToastPopup(
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.StealResultMessageTitle1, ForeignText.Line(result.Thief_Name)));
    });
}
