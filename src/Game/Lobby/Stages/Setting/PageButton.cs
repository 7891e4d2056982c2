namespace Game.Lobby;

/// <summary>The button of one of a rider's pages of skills.</summary>
public sealed class PageButton : Component
{
    public SceneObject SelectObj;
    public Label Number;
}
