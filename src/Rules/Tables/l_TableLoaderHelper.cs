namespace Rules;

public static partial class l_TableLoaderHelper
{
    private const string Prefix = "LoadFromCSV_";

    /// <summary>A row class or an enumeration of the tables, by its name in a definition.</summary>
    public static Type? TypeNamed(string name) => typeof(TableCsv).Assembly.GetType($"{nameof(Rules)}.{name}");

    /// <summary>The reading operation of each table by the table's name.</summary>
    public static Dictionary<string, Action<string>> Loaders { get; } =
        (from method in typeof(l_TableLoaderHelper).GetMethods()
         where method.Name.StartsWith(Prefix)
         select method).ToDictionary(method => method.Name[Prefix.Length..], method => method.CreateDelegate<Action<string>>());

    /// <summary>Builds the look-ups over whole tables, once all are read. A doubled key is a <see cref="TableException"/>.</summary>
    public static void LoadDictionaries()
    {
        l_Enchant.LoadDictionary();
        l_ItemGroup.LoadDictionary();
        l_Achievement.LoadDictionary();
        IUiMessage.LoadDictionaries();
        IItemMessage.LoadDictionaries();
    }
}
