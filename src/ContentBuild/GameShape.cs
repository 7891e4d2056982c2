using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace ContentBuild;

/// <summary>
/// What content can tell of the game's classes: those that it names, the fields that it fills and the methods that it calls. While that
/// stays the same, what was sound is still sound, whatever the methods do.
/// </summary>
internal static class GameShape
{
    public static string HashOf(Assembly game)
    {
        var shape = new StringBuilder();
        foreach (var type in game.GetTypes().Where(IsNamed)) Add(type, shape);
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(shape.ToString())));
    }

    private static bool IsNamed(Type type) => !type.Name.Contains('<') && !type.ContainsGenericParameters
        && (type.IsValueType || type.IsAssignableTo(typeof(EngineObject)) || type.IsAssignableTo(typeof(StateHook))
            || type.IsDefined(typeof(FilledAttribute)));

    private static void Add(Type type, StringBuilder shape)
    {
        shape.Append($"\n{type} {type.BaseType} {type.IsAbstract} ").AppendJoin(' ', type.CustomAttributes);
        if (type.IsEnum) shape.AppendJoin(' ', type.GetEnumNames());
        foreach (var field in FilledField.Of(type).Where(field => field.Info.DeclaringType == type))
            shape.Append($"\n{field.Info} ").AppendJoin(' ', field.Info.CustomAttributes);
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            shape.Append($"\n{method} {method.GetParameters().Count(parameter => parameter.IsOptional)}");
    }
}
