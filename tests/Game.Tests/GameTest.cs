using System.Reflection;

namespace Game.Tests;

/// <summary>A test of the running game, without a window. What outlives a scene in the program is forgotten after each test.</summary>
public abstract class GameTest : IDisposable
{
    private static readonly Type[] Shared = [typeof(Singleton<>), typeof(SingletonComponent<>), typeof(PersistentComponentSingleton<>)];

    /// <summary>Classes that keep something for the whole run.</summary>
    private static readonly Type[] Kept = [typeof(AppCdnDataManager), typeof(LoadingViewer), typeof(ResourceLoader)];

    /// <summary>Static fields of the game that a test may have changed, with what they hold at the start.</summary>
    private static readonly List<(FieldInfo Field, object? Start)> State;

    /// <summary>A field's own initialiser could run as late as the end of the first test.</summary>
    static GameTest() => State = FindState();

    /// <param name="content">Built content, where the test loads something.</param>
    protected GameTest(string? content = null) => Host = new(content);

    protected HeadlessHost Host { get; }

    public virtual void Dispose()
    {
        Host.Dispose();
        foreach (var (field, start) in State) field.SetValue(null, start);
        (Cache.Me, Cache.Room, Cache.Status) = (new(), new(), new());
        Cache.ListUserCache = [Cache.Me];
        LocalSwitch.CurLocal = LocalLanguage.EN;
    }

    private static List<(FieldInfo, object?)> FindState()
    {
        var bases = from type in typeof(TimeScheduler).Assembly.GetTypes()
                    where type is { IsAbstract: false, ContainsGenericParameters: false }
                    from parent in Parents(type)
                    where parent.IsGenericType && Shared.Contains(parent.GetGenericTypeDefinition())
                    select parent;
        const BindingFlags all = BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public;
        return
        [
            .. bases.Distinct().SelectMany(type => type.GetFields(all))
                .Select(field => (field, field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null)),
            .. Kept.SelectMany(type => type.GetFields(all)).Where(field => field is { IsInitOnly: false, IsLiteral: false })
                .Select(field => (field, field.GetValue(null))),
        ];
    }

    private static IEnumerable<Type> Parents(Type type)
    {
        for (var parent = type.BaseType; parent is not null; parent = parent.BaseType) yield return parent;
    }
}
