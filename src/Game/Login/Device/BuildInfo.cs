namespace Game.Login;

/// <summary>The description of this build that ships with the program.</summary>
public sealed class BuildInfo : ComponentSingleton<BuildInfo>
{
    private const string FileName = "build_info.txt";

    /// <param name="done">Hears the text, or why there is none.</param>
    public void GetBuildInfoAsync(Action<string> done) => StartRoutine(ReadBuildInfo(done));

    private static IEnumerator ReadBuildInfo(Action<string> done)
    {
        using var request = WebFetch.Get(new Uri(Path.Combine(Files.Package, "assets", FileName)).AbsoluteUri);
        yield return request;
        done(request.Error ?? request.Text);
    }
}
