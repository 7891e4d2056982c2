namespace Generator;

/// <summary>One definition file as it was read.</summary>
internal sealed record Definition(string Path, string[] Lines);

/// <summary>What is wrong in a definition, and in which line (counted from 1).</summary>
internal sealed class DefinitionFault(int line, string message) : Exception(message)
{
    public int Line { get; } = line;
}
