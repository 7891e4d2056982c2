namespace Game.Support;

/// <summary>Web requests whose answers come to a callback while the game goes on. A scene's end gives them up.</summary>
public sealed class Http : ComponentSingleton<Http>
{
    private const float TimeLimitSecs = 20;

    public WebFetch DoGet(string url, Action<WebFetch>? success = null, Action<WebFetch>? failure = null) =>
        Begin(WebFetch.Get(url), success, failure);

    public WebFetch DoPost(string url, Dictionary<string, string> fields, Action<WebFetch>? success = null,
        Action<WebFetch>? failure = null) =>
        Begin(WebFetch.PostForm(url, fields), success, failure);

    public WebFetch DoPost(string url, string body, Action<WebFetch>? success = null, Action<WebFetch>? failure = null) =>
        Begin(WebFetch.PostText(url, body), success, failure);

    private WebFetch Begin(WebFetch request, Action<WebFetch>? success, Action<WebFetch>? failure)
    {
        request.TimeLimit = TimeLimitSecs;
        StartRoutine(Await(request, success, failure));
        return request;
    }

    private static IEnumerator Await(WebFetch request, Action<WebFetch>? success, Action<WebFetch>? failure)
    {
        yield return request;
        (request.Error is null ? success : failure)?.Invoke(request);
    }
}
