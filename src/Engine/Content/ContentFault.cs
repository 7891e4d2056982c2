namespace Engine;

/// <summary>What is wrong in a content file; the build lists all of them, the game logs them.</summary>
internal sealed class ContentFault(string file, int line, string message) : Exception($"{file}({line}): {message}")
{
    /// <summary>The entry, or "bundle/entry" when it stands in another bundle than the one that is read.</summary>
    public string File => file;
    public int Line => line;
    public string What => message;
}

/// <summary>What happens while content is read, and what the game does about it. The content build collects it instead.</summary>
internal class ContentEvents
{
    public virtual void Fault(string bundle, ContentFault fault) => EngineLog.Write(LogKind.Error, fault.Message);

    /// <summary>The asset is not made yet; something plain stands in for it, or nothing is shown.</summary>
    public virtual void Missing(string bundle, string reference, Type type) =>
        EngineLog.Write(LogKind.Warning, $"{bundle}: there is no {type.Name} '{reference}'");

    /// <summary>No object of the template fits this field.</summary>
    public virtual void Empty(Type component, FilledField field, TextPlace place) { }

    /// <summary>An asset of the bundle names another one.</summary>
    public virtual void Asked(string bundle, string reference) { }
}
