namespace Generator;

/// <summary>A type as a definition names it; a list has an element.</summary>
internal sealed record ServiceType(string Name, ServiceType? Element = null);

internal sealed record ServiceField(int Id, ServiceType Type, string Name);

/// <summary>A struct or an exception.</summary>
internal sealed record ServiceRecord(string Name, bool IsException, ServiceField[] Fields, IReadOnlyDictionary<string, string> Notes);

/// <summary>A method; a one-way method, and one without a result, has no <paramref name="Result"/>.</summary>
internal sealed record ServiceMethod(
    string Name, bool IsOneway, ServiceType? Result, ServiceField[] Arguments, bool DeclaresException,
    IReadOnlyDictionary<string, string> Notes);

internal sealed record Service(string Name, ServiceMethod[] Methods);

internal sealed record EnumMembers(string Name, (string Name, int Value)[] Members);

/// <summary>What one definition file declares, and which kind of type every name is, included files counted in.</summary>
internal sealed class ServiceFile
{
    public List<EnumMembers> Enums { get; } = [];
    public List<ServiceRecord> Records { get; } = [];
    public List<Service> Services { get; } = [];
    public Dictionary<string, TypeKind> Kinds { get; } = [];
}

/// <summary>An enumeration travels as a number, a record field by field, a value in the game's own serialised form.</summary>
internal enum TypeKind { Plain, Enum, Record, Value }
