namespace Game.Lobby;

/// <summary>Leads one phase of a survival.</summary>
public abstract class SurvivalBaseController
{
    public abstract void Start();

    /// <summary>The player leaves the survival.</summary>
    public abstract void Exit();

    /// <summary>Another phase follows.</summary>
    public abstract void Next();
}
