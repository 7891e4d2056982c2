namespace Game.Tests.Net;

/// <summary>The game with a lobby: inside the program, or behind a connection to this computer.</summary>
public abstract class ServerTest : GameTest
{
    private TestServer? line;

    /// <param name="hasDialogs">With the game's own dialogs instead of the loading view alone.</param>
    protected ServerTest(bool hasDialogs = false) : base(hasDialogs ? Ui.ScreenTest.Content.Value : null)
    {
        Realm.Open();
        Configure(Connection.Key);
        // The application runs its frames, but stays where it is.
        GameManager.I.SetScene(SceneType.Main, null);
        if (hasDialogs) Ui.ScreenTest.OpenRoot();
        else WaitingScreen.Open();
    }

    protected TestServer Line => line!;

    /// <summary>The handler that answers, wherever it stands.</summary>
    protected LobbyOfflineProxy Lobby { get; private set; } = null!;

    public override void Dispose()
    {
        line?.Dispose();
        base.Dispose();
    }

    protected void Connect(bool isRemote)
    {
        OfflineProxyConfig.I.Enable = !isRemote;
        Rpc.I.CreateLobbyRpcs(isRemote ? RpcRemoteType.Remote : RpcRemoteType.OfflineProxy);
        if (!isRemote)
        {
            Lobby = Rpc.I.LobbyOfflineProxy!;
            return;
        }

        line = new();
        Lobby = line.Player.Lobby;
        NetOrin2.NevlinController.SelectServer("Here", "127.0.0.1", $"{line.Port}");
        var isConnected = false;
        NetOrin2.NevlinController.RequestConnectToLobby(answer => isConnected = answer);
        Assert.True(isConnected);
    }

    /// <summary>As the file of a player who has servers names them.</summary>
    protected static void Configure(string key)
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "payloadKey": "{{key}}" }""");
        ServerAddresses.ReleaseInstance();
    }

    /// <summary>Lets the game's time pass. Whatever is sent in a frame arrives in it, however slow the machine is.</summary>
    protected void Pass(float seconds)
    {
        for (var frames = Math.Max(1, (int)MathF.Ceiling(seconds * 30)); frames > 0; frames--)
        {
            Host.Run();
            line?.Pass(Clock.FrameTime);
            line?.Settle();
        }
    }

    /// <summary>Lets both sides work until the test holds, in no time of the game.</summary>
    protected void Until(Func<bool> test)
    {
        var patience = System.Diagnostics.Stopwatch.StartNew();
        while (!test())
        {
            Assert.True(patience.Elapsed.TotalSeconds < 60, "nothing came");
            Step();
        }
    }

    protected void Step()
    {
        line?.Serve();
        NetOrin2.Update();
        if (line is not null) Thread.Sleep(0);
    }

    protected vPlayer MakeRider() => Ask<vPlayer>(end => Rpc.I.AuthRpc.CreatePlayer(BodyType.Normal, "Maren", end));

    /// <summary>Asks for the first stage, and takes what the server says of it into the room.</summary>
    protected void EnterStage(params List<int> items)
    {
        var start = Ask<BattlePVESingleStartData>(end => Rpc.I.BattlePVESingleRPC.BattlePVESingleStart(1, 1, [], items, end));
        var room = Cache.Room;
        room.stageId = 1;
        (room.BattlePlayerList, room.BattlePlayerAbilityList) = (start.BattlePlayerList, start.BattlePlayerAbilityList);
        (room.BattlePlayerStatusList, room.BattlePlayerSkillList) = (start.BattlePlayerStatusList, start.BattlePlayerSkillList);
        (room.BattlePlayerBuffList, room.BattlePlayerWeaponList) = (start.BattlePlayerBuffList, start.BattlePlayerWeaponList);
        (room.BattlePlayerVehicleList, room.BattlePlayerSpecialOptionList) =
            (start.BattlePlayerVehicleList, start.BattlePlayerSpecialOptionList);
    }

    /// <summary>Makes a call and waits for its one end.</summary>
    protected T Ask<T>(Action<Action<T, Exception?>> call) => End(call) is (var answer, null)
        ? answer! : throw new InvalidOperationException("The call was refused");

    protected Exception? Fail<T>(Action<Action<T, Exception?>> call) => End(call).Failure;

    protected void Do(Action<Action<Exception?>> call) => Assert.Null(Fail<bool>(end => call(failure => end(true, failure))));

    private (T? Answer, Exception? Failure) End<T>(Action<Action<T, Exception?>> call)
    {
        var ends = 0;
        (T?, Exception?) end = default;
        call((answer, failure) =>
        {
            ends++;
            end = (answer, failure);
        });
        Until(() => ends > 0);
        Assert.Equal(1, ends);
        return end;
    }
}
