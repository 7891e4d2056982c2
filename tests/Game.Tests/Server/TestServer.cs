namespace Game.Tests.Server;

/// <summary>
/// The lobby of the tests, behind real connections. Each rider's own affairs are answered by a lobby like the program's, and what needs
/// other people by the classes in Services, from the <see cref="World"/>. Its battles are fought in a <see cref="TestRoom"/>.
/// </summary>
public sealed partial class TestServer : ScriptedServer
{
    /// <summary>Its world is empty but for the player's account: see <see cref="Population"/>.</summary>
    public TestServer() : base(RpcServices.Lobby) => Player = World.NewMember();

    public TestWorld World { get; } = new();

    /// <summary>The account of the first device that signs in, and of whoever calls without signing in.</summary>
    public Member Player { get; }

    protected override Novelties? Novelties => World.Novelties;

    public override void Pass(float seconds)
    {
        base.Pass(seconds);
        foreach (var member in World.Members) member.Scheduler.Run(seconds);
        foreach (var room in World.Rooms.ToArray()) room.Pass(seconds);
    }

    public override void Serve()
    {
        base.Serve();
        foreach (var room in World.Rooms.ToArray()) room.Serve();
    }

    protected override object? AnswerAsUsual(Call call) => call.From!.Answer(call);

    /// <summary>A line belongs to whom its sign-in names. An account has one line: the earlier is told so and closed.</summary>
    protected override Member Caller(Call call, Connection line)
    {
        var known = World.Members.Find(member => member.Line == line);
        var caller = call switch
        {
            { Name: nameof(AuthRPC.Iface.GuestAuthenticate), Values: [string device, ..] } => OwnerOf(device),
            { Name: nameof(AuthRPC.Iface.Join) or nameof(AuthRPC.Iface.Restore), Values: [long id, ..] } =>
                World.Members.Find(member => member.AccountId == id),
            _ => null,
        } ?? known ?? Player;
        if (caller == known) return caller;
        known?.Line = null;
        caller.Notify<AuthNotiRPC.Client>().Disconnect(ContentsErrorCode.DuplicationAccess);
        caller.Line?.Dispose();
        caller.Line = line;
        caller.Service<ChatService>().LeaveChatChannel();
        return caller;
    }

    private Member OwnerOf(string device)
    {
        var owner = World.Members.Find(member => member.Device == device) ?? (Player.Device is null ? Player : World.NewMember());
        owner.Device = device;
        return owner;
    }
}
