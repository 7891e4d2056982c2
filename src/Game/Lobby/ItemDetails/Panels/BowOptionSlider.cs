namespace Game.Lobby;

/// <summary>One figure of a weapon on a bar, whose ends are the settings that its template names.</summary>
public sealed class BowOptionSlider : Component
{
    public string MinCode = "", MaxCode = "";
    public CompareSlider Graph;

    public void Show(float value) => Graph.SetSlider(UIUtility.GetScrollRate(value, MinCode, MaxCode));
}
