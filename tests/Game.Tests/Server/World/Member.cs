using System.Reflection;

namespace Game.Tests.Server;

/// <summary>
/// An account of the <see cref="TestWorld"/>, with or without a client. Friends, guild and team belong to the account, and show whichever
/// of its characters is in play.
/// </summary>
public sealed class Member
{
    private readonly Lazy<LobbyOfflineProxy> lobby;
    private readonly Lazy<WorldService[]> services;

    internal Member(TestWorld world, long accountId)
    {
        (World, Account) = (world, OfflineAccount.Begin(accountId));
        lobby = new(() => new(Account, Scheduler, Notices));
        services = new(() =>
        [
            new CharacterService(this), new FriendService(this), new MailService(this), new GuildService(this), new ChatService(this),
            new RankingService(this), new TeamService(this), new EventService(this), new RechargeService(this), new OfferService(this),
            new ThiefService(this), new PurchaseService(this), new PassService(this), new MatchService(this),
            new FriendlyMatchService(this), new SurvivalService(this),
        ]);
    }

    public TestWorld World { get; }
    public OfflineAccount Account { get; }
    public TimeScheduler Scheduler { get; } = new();
    public LobbyOfflineProxy Lobby => lobby.Value;

    /// <summary>Not to be kept: a refused call puts another object in its place.</summary>
    public OfflineCharacter Rider => Account.Selected;
    public long AccountId => Account.Account.AccountId;
    /// <summary>Of the character in play; 0 without one.</summary>
    public long PlayerId => Account.Account.LastPlayerId;
    public string Name => Rider.Player.PlayerName;
    public string Country { get; set; } = "US";

    public string? Device { get; set; }
    public Connection? Line { get; set; }
    /// <summary>Shown as online although no client plays him.</summary>
    public bool IsAround { get; set; }
    public bool IsOnline => IsAround || Line is { IsOpen: true };

    public Guild? Guild => World.Guilds.Find(guild => guild.Seats.ContainsKey(this));
    public Team? Team => World.Teams.Find(team => team.Members.Contains(this));
    public int SurvivalScore { get; set; }

    public vt_Profile Profile
    {
        get
        {
            var (profile, guild) = (Rider.Profile, Guild?.Record);
            (profile.GuildId, profile.GuildName) = (guild?.GuildId ?? 0, guild?.Name ?? "");
            (profile.Country, profile.IsOnline) = (Country, IsOnline);
            profile.MyRank = 1 + World.Riders.Count(other => other.Rider.ArenaPoint > profile.ArenaPoint);
            return profile;
        }
    }

    /// <summary>What his opponents and companions hear of him.</summary>
    public MatchUserInfo MatchInfo
    {
        get
        {
            var info = Rider.MatchInfo;
            info.profile = Profile;
            return info;
        }
    }

    /// <summary>His side of a service, with what it keeps of him.</summary>
    public T Service<T>() where T : WorldService => services.Value.OfType<T>().Single();

    /// <summary>Acts as his client would, without one: <c>Do&lt;ChatService&gt;(chat =&gt; chat.Say("Hello"))</c>.</summary>
    public void Do<T>(Action<T> call) where T : WorldService => Lobby.Change(() => call(Service<T>()));

    /// <summary>Sends him notices, which are lost while he has no line: <c>Notify&lt;AuthNotiRPC.Client&gt;().OnPingEx(1)</c>.</summary>
    public T Notify<T>() where T : ServiceClient => (T)Notices(Connection.ServiceOf<T>());

    /// <summary>Tells his lobby that a button has something new.</summary>
    public void Mark(EUINewBasic mark) =>
        Notify<AuthNotiRPC.Client>().OnUINew(new() { BasicSetFlags = (int)mark, BasicBoolValue = (int)mark, ServerTime = Clock.Local });

    /// <summary>One like him for a practice match, unknown to the world.</summary>
    internal Member Double()
    {
        var (other, rider) = (new Member(World, AccountId), ObjectCopier.Clone(Rider));
        (rider.Player.AccountId, rider.Player.PlayerId, other.Account.Account.LastPlayerId) =
            (GameConst.BOT_ID, GameConst.BOT_ID, GameConst.BOT_ID);
        rider.Costumes.ForEach(costume => costume.PlayerId = GameConst.BOT_ID);
        other.Account.Characters.Add(rider);
        return other;
    }

    /// <summary>By the world's service where that has the call, else by his own lobby.</summary>
    internal object? Answer(Call call, bool isAlone = false) => Lobby.Change(() =>
    {
        var handler = services.Value.FirstOrDefault(service => !isAlone && service.Answers(call.Method)) ?? Lobby.HandlerOf(call.Service);
        return call.Method.Invoke(handler, BindingFlags.DoNotWrapExceptions, null, call.Values, null);
    });

    private ServiceClient Notices(CallService service) =>
        Connection.Notices(service, message => Line?.Tell(World.Novelties?.Tell(message) ?? message));
}
