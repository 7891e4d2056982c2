namespace Engine;

/// <summary>Turns the bytes of one kind of bundle entry into an asset. Found by itself: make a class, and the kind exists.</summary>
internal interface IAssetReader
{
    /// <summary>Endings of the entries that it reads, ".anim" and its like.</summary>
    string[] Endings { get; }

    /// <summary>One file may hold several assets (clips and a controller); each has its name.</summary>
    IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others);
}

/// <summary>How a reader asks for the assets that its own refers to.</summary>
internal interface IAssetSource
{
    /// <summary>By "bundle:Name" or a name of the same bundle; a missing one is logged once and gives none.</summary>
    T? Find<T>(string reference) where T : EngineObject;
}

/// <summary>What is wrong in a content file; the build lists all of them, the game logs them.</summary>
internal sealed class ContentFault(string file, int line, string message) : Exception($"{file}({line}): {message}");
