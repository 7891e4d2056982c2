using System.Linq.Expressions;
using System.Reflection;

namespace Rules;

/// <summary>
/// Writes the fields of one type of record. Reflection makes an object of each number, and a fight writes thousands of them: so types that
/// are written often get code of their own, made on another thread, since it would hold up a frame.
/// </summary>
internal sealed class WrittenFields((FieldInfo Field, ValueInfo Info)[] fields)
{
    private const int Often = 24;

    private int records;
    private Action<BinaryWriter, object>? all;

    public void Write(BinaryWriter writer, object record)
    {
        if (all is null && ++records == Often) Task.Run(() => all = Compile());
        if (all is not null) all(writer, record);
        else foreach (var (field, info) in fields) info.Write(writer, field.GetValue(record));
    }

    internal Action<BinaryWriter, object> Compile()
    {
        var (writer, record) = (Expression.Parameter(typeof(BinaryWriter)), Expression.Parameter(typeof(object)));
        var steps = Expression.Block([.. fields.Select(Step), Expression.Empty()]);
        return Expression.Lambda<Action<BinaryWriter, object>>(steps, writer, record).Compile();

        Expression Step((FieldInfo Field, ValueInfo Info) member)
        {
            var write = member.Info.WriteNumber ?? member.Info.Write;
            var value = Expression.Field(Expression.Convert(record, member.Field.DeclaringType!), member.Field);
            var type = write.GetType().GetGenericArguments()[1];
            return Expression.Invoke(Expression.Constant(write), writer, Expression.Convert(value, type));
        }
    }
}
