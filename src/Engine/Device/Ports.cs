namespace Engine;

/// <summary>A service of a phone that a desktop may lack. Answers come at the beginning of the next frame, never inside the call.</summary>
public interface IPort
{
    bool IsAvailable { get; }
}

/// <summary>Opens absolute http and https addresses in the system's browser.</summary>
public static class Browser
{
    public static void Open(string address, Action? closed = null) => throw new NotImplementedException();
}

public static class Clipboard
{
    public static string Text { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}
