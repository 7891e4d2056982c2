namespace ContentBuild.Tables.Checks;

/// <summary>A look at the finished tables. Found by itself: make a class, and every build does the check.</summary>
internal abstract class TableCheck
{
    public static IEnumerable<TableCheck> All =>
        from type in typeof(TableCheck).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(TableCheck))
        select (TableCheck)Activator.CreateInstance(type)!;

    public abstract void Run(TableSet tables);
}
