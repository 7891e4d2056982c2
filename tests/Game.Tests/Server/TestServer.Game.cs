using System.Diagnostics;
using System.Runtime.ExceptionServices;

namespace Game.Tests.Server;

/// <summary>The clients in the server's own process: the game, and guests.</summary>
public sealed partial class TestServer
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly List<Guest> guests = [];
    /// <summary>The game's line to a room and what it had taken, if a packet lay unread in the last frame.</summary>
    private (int Port, int Taken)? unread;
    private string? settings;

    /// <summary>What a client's servers.json must hold to come here.</summary>
    public string Settings => $$"""{ "Live": "127.0.0.1:{{Port}}", "payloadKey": "{{Connection.Key}}" }""";

    /// <summary>The one that <see cref="Start"/> has given to the running game.</summary>
    public static TestServer? Running => Scenes.First<Pump>().OrNull()?.Server;

    private static Connector GamesEnd => NetOrin2.NevlinController.Lobby;

    /// <summary>
    /// A server with its <see cref="Population"/>, to which the running game's next sign-in leads. It serves in every frame, and ends with
    /// the game.
    /// </summary>
    public static TestServer Start()
    {
        var server = new TestServer();
        Population.Settle(server.World);
        server.LeadGameHere();
        new SceneObject(nameof(TestServer)) { Survives = true }.Add<Pump>().Server = server;
        return server;
    }

    public void LeadGameHere()
    {
        File.WriteAllText(settings = Path.Combine(Files.Data, "servers.json"), Settings);
        ServerAddresses.ReleaseInstance();
        OfflineProxyConfig.I.Enable = false;
    }

    /// <summary>The game is signed in as <see cref="Player"/> when this returns.</summary>
    public void SignIn()
    {
        Exception? failure = new TimeoutException("The sign-in did not end");
        PlayerEntry.SignIn(end => failure = end);
        Settle();
        if (failure is not null) ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>Signs a rider in on a connection of his own.</summary>
    public Guest Connect(Member member)
    {
        guests.Add(new(this, member));
        guests[^1].SignIn();
        return guests[^1];
    }

    /// <summary>
    /// Lets server, game and guests work until nothing is under way on any line, in no time of the game. So a run does not depend on how
    /// quick the sockets are.
    /// </summary>
    public void Settle() => Until(() =>
    {
        GamesEnd.Update();
        return guests.TrueForAll(guest => IsQuiet(guest.Line.IsOpen, guest.Line.OwnPort, guest.Line.Sent, guest.Line.Taken))
            && IsQuiet(GamesEnd.HasSocket, GamesEnd.Traffic.Port, GamesEnd.Traffic.Sent, GamesEnd.Traffic.Taken)
            && World.Rooms.TrueForAll(HasHeardTheGame);
    });

    public override void Dispose()
    {
        guests.ForEach(guest => guest.Line.Dispose());
        World.Rooms.ForEach(room => room.Dispose());
        if (File.Exists(settings)) File.Delete(settings);
        base.Dispose();
    }

    internal void Until(Func<bool> test)
    {
        for (var start = Stopwatch.GetTimestamp(); ; Thread.Yield())
        {
            Serve();
            guests.ForEach(guest => guest.Listen());
            if (test()) return;
            if (Stopwatch.GetElapsedTime(start) > Patience) throw new TimeoutException("The lines do not come to rest");
        }
    }

    /// <summary>
    /// The game reads on another thread, which a busy computer may hold up for hundreds of frames without a window.
    /// A room's packet that has lain for a whole frame is waited for.
    /// </summary>
    private void AwaitLateReading()
    {
        var game = NetOrin2.NevlinController.Battle;
        var (port, _, taken) = game.Traffic;
        var isUnread = game.HasSocket && World.Rooms.Exists(room => room.Port == game.Config.port
            && room.Connections.LastOrDefault(line => line.OtherPort == port) is { IsOpen: true } own && own.Sent > taken);
        if (isUnread && unread == (port, taken)) Until(() =>
        {
            game.Update();
            return !game.HasSocket || game.Traffic.Port != port || game.Traffic.Taken != taken;
        });
        unread = isUnread ? (port, taken) : null;
    }

    /// <summary>By what the client's end of a line says of itself.</summary>
    private bool IsQuiet(bool isOpen, int port, int sent, int taken) => !isOpen
        || Connections.LastOrDefault(line => line.OtherPort == port) is { IsOpen: true } own && (own.Taken, own.Sent) == (sent, taken);

    /// <summary>The game takes what a room says by itself, a packet a frame: the frames between two notices matter.</summary>
    private static bool HasHeardTheGame(TestRoom room)
    {
        var game = NetOrin2.NevlinController.Battle;
        return !game.HasSocket || game.Config.port != room.Port || room.IsClosed
            || room.Connections.LastOrDefault(line => line.OtherPort == game.Traffic.Port) is { } own
            && (!own.IsOpen || own.Taken == game.Traffic.Sent);
    }

    private sealed class Pump : Component
    {
        public TestServer Server;

        protected override void OnFrame()
        {
            Server.Pass(Clock.RealFrameTime);
            Server.Settle();
            Server.AwaitLateReading();
        }

        protected override void OnDestroyed() => Server.Dispose();
    }
}
