/*
 * Puts the game under a steady stream of chat lines and reads frame times or living memory.
 * ChatFlood.Open shows the chat, and Talk then sends lines from the running test server to the
 * player, so Open has to come first. The measurements without drawing set the world's picture to
 * null and put it back at the end of their steps.
 */
namespace Journeys;

/// <summary>The chat's window stands open while fifty lines a second come in.</summary>
internal static class ChatFlood
{
    private const int LinesASecond = 50;

    /// <summary>
    /// Keeps counting from one call of Talk to the next, so that lines after the warm-up do not
    /// repeat earlier numbers.
    /// </summary>
    private static int sent;

    public static IEnumerator Open()
    {
        Downloads.Pretend();
        return new ChatSheet().Show();
    }

    /// <summary>No two lines are the same.</summary>
    public static IEnumerator Talk(float seconds)
    {
        var server = TestServer.Running!;
        var (riders, notices) = (server.World.Riders.ToArray(), server.Player.Notify<ChatNotiRpc.Client>());
        // The list must already hold a line, since its first entry is read before anything is
        // sent; the check at the end compares with it.
        var (start, first, before) = (Clock.RealNow, sent, ChattingManager.I.AllChatMessageList[0]);
        while (Clock.RealNow < start + seconds)
        {
            // Follows the clock and not the frames: 0.09 seconds in, 4.5 lines are due, so the
            // loop sends until five are out. After a slow frame the missing lines go out together.
            for (; sent - first < (Clock.RealNow - start) * LinesASecond; sent++)
            {
                var text = $"{sent}: who rides against the old boar with me tonight, and when?"[..(10 + sent * 7 % 50)];
                notices.OnReceiveChatMessage(ChatService.LineOf(riders[sent % riders.Length], text, Clock.Local));
            }
            yield return null;
        }
        if (ChattingManager.I.AllChatMessageList[0] == before) throw new EngineException("The lines did not arrive");
    }
}

public abstract class ChatMeasurement(string name, double limit, bool isDrawn)
    : Measurement($"{name} with 50 chat lines a second (95 of 100)", "ms", limit)
{
    private const int WarmUp = 5, Seconds = 60;

    public override double Take()
    {
        var times = new List<double>();
        Stage.InWindow("", Steps());
        // Of 200 sorted times this takes index 190, then turns seconds into milliseconds.
        return times.Order().ElementAt(times.Count * 95 / 100) * 1000;

        IEnumerator Steps()
        {
            yield return ChatFlood.Open();
            var picture = World.Current.Picture;
            if (!isDrawn) World.Current.Picture = null;
            yield return ChatFlood.Talk(WarmUp);
            // Set only after the warm-up, so those first seconds do not enter the times.
            World.Current.Worked = times.Add;
            yield return ChatFlood.Talk(Seconds);
            World.Current.Picture = picture;
        }
    }
}

public sealed class ChatFrame() : ChatMeasurement("frame", 33, isDrawn: true);

public sealed class ChatWork() : ChatMeasurement("the game's share of a frame", 4, isDrawn: false);

/// <summary>The engine's store of shaped texts fills and halves in turn, so the highest readings of two minutes are compared.</summary>
public sealed class ChatMemory() : Measurement("growth of living memory in the second minute of 50 chat lines a second", "MB", 1)
{
    public override double Take()
    {
        var readings = new List<long>();
        Stage.InWindow("", Steps(), isStepped: true);
        // One reading follows each second of talk, so the first 60 are the first minute and the
        // rest the second.
        return (readings[60..].Max() - readings[..60].Max()) / 1e6;

        IEnumerator Steps()
        {
            yield return ChatFlood.Open();
            var picture = World.Current.Picture;
            World.Current.Picture = null;
            while (readings.Count < 120)
            {
                yield return ChatFlood.Talk(1);
                // True forces a collection first, so garbage that is merely waiting does not count
                // as growth.
                readings.Add(GC.GetTotalMemory(true));
            }
            World.Current.Picture = picture;
        }
    }
}
