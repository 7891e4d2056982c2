using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

/// <summary>A web server on this computer that answers from a folder, and not always well.</summary>
public sealed class FolderServer : IDisposable
{
    public enum Fault { None, Missing, Cut, Changed, Silent }

    private readonly HttpListener listener;
    private readonly string folder;

    /// <summary>What goes wrong with each request for a file that ends so, in order; the last one stays.</summary>
    public readonly Dictionary<string, Queue<Fault>> Faults = [];

    /// <summary>What is answered in place of a file that ends so.</summary>
    public readonly Dictionary<string, string> Texts = [];

    /// <summary>The names of the files that were asked for.</summary>
    public readonly List<string> Asked = [];

    public FolderServer(string folder)
    {
        this.folder = folder;
        listener = Listen();
        Address = listener.Prefixes.Single();
        _ = Serve();
    }

    public string Address { get; }
    /// <summary>The body of the last request that had one.</summary>
    public string Posted { get; private set; } = "";

    /// <summary>Runs frames until the test holds. Replies take real time, so frames are not counted.</summary>
    public static void Await(HeadlessHost host, Func<bool> isReached)
    {
        var patience = DateTime.UtcNow.AddSeconds(120);
        while (!isReached())
        {
            Assert.True(DateTime.UtcNow < patience, "It did not come within two minutes");
            host.Run();
            Thread.Sleep(1);
        }
    }

    public void Dispose() => listener.Close();

    /// <summary>This listener cannot ask for any free port, and another program may take the one that was free a moment ago.</summary>
    private static HttpListener Listen(int triesLeft = 5)
    {
        var listener = new HttpListener();
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            listener.Prefixes.Add($"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/");
        }
        try
        {
            listener.Start();
            return listener;
        }
        catch (HttpListenerException) when (triesLeft > 0)
        {
            return Listen(triesLeft - 1);
        }
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            var path = Path.Combine(folder, call.Request.Url!.LocalPath.TrimStart('/'));
            lock (Asked) Asked.Add(Path.GetFileName(path));
            var fault = FaultOf(path);
            if (fault == Fault.Silent) continue;
            if (call.Request.HasEntityBody) Posted = await new StreamReader(call.Request.InputStream).ReadToEndAsync();
            var text = Texts.FirstOrDefault(answer => path.EndsWith(answer.Key)).Value;
            if (text is null && !File.Exists(path) || fault == Fault.Missing)
            {
                call.Response.StatusCode = 404;
                call.Response.Close();
                continue;
            }
            var bytes = text is null ? File.ReadAllBytes(path) : System.Text.Encoding.UTF8.GetBytes(text);
            call.Response.ContentLength64 = bytes.Length;
            if (fault == Fault.Changed) bytes[^30] ^= 1;
            await call.Response.OutputStream.WriteAsync(bytes.AsMemory(0, fault == Fault.Cut ? bytes.Length / 2 : bytes.Length));
            if (fault == Fault.Cut) call.Response.Abort();
            else call.Response.Close();
        }
    }

    private Fault FaultOf(string path)
    {
        foreach (var (ending, faults) in Faults)
            if (path.EndsWith(ending)) return faults.Count > 1 ? faults.Dequeue() : faults.Peek();
        return Fault.None;
    }
}
