/// <summary>The aim in the middle of the screen.</summary>
public sealed class UIAimZoom : Component
{
}
