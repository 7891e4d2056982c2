using System.Collections;
using System.Net;
using System.Net.Sockets;

namespace Engine.Tests;

public sealed class WebTests : EngineTest
{
    private sealed class Runner : Component;

    private readonly string folder;

    public WebTests()
    {
        folder = Directory.CreateDirectory(Path.Combine(Files.Data, "server")).FullName;
        File.WriteAllText(Path.Combine(folder, "a b.txt"), "\uFEFFhello");
        File.WriteAllText(Path.Combine(Files.Data, "secret.txt"), "secret");
        LocalServer.Serve(folder);
    }

    [Fact]
    public void A_folder_and_a_web_server_answer_alike()
    {
        Check($"file://{folder}");

        using var server = new HttpListener();
        var address = FreeAddress();
        server.Prefixes.Add($"{address}/");
        server.Start();
        _ = Serve(server);
        Check(address);
        Assert.Equal("name=%C3%A4+b", Wait(WebFetch.PostForm($"{address}/echo", [new("name", "ä b")])).Text);
        var slow = WebFetch.Get($"{address}/never");
        slow.TimeLimit = 0.05f;
        Assert.True(Wait(slow) is { NetworkError: true, Status: 0, Error: not null });
    }

    [Fact]
    public void Other_files_and_schemes_are_refused()
    {
        foreach (var address in (string[])[$"file://{Files.Data}/secret.txt", $"file://{folder}/../secret.txt",
            $"file://{folder}/%2e%2e/secret.txt", "file:///etc/hostname"])
            Assert.Equal((404, ""), (WebFetch.Get(address).Status, WebFetch.Get(address).Text));
        Assert.True(WebFetch.Get("ftp://localhost/a").NetworkError && WebFetch.Get("nonsense").NetworkError);
        Assert.True(Wait(WebFetch.Get("http://127.0.0.1:9/")).NetworkError);
    }

    [Fact]
    public void A_stopped_routine_gives_its_request_up()
    {
        var runner = Make("runner").Add<Runner>();
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var fetch = WebFetch.Get($"http://{silent.LocalEndpoint}/");
        var routine = runner.StartRoutine(Yield(fetch));
        runner.StopRoutine(routine);
        Assert.Equal("The request was given up", Wait(fetch).Error);
    }

    private static string FreeAddress()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return $"http://{free.LocalEndpoint}";
    }

    private void Check(string server)
    {
        foreach (var fetch in (WebFetch[])[WebFetch.Get($"{server}/a%20b.txt?time=1"), WebFetch.PostText($"{server}/a%20b.txt", "{}")])
            Assert.Equal((200, "hello", false, null, 1f), (Wait(fetch).Status, fetch.Text, fetch.HttpError, fetch.Error, fetch.Progress));
        Assert.True(Wait(WebFetch.Get($"{server}/missing.txt")) is { Status: 404, HttpError: true, NetworkError: false, Error: not null });
    }

    private WebFetch Wait(WebFetch fetch)
    {
        Host.Until(() => fetch.IsDone, "the reply");
        return fetch;
    }

    private static IEnumerator Yield(object what)
    {
        yield return what;
    }

    private async Task Serve(HttpListener server)
    {
        while (server.IsListening)
        {
            var call = await server.GetContextAsync();
            var path = Path.Combine(folder, call.Request.Url!.LocalPath.TrimStart('/'));
            if (path.EndsWith("never"))
                continue;
            if (path.EndsWith("echo"))
                await call.Request.InputStream.CopyToAsync(call.Response.OutputStream);
            else if (File.Exists(path))
                await call.Response.OutputStream.WriteAsync(File.ReadAllBytes(path));
            else
                call.Response.StatusCode = 404;
            call.Response.Close();
        }
    }
}
