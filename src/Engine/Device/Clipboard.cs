namespace Engine;

public static class Clipboard
{
    public static string Text { get => World.Current.Window.ClipboardText; set => World.Current.Window.ClipboardText = value; }
}
