using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.v3;

namespace Game.Tests;

/// <summary>
/// After each test and each class of tests, the game's static fields hold again what they held before it: tables, singletons, events.
/// So no test passes by what another one left, in whatever order they run.
/// </summary>
public sealed class StaticState : INotifyTestCollectionLifecycle, INotifyTestLifecycle
{
    private const BindingFlags Own = BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;

    private static readonly FieldInfo[] fields =
    [
        .. typeof(GameManager).Assembly.GetTypes().Concat(typeof(BRRandom).Assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .SelectMany(WithParents).Distinct().SelectMany(type => type.GetFields(Own)).Where(field => !field.IsLiteral),
    ];

    private readonly Stack<List<Action>> waysBack = [];

    public StaticState() => Remember();

    public void OnTestCollectionStarting(IXunitTestCollection testCollection) { }

    public void OnTestStarting(IXunitTest test)
    {
        Remember();
        Seed(1);
    }

    public void OnTestFinished(IXunitTest test) => Restore(waysBack.Pop());

    /// <summary>Each class is a collection of its own. It ends after its fixtures have, which may leave something too.</summary>
    public void OnTestCollectionFinished(IXunitTestCollection testCollection) => Restore(waysBack.Peek());

    /// <summary>From now on luck is what it was at the last time, also for sources that ask for no seed.</summary>
    public static void Seed(int seed)
    {
        BRRandom.fresh = seed;
        BRRandom.Random.Srand(seed);
    }

    /// <summary>Runs a part of a test as if it were a test of its own.</summary>
    public static T Apart<T>(Func<T> run)
    {
        var state = new StaticState();
        try { return run(); }
        finally { Restore(state.waysBack.Pop()); }
    }

    private void Remember()
    {
        var steps = new List<Action>();
        foreach (var field in fields)
        {
            var value = field.GetValue(null);
            if (!field.IsInitOnly) steps.Add(() => field.SetValue(null, value));
            if (value is ICollection { Count: 0 } and not Array && value.GetType().GetMethod("Clear", []) is { } clear)
                steps.Add(() => clear.Invoke(value, null));
        }
        waysBack.Push(steps);
    }

    private static void Restore(List<Action> steps)
    {
        steps.ForEach(step => step());
        // The cache asks it which bank answers, so it is older than every test.
        BattleTutorial.ReleaseInstance();
        (Cache.Me, Cache.Room, Cache.Status) = (new(), new(), new());
        Cache.ListUserCache = [Cache.Me];
    }

    /// <summary>A singleton's instance stands in its generic base.</summary>
    private static IEnumerable<Type> WithParents(Type type)
    {
        for (var parent = type; parent?.Assembly == type.Assembly; parent = parent.BaseType) yield return parent;
    }
}
