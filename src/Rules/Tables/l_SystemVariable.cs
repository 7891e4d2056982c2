using System.Globalization;

namespace Rules;

/// <summary>
/// The named settings of the game. A value is converted at its first reading and then kept, also over a reload of the
/// table; <see cref="TryCache"/> takes the new values.
/// </summary>
public sealed partial class l_SystemVariable
{
    private static Dictionary<string, object> cache = [];
    private static Dictionary<int, object> idcache = [];

    public static T GetData<T>(string code) => Read<string, T>(cache, code, static row => row.Code);

    public static T GetData<T>(SystemVariable idNum) => Read<int, T>(idcache, (int)idNum, static row => row.Id);

    public static T GetData<T>(string code, T defaultValue)
    {
        try { return GetData<T>(code); }
        catch (Exception) { return defaultValue; }
    }

    public static T GetData<T>(SystemVariable idNum, T defaultValue)
    {
        try { return GetData<T>(idNum); }
        catch (Exception) { return defaultValue; }
    }

    /// <summary>Converts all values at once; when refreshing, all of them or none.</summary>
    public static void TryCache(bool a_forcelyRefresh)
    {
        var (byCode, byId) = a_forcelyRefresh ? ([], []) : (cache, idcache);
        foreach (var row in List)
        {
            var value = row.Convert();
            byCode.TryAdd(row.Code, value);
            byId.TryAdd(row.Id, value);
        }
        (cache, idcache) = (byCode, byId);
    }

    public static int GetBasicFace(BodyType bodyType) => bodyType switch
    {
        BodyType.Normal => GetData<int>(SystemVariable.StandardBasicFace),
        BodyType.Big => GetData<int>(SystemVariable.HeavyBasicFace),
        BodyType.Small => GetData<int>(SystemVariable.SlimBasicFace),
        _ => 201,
    };

    public static int GetBasicHair(BodyType bodyType) => bodyType switch
    {
        BodyType.Normal => GetData<int>(SystemVariable.StandardBasicHair),
        BodyType.Big => GetData<int>(SystemVariable.HeavyBasicHair),
        BodyType.Small => GetData<int>(SystemVariable.SlimBasicHair),
        _ => 201,
    };

    private static T Read<TKey, T>(Dictionary<TKey, object> values, TKey key, Func<l_SystemVariable, TKey> keyOf) where TKey : notnull
    {
        if (!values.TryGetValue(key, out var value)) values[key] = value = FirstValue(key, keyOf);
        return value is T fits ? fits : (T)System.Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
    }

    private static object FirstValue<TKey>(TKey key, Func<l_SystemVariable, TKey> keyOf) where TKey : notnull =>
        (List.Find(row => keyOf(row).Equals(key)) ?? throw new InvalidOperationException($"There is no setting {key}.")).Convert();

    // The table is downloaded, so its type names choose from this list and never name a type of the program.
    private object Convert() => Type switch
    {
        "int" or "Int32" or "System.Int32" => int.Parse(Data, CultureInfo.InvariantCulture),
        "long" or "Int64" or "System.Int64" => long.Parse(Data, CultureInfo.InvariantCulture),
        "float" or "Single" or "System.Single" => float.Parse(Data, CultureInfo.InvariantCulture),
        "double" or "Double" or "System.Double" => double.Parse(Data, CultureInfo.InvariantCulture),
        "bool" or "Boolean" or "System.Boolean" => bool.Parse(Data),
        "string" or "String" or "System.String" => Data,
        _ => throw new ArgumentException($"Setting {Code} has the unknown type '{Type}'."),
    };
}
