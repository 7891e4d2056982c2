namespace Engine;

/// <summary>The engine's own kind of failure: a missing component, or the use of a removed object.</summary>
public class EngineException(string message) : Exception(message);
