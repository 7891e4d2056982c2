/*
 * Checks how a LobbyRequest guards its kind: while one request of a kind is under way another is
 * dropped, and whichever way the first ends, the kind and the loading view are free again. Send
 * keeps the ending of a request in answer, so that a test decides when and with what it ends.
 * Callbacks report into heard, and AssertFree checks that nothing stays blocked.
 */
namespace Game.Tests.Net;

public sealed class RequestTests : GameTest
{
    private static readonly LobbyRequest Buy = new() { Kind = PacketHolder._PACKET_TYPE_.SHOP_BUY, ShowsView = true };

    private readonly List<string> heard = [];
    /// <summary>
    /// Ends the last request that was really sent. A dropped one never runs its sending part, so
    /// after "second" this still belongs to "first".
    /// </summary>
    private Action<int, Exception?> answer = null!;

    public RequestTests() => WaitingScreen.Open();

    [Fact]
    public void A_second_request_of_a_kind_is_dropped_until_the_first_has_ended()
    {
        Send(Buy, "first");
        Send(Buy, "second");
        Assert.True(UIManager.I.IsLoadingView());
        answer(7, null);
        Send(Buy with { OnlyTests = true }, "third");
        answer(0, new IOException("lost"));
        Assert.Equal(["first 7", "third 0 lost"], heard);
        AssertFree();
    }

    /// <summary>
    /// Without FreesFirst the kind is still taken while the callback runs, so "again" is dropped
    /// and answer still ends the first request. That is why a second answer is given only when
    /// freesFirst holds.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_callback_may_send_again_when_the_kind_is_free_first(bool freesFirst)
    {
        var request = Buy with { FreesFirst = freesFirst };
        request.Send<int>(end => answer = end, callback: (_, _) => Send(request, "again"));
        answer(1, null);
        if (freesFirst) answer(2, null);
        Assert.Equal(freesFirst ? ["again 2"] : [], heard);
        AssertFree();
    }

    /// <summary>The calendar asks for its list, claims the reward when it has come, and then asks for the list again.</summary>
    [Fact]
    public void Answers_that_come_inside_the_call_drop_just_what_later_ones_would()
    {
        SendAnswered(Buy, "list", () =>
        {
            // The reward's callback runs as if its answer had come after the list's callback had
            // returned, so "list again" finds the kind free. "too early" is sent within that
            // callback and finds it taken.
            SendAnswered(LobbyRequest.Plain, "reward", () => SendAnswered(Buy, "list again"));
            SendAnswered(Buy, "too early");
        });
        Assert.Equal(["list", "reward", "list again"], heard);
        AssertFree();

        void SendAnswered(LobbyRequest request, string name, Action? next = null) => request.Send(end => end(null), _ =>
        {
            heard.Add(name);
            next?.Invoke();
        });
    }

    /// <summary>An answer that lacks what is stored from it must not block the kind for the rest of the run.</summary>
    [Fact]
    public void Whatever_fails_behind_the_answer_frees_the_kind()
    {
        Host.Expect("half an answer");
        Buy.Send<int>(end => answer = end, (_, failure) => heard.Add(failure!.Message), _ => throw new IOException("half an answer"));
        answer(1, null);
        Host.Expect("no such service");
        Buy.Send<int>(_ => throw new InvalidOperationException("no such service"), callback: (_, failure) => heard.Add(failure!.Message));
        Assert.Equal(["half an answer", "no such service"], heard);
        AssertFree();
        Host.Run();
    }

    private void Send(LobbyRequest request, string name) =>
        request.Send<int>(end => answer = end, callback: (result, failure) => heard.Add($"{name} {result} {failure?.Message}".TrimEnd()));

    private static void AssertFree() =>
        Assert.Equal((false, false), (UIManager.I.IsLoadingView(), PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY)));
}
