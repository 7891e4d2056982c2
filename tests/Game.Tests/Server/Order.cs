namespace Game.Tests.Server;

/// <summary>
/// What a <see cref="ScriptedServer"/> is to do with a call instead of the usual. The words combine:
/// <c>server.Next("EnterGuild").Refuse(code).Late(2)</c>. A call that is refused, answered with a given value, passed over in silence or
/// dropped changes nothing in the world.
/// </summary>
public sealed class Order(string name, bool isStanding)
{
    private Member? sender;

    internal bool IsStanding => isStanding;
    /// <summary>In place of the world's own answer.</summary>
    internal Func<Call, object?>? Answering { get; private set; }
    internal bool IsSilent { get; private set; }
    internal bool Drops { get; private set; }
    internal float Delay { get; private set; }
    internal Action? Afterwards { get; private set; }

    /// <summary>Only for the calls of this rider.</summary>
    public Order From(Member member) => With(() => sender = member);

    public Order Answer(object? value) => AnswerBy(_ => value);

    public Order AnswerBy(Func<Call, object?> answering) => With(() => Answering = answering);

    /// <summary>As for a player without a server, where the world has a service of its own.</summary>
    public Order AnswerAsOffline() => AnswerBy(call => call.From!.Answer(call, isAlone: true));

    public Order Refuse(ContentsErrorCode code = ContentsErrorCode.InvalidRequest) => AnswerBy(_ => throw Refusal.Of(code));

    public Order StaySilent() => Refuse().With(() => IsSilent = true);

    public Order DropLine() => StaySilent().With(() => Drops = true);

    /// <summary>The call takes effect at once; its answer, or the drop, comes so many seconds later.</summary>
    public Order Late(float seconds) => With(() => Delay = seconds);

    /// <summary>Runs behind the answer: the place for a notice.</summary>
    public Order Then(Action action) => With(() => Afterwards += action);

    internal bool Fits(Call call) => call.Is(name) && (sender is null || sender == call.From);

    private Order With(Action change)
    {
        change();
        return this;
    }
}
