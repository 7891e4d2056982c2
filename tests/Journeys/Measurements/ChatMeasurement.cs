namespace Journeys;

/// <summary>The chat's window stands open while fifty lines a second come in, for a minute of the game's time.</summary>
public abstract class ChatMeasurement(bool isDrawn) : Measurement
{
    private const int FramesASecond = 30, LinesASecond = 50, WarmUp = 10, Seconds = 60;

    protected List<double> Times { get; } = new(Seconds * FramesASecond);
    protected long Growth { get; private set; }

    protected double SlowFrame => Times.Order().ElementAt(Times.Count * 95 / 100) * 1000;

    protected void Flood() => Stage.InWindow("", Steps(), isStepped: true);

    private IEnumerator Steps()
    {
        Downloads.Pretend();
        yield return new ChatSheet().Show();
        var picture = World.Current.Picture;
        if (!isDrawn) World.Current.Picture = null;
        yield return Talk(WarmUp);
        var before = Living();
        World.Current.Worked = Times.Add;
        yield return Talk(Seconds);
        Growth = Living() - before;
        World.Current.Picture = picture;
    }

    private static long Living() => GC.GetTotalMemory(true);

    private static IEnumerator Talk(int seconds)
    {
        var server = TestServer.Running!;
        var (riders, notices) = (server.World.Riders.ToArray(), server.Player.Notify<ChatNotiRpc.Client>());
        for (int frame = 1, line = 0; frame <= seconds * FramesASecond; frame++)
        {
            for (; line < frame * LinesASecond / FramesASecond; line++)
            {
                var text = $"{line}: who rides against the old boar with me tonight, and when?"[..(10 + line * 7 % 50)];
                notices.OnReceiveChatMessage(ChatService.LineOf(riders[line % riders.Length], text, Clock.Local));
            }
            yield return null;
        }
        if (ChattingManager.I.AllChatMessageList.Count < ChatLines<ChatMessage>.Most) throw new EngineException("The lines did not arrive");
    }
}

public sealed class ChatFrame() : ChatMeasurement(isDrawn: true)
{
    public override string Name => "frame with 50 chat lines a second (95 of 100)";
    public override string Unit => "ms";
    public override double Limit => 33;

    public override double Take()
    {
        Flood();
        return SlowFrame;
    }
}

public sealed class ChatWork() : ChatMeasurement(isDrawn: false)
{
    public override string Name => "the game's share of a frame with 50 chat lines a second (95 of 100)";
    public override string Unit => "ms";
    public override double Limit => 4;

    public override double Take()
    {
        Flood();
        return SlowFrame;
    }
}

public sealed class ChatMemory() : ChatMeasurement(isDrawn: false)
{
    public override string Name => "growth of living memory over a minute of 50 chat lines a second";
    public override string Unit => "MB";
    public override double Limit => 1;

    public override double Take()
    {
        Flood();
        return Growth / 1e6;
    }
}
