using Thrift.Protocol;

namespace Rules;

/// <summary>What the call hub and the recordings need to know of a generated service.</summary>
public sealed class CallService(
    Type type,
    Func<TProtocol, IPacketRecorder?, IPacketReplayServer?, ServiceClient> newClient,
    Func<object, IPacketRecorder?, ServiceProcessor> newProcessor)
{
    private static readonly Lazy<Dictionary<string, CallService>> all = new(() => Families.ToDictionary(service => service.Name));

    private static CallService[] Families =>
    [
        .. AccountServices.All, .. BattleServices.All, .. EconomyServices.All, .. ProgressServices.All, .. PveServices.All,
        .. RoomServices.All, .. SocialServices.All, .. SurvivalServices.All, .. ToolsServices.All,
    ];

    public static IReadOnlyCollection<CallService> All => all.Value.Values;

    /// <summary>The service's class; its name is the one on the wire.</summary>
    public Type Type => type;

    public string Name => type.Name;

    public ServiceClient NewClient(TProtocol protocol, IPacketRecorder? recorder = null, IPacketReplayServer? replayer = null) =>
        newClient(protocol, recorder, replayer);

    /// <param name="handler">Implements the service's Iface.</param>
    public ServiceProcessor NewProcessor(object handler, IPacketRecorder? recorder = null) => newProcessor(handler, recorder);

    /// <summary>The name under which recordings hold an argument or result record: "Service+Record", without a namespace.</summary>
    public static string RecordName(Type record) => $"{record.DeclaringType?.Name}+{record.Name}";

    /// <summary>The type of an argument or result record by its <see cref="RecordName"/>. Null when no service has it.</summary>
    public static Type? RecordType(string fullName) =>
        fullName.Split('+') is [var name, var record]
        && all.Value.TryGetValue(name, out var service)
        && service.Type.GetNestedType(record) is { } type
        && type.IsAssignableTo(typeof(ICallRecord))
            ? type
            : null;
}
