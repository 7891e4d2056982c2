namespace Game.Net;

/// <summary>
/// The lobby server inside the program, for one account. Each service has a class of <see cref="LobbyAnswers"/>; a call that it leaves
/// out is refused at once, or answered with nothing where its definition says so. Every call is one <see cref="Change"/>.
/// </summary>
public sealed class LobbyOfflineProxy
{
    private readonly Func<CallService, ServiceClient> notices;
    private readonly LobbyAnswers[] answers;

    /// <param name="scheduler">For the notices that come some seconds after their call.</param>
    /// <param name="notices">The client through which the player is told what a service of notices has to tell.</param>
    public LobbyOfflineProxy(OfflineAccount account, TimeScheduler scheduler, Func<CallService, ServiceClient> notices)
    {
        (Me, Scheduler, this.notices) = (account, scheduler, notices);
        answers =
        [
            new AuthAnswers(this), new CharacterAnswers(this), new InventoryAnswers(this), new WorkshopAnswers(this),
            new SkillAnswers(this), new ShopAnswers(this), new MailAnswers(this), new StageAnswers(this),
            new MatchAnswers(this), new ArenaAnswers(this), new AchievementAnswers(this), new QuestAnswers(this),
            new AttendanceAnswers(this), new PassAnswers(this), new HuntAnswers(this), new LonelyAnswers(this),
            new CheatAnswers(this),
        ];
    }

    public OfflineAccount Me { get; }
    public TimeScheduler Scheduler { get; }
    public OfflineContent Content { get; } = OfflineContent.Load(Path.Combine(Files.Package, "server"));

    /// <summary>The answers of one service. Who calls them directly does so inside a <see cref="Change"/>, or nothing is saved.</summary>
    public T Answers<T>() where T : LobbyAnswers => answers.OfType<T>().Single();

    /// <summary>The object that implements the service's Iface.</summary>
    public object HandlerOf(CallService service) => answers.Single(service.Type.GetNestedType("Iface")!.IsInstanceOfType);

    /// <param name="handler">Answers in place of the lobby's own class, with each of its calls one change as well.</param>
    public ServiceProcessor ProcessorOf(CallService service, object? handler = null)
    {
        var processor = service.NewProcessor(handler ?? HandlerOf(service));
        processor.AroundCalls = Change;
        return processor;
    }

    public TFreeLoadingServer NewServer()
    {
        var server = new TFreeLoadingServer();
        foreach (var service in RpcServices.Lobby) server.RegisterProcessor(service.Name, ProcessorOf(service));
        return server;
    }

    public T Notices<T>(CallService service) where T : ServiceClient => (T)notices(service);

    /// <summary>
    /// Lets the work see the account as of now, and saves what it has changed. A refusal takes back all of it, so an answer may pay,
    /// take and check in any order.
    /// </summary>
    public void Change(Action work) => Me.Change(() =>
    {
        Me.CatchUp();
        work();
        // What the work has spent begins to come back from now, not from the next call.
        Me.CatchUp();
    });

    public T Change<T>(Func<T> work)
    {
        T result = default!;
        Change(() => { result = work(); });
        return result;
    }
}
