using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// The filled fields of one type, as copies need them. For the plain ones, numbers, texts and the like, types that are copied often get
/// code of their own; for the others making that code would take longer than it saves.
/// </summary>
internal sealed class CopiedFields
{
    private const int Often = 24;

    private static readonly ConcurrentDictionary<Type, CopiedFields> Known = new();

    private readonly FilledField[] fields;
    private int copies;
    private Action<object, object>? all;

    private CopiedFields(Type type)
    {
        fields = [.. FilledField.Of(type).Where(field => !field.HoldsObjects)];
        Objects = [.. FilledField.Of(type).Where(field => field.HoldsObjects)];
    }

    /// <summary>Those whose values a copy may have to copy too.</summary>
    public FilledField[] Objects { get; }

    public static CopiedFields Of(Type type) => Known.GetOrAdd(type, static t => new(t));

    public void CopyPlain(object from, object to)
    {
        if (all is null && ++copies > Often && fields.All(field => !field.Info.IsInitOnly)) all = Compile();
        if (all is not null) all(from, to);
        else foreach (var field in fields) field.Set(to, field.Get(from));
    }

    private Action<object, object> Compile()
    {
        var (from, to) = (Expression.Parameter(typeof(object)), Expression.Parameter(typeof(object)));
        var steps = fields.Select(field => (Expression)Expression.Assign(Of(to, field.Info), Of(from, field.Info)));
        return Expression.Lambda<Action<object, object>>(Expression.Block([.. steps, Expression.Empty()]), from, to).Compile();

        static MemberExpression Of(Expression owner, FieldInfo field)
        {
            var type = field.DeclaringType!;
            return Expression.Field(type.IsValueType ? Expression.Unbox(owner, type) : Expression.Convert(owner, type), field);
        }
    }
}
