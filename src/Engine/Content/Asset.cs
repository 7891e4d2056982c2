namespace Engine;

/// <summary>Something loaded from content: shared by all who use it.</summary>
public abstract class Asset : EngineObject
{
    public string Name { get; set; } = "";

    /// <summary>About how much memory it takes.</summary>
    internal virtual long MemoryUse => 0;

    /// <summary>The other assets of its file: they are freed together or not at all.</summary>
    internal List<EngineObject>? Siblings;
}

public sealed class TextFile : Asset
{
    /// <summary>Without byte-order mark.</summary>
    public string Text { get; init; } = "";
}

/// <summary>A settings record of the game that templates fill.</summary>
public abstract class SettingsAsset : Asset;
