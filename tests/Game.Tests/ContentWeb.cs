using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

/// <summary>A web server on this computer that answers with the files of a folder.</summary>
internal sealed class ContentWeb : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly string folder;

    public ContentWeb(string folder)
    {
        this.folder = folder;
        Address = $"http://127.0.0.1:{FreePort()}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>The names of the files that were asked for.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>So many replies break off half-way.</summary>
    public int Interrupted;

    public void Dispose() => listener.Close();

    private static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            var file = Path.Combine(folder, call.Request.Url!.LocalPath.TrimStart('/'));
            lock (Asked) Asked.Add(Path.GetFileName(file));
            if (!File.Exists(file))
            {
                call.Response.StatusCode = 404;
                call.Response.Close();
                continue;
            }
            var bytes = await File.ReadAllBytesAsync(file);
            call.Response.ContentLength64 = bytes.Length;
            var isWhole = Interlocked.Decrement(ref Interrupted) < 0;
            await call.Response.OutputStream.WriteAsync(isWhole ? bytes : bytes.AsMemory(0, bytes.Length / 2));
            if (isWhole) call.Response.Close();
            else call.Response.Abort();
        }
    }
}
