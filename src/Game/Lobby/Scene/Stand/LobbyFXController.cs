namespace Game.Lobby;

/// <summary>A puff of smoke on a stand, for clips and buttons to call.</summary>
public sealed class LobbyFXController : Component
{
    public SceneObject smokeFx;

    public void InitFx() => smokeFx.IsActive = false;

    /// <summary>From its beginning, also while it plays.</summary>
    public void SmokePlay()
    {
        InitFx();
        smokeFx.IsActive = true;
    }
}
