using System.Linq.Expressions;
using System.Reflection;

namespace Game.Tests.Net.Requests;

/// <summary>One of the ways in which screens ask the lobby.</summary>
internal sealed record Wrapper(MethodInfo Method)
{
    private static readonly string[] NoRequests =
    [
        "ClearData", "ReCalculateStatus", "GetInventoryFilter", "RefreshAchievementList", "ConvertAchievementListToDictionary",
        "ConnectException", "DisConnectException", "SyncMyGuildInfo",
    ];

    public static IEnumerable<Wrapper> All =>
        from type in typeof(LobbyRequest).Assembly.GetTypes()
        where type.Name.EndsWith("RpcHelper", StringComparison.OrdinalIgnoreCase)
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
        where !method.IsSpecialName && !NoRequests.Contains(method.Name)
        select new Wrapper(method);

    public bool TakesCallback => Method.GetParameters().Any(IsCallback);

    public bool HearsFailures => Method.GetParameters().Any(one => one.ParameterType.GenericTypeArguments.Contains(typeof(Exception)));

    public override string ToString() => $"{Method.DeclaringType!.Name}.{Method.Name}";

    /// <param name="callback">Gets whatever the wrapper's own kind of callback would.</param>
    public void Send(Action<object?[]> callback) => Method.Invoke(null,
        [.. Method.GetParameters().Select(one => IsCallback(one) ? Adapt(callback, one.ParameterType) : Argument(one.ParameterType))]);

    private static bool IsCallback(ParameterInfo parameter) => parameter.ParameterType.IsAssignableTo(typeof(Delegate));

    private static object Argument(Type type) =>
        type == typeof(BattleRecord) ? new BattleRecord { BasicInfo = new(), EnemyInfo = new() { MatchInfo = new() } } : Sample.Of(type);

    /// <summary>A delegate of any type that hands on its values.</summary>
    public static Delegate Adapt(Action<object?[]> callback, Type type)
    {
        var values = type.GetMethod("Invoke")!.GetParameters().Select(one => Expression.Parameter(one.ParameterType)).ToArray();
        var all = Expression.NewArrayInit(typeof(object), values.Select(value => Expression.Convert(value, typeof(object))));
        return Expression.Lambda(type, Expression.Invoke(Expression.Constant(callback), all), values).Compile(preferInterpretation: true);
    }
}
