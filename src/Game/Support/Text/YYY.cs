namespace Game.Support;

public static class YYY
{
    /// <summary>Fills "{0}", "{1}" and so on.</summary>
    public static string With(this string format, params object?[] arguments) => string.Format(format, arguments);
}
