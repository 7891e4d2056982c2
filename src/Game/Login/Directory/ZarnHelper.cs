using System.Text;

namespace Game.Login;

/// <summary>Asks the server directory and the notice service, and gives up when they are silent for too long.</summary>
public static class ZarnHelper
{
    private const float UsualTimeout = 20;

    /// <param name="error">Empty when all went well.</param>
    public delegate void Answer(int bytes, string? data, string error);

    /// <param name="a_timeout">Seconds of game time; 0 for the usual ones.</param>
    public static IEnumerator RequestWWW(string url, Answer resultCallback, float a_timeout = 0) =>
        Await(() => SetWebRequestGet(url), resultCallback, a_timeout);

    public static IEnumerator RequestWWW(string url, byte[] postData, Answer resultCallback, float a_timeout = 0) =>
        Await(() => SetWebRequestPost(url, postData), resultCallback, a_timeout);

    private static WebFetch SetWebRequestGet(string url) => WebFetch.Get(url);

    private static WebFetch SetWebRequestPost(string url, byte[] postData) =>
        WebFetch.PostText(url, Encoding.UTF8.GetString(postData), "application/x-www-form-urlencoded");

    private static IEnumerator Await(Func<WebFetch> send, Answer answer, float timeout)
    {
        using var request = send();
        for (var left = timeout == 0 ? UsualTimeout : timeout; left > 0 && !request.IsDone; left -= Clock.FrameTime) yield return null;
        if (request.IsDone) answer(request.Bytes.Length, request.Text, request.Error ?? "");
        else answer(0, null, "Time Out");
    }
}
