namespace Engine;

/// <summary>What ships inside the program.</summary>
public static class BuiltIn
{
    /// <summary>None when the name is missing or of another kind.</summary>
    public static T? Load<T>(string path) where T : EngineObject => World.Current.Content.BuiltIn?.Load<T>(path);
}
