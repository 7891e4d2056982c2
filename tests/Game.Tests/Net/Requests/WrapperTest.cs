using System.Reflection;
using Game.Tests.Battle;

namespace Game.Tests.Net.Requests;

/// <summary>A new player who is signed in. From then on his calls wait on a line until the test says what becomes of them.</summary>
public abstract class WrapperTest : WholeContent
{
    private readonly Queue<(int Id, byte[] Message)> waiting = [];
    private readonly TFreeLoadingServer server;

    protected WrapperTest()
    {
        PlayerEntry.SignIn();
        MakeRoot();
        Line = new((id, message) =>
        {
            waiting.Enqueue((id, message));
            return true;
        }, message => waiting.Enqueue((0, message)));
        var clients = (Dictionary<Type, ServiceClient>)typeof(Rpc).GetField("clients", BindingFlags.Instance | BindingFlags.NonPublic)!
            .GetValue(Rpc.I)!;
        CallService[] services = [.. RpcServices.Lobby, .. RpcServices.AllOfBattle];
        foreach (var service in services) clients[service.Type] = Connection.ClientOf(service, Line);
        server = AnyHandler.Serving(services, call =>
        {
            Heard.Add($"{call}");
            return Answering(call.Method);
        });
    }

    protected static UserCache Me => Cache.Me;
    protected static Popup_LabelOnlyPopup? Box => Scenes.All<Popup_LabelOnlyPopup>().SingleOrDefault(box => box.IsShow);
    protected static IEnumerable<string> Toasts => Scenes.All<SimpleToastPopup>().Select(toast => toast.MessageLabel.Text);

    protected TAsyncCallbackTransport Line { get; }
    protected int Waiting => waiting.Count;

    /// <summary>The calls that have reached the server, with their arguments.</summary>
    protected List<string> Heard { get; } = [];

    private Func<MethodInfo, object?> Answering { get; set; } = null!;

    /// <summary>Sends notices as the lobby would.</summary>
    protected static T Lobby<T>() where T : ServiceClient => (T)Lobby(Connection.ServiceOf<T>());

    protected static ServiceClient Lobby(CallService service) =>
        Connection.ClientOf(service, Rpc.I.GetTransport(RpcServerType.Lobby, RpcRemoteType.Notification));

    /// <summary>Answers the oldest call.</summary>
    protected void Answer(object? answer = null) => AnswerBy(_ => answer);

    protected void Refuse(ContentsErrorCode code = ContentsErrorCode.InvalidRequest) =>
        AnswerBy(_ => throw new Orin2Exception { ErrorCode = code });

    protected void AnswerBy(Func<MethodInfo, object?> answering)
    {
        var (id, message) = waiting.Dequeue();
        Answering = answering;
        try
        {
            Line.OnReceivedResponse(id, server.OnReceived(new(message)).ToArray());
        }
        catch (Orin2Exception refusal)
        {
            // The answer of this call has no place for a refusal.
            Line.OnReceivedException(refusal);
        }
    }

    protected void Swallow() => waiting.Clear();
}
