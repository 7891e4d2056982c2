using System.Reflection;

namespace Game.Tests;

/// <summary>A test of the running game, without a window. What outlives a scene in the program is forgotten after each test.</summary>
public abstract class GameTest : IDisposable
{
    private static readonly Type[] Shared = [typeof(Singleton<>), typeof(SingletonComponent<>), typeof(PersistentComponentSingleton<>)];

    /// <summary>Static fields of the game that a test may have changed, with what they hold at the start.</summary>
    private static readonly List<(FieldInfo Field, object? Start)> State = FindState();

    protected HeadlessHost Host { get; } = new();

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
        return [.. bases.Distinct().SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.NonPublic))
            .Select(field => (field, field.FieldType.IsValueType ? Activator.CreateInstance(field.FieldType) : null))];
    }

    private static IEnumerable<Type> Parents(Type type)
    {
        for (var parent = type.BaseType; parent is not null; parent = parent.BaseType) yield return parent;
    }
}
