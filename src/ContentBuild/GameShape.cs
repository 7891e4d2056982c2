using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace ContentBuild;

/// <summary>
/// What content can tell of the game's classes: those that it names, the fields that it fills and the methods that it calls. While that
/// stays the same, what was sound is still sound, whatever the methods do.
/// </summary>
internal sealed class GameShape
{
    private readonly Assembly game;
    private readonly HashSet<Type> told = [];
    private readonly StringBuilder shape = new();

    private GameShape(Assembly game)
    {
        this.game = game;
        var types = Array.FindAll(game.GetTypes(), type => !type.Name.Contains('<'));
        var names = typeof(EngineObject).Assembly.GetTypes().Concat(types.Where(IsNamed)).Select(type => type.Name).ToHashSet();
        foreach (var type in types)
            if (IsNamed(type)) Add(type);
            // Any class hides another one of its name from content.
            else if (names.Contains(type.Name)) shape.Append($"\n{type}");
    }

    public static string HashOf(Assembly game) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(new GameShape(game).shape.ToString())));

    private static bool IsNamed(Type type) => !type.ContainsGenericParameters
        && (type.IsValueType || type.IsAssignableTo(typeof(EngineObject)) || type.IsAssignableTo(typeof(StateHook))
            || type.IsDefined(typeof(FilledAttribute)));

    /// <summary>With the classes that it takes fields and methods from, and the plain ones whose fields are filled through its own.</summary>
    private void Add(Type? type)
    {
        if (type is null || type.Assembly != game || !told.Add(type)) return;
        var fields = FilledField.Of(type).Where(field => field.Info.DeclaringType == type).ToList();
        shape.Append($"\n{type} {type.BaseType} {type.Attributes} ").AppendJoin(' ', type.CustomAttributes)
            .AppendJoin(' ', type.GetInterfaces().AsEnumerable());
        if (type.IsEnum) shape.AppendJoin(' ', type.GetEnumNames());
        foreach (var field in fields)
            shape.Append($"\n{field.Info} {field.Info.Attributes} ").AppendJoin(' ', field.Info.CustomAttributes);
        foreach (var make in type.GetConstructors()) shape.Append($"\n{make}");
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            shape.Append($"\n{method} {method.GetParameters().Count(parameter => parameter.IsOptional)}");

        Add(type.BaseType);
        foreach (var field in fields) Add(FieldFiller.ItemOf(field.Type) ?? field.Type);
    }
}
