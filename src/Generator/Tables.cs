namespace Generator;

internal static class Tables
{
    public static string Write(Definition definition) => throw new DefinitionFault(1, "not built yet");
}
