using System.Diagnostics;

namespace Journeys;

/// <summary>One load of all tables, as a player waits for it: no code is warm.</summary>
public abstract class TableLoad(string name, string unit, double limit) : Measurement(name, unit, limit)
{
    private sealed class Login : Component;

    public override double Take()
    {
        using var host = new HeadlessHost(Path.Combine(Stage.Artifacts, "content"));
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        var login = new SceneObject("login").Add<Login>();
        var loader = new l_TableLoader();
        var before = Reading;
        var routine = login.StartRoutine(loader.LoadData(login, MigrationConfig.URL_Tableinfo()));
        host.Until(() => !routine.Running, "the tables");
        var taken = Reading - before;
        return loader.TableList.Count == l_TableLoaderHelper.Loaders.Count
            ? taken : throw new InvalidOperationException($"{loader.TableList.Count} tables were loaded");
    }

    protected abstract double Reading { get; }
}

public sealed class TableTime() : TableLoad("loading all tables", "ms", 400)
{
    protected override double Reading => Stopwatch.GetElapsedTime(0).TotalMilliseconds;
}

public sealed class TableMemory() : TableLoad("memory for loading all tables", "MB", 60)
{
    protected override double Reading => Process.GetCurrentProcess().PeakWorkingSet64 / 1e6;
}
