namespace Game.Lobby;

/// <summary>The two phases of a survival outlive the screens and scenes in which they show: each has a controller of its own.</summary>
public sealed class SurvivalSceneController
{
    public enum SceneType { NONE, LOBBY_MATCH, INNER_SURVIVAL }

    private SurvivalBaseController? curState;

    /// <summary>The same phase again begins it anew.</summary>
    /// <param name="scene">None leaves the survival.</param>
    public void SetScene(SceneType scene)
    {
        var last = curState;
        curState = scene switch
        {
            SceneType.LOBBY_MATCH => new SurvivalMatchController(),
            SceneType.INNER_SURVIVAL => new SurvivalInnerController(),
            _ => null,
        };
        if (curState is null) last?.Exit();
        else last?.Next();
        curState?.Start();
    }

    /// <summary>The server does not let the player out of that phase: it is still his, unless the next one has begun.</summary>
    public void Resume(SurvivalBaseController phase)
    {
        if (curState is null) curState = phase;
        else phase.Next();
    }
}
