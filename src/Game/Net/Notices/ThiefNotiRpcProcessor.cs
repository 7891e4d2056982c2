namespace Game.Net;

/// <summary>Tells the player who has taken something from his camp.</summary>
public sealed class ThiefNotiRpcProcessor : ThiefNotiRpc.Iface
{
    private const int Robbed = 1757;

    public void Stolen(StealResult? result) => ServiceClient.Guard(nameof(Stolen), () =>
    {
        if (result?.Thief_Name is { } thief)
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(Robbed).SafeFormat(ForeignText.Line(thief)));
    });
}
