using Game.Tests.Battle;

namespace Game.Tests.Server;

/// <summary>The game, signed in to a <see cref="TestServer"/> as Maren, a rider of level 14 whom nobody there knows yet.</summary>
public abstract class WorldTest : WholeContent
{
    protected WorldTest()
    {
        Server = TestServer.Start();
        Server.SignIn();
        var player = Player.Rider.Player;
        (player.PlayerName, player.Level, player.Gold, Player.Account.Account.Cash) = ("Maren", 14, 100_000, 1000);
        Server.SignIn();
        MakeRoot();
        Server.Calls.Clear();
    }

    protected TestServer Server { get; }
    protected TestWorld World => Server.World;
    protected Member Player => Server.Player;

    /// <summary>Makes a call, of the game or of a guest, and gives its answer.</summary>
    protected T Ask<T>(Action<Action<T?, Exception?>> call)
    {
        List<(T? Answer, Exception? Failure)> ends = [];
        call((answer, failure) => ends.Add((answer, failure)));
        Server.Settle();
        var end = Assert.Single(ends);
        return end.Failure is null ? end.Answer! : throw end.Failure;
    }

    protected void Do(Action<Action<Exception?>> call) => Ask<bool>(end => call(failure => end(true, failure)));

    protected static void Refused(ContentsErrorCode code, Action call) => Assert.Equal(code, Assert.Throws<Orin2Exception>(call).ErrorCode);
}
