namespace Game.Net;

public sealed partial class NetOrin2 : Singleton<NetOrin2>
{
    private readonly NetworkNevlinController netController = new();

    public static NetworkNevlinController NevlinController => I.netController;

    /// <summary>Once a frame, whether anything is connected or not.</summary>
    public static void Update() => NevlinController.Update();
}
