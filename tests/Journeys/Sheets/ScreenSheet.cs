namespace Journeys;

/// <summary>One screen or dialog of the lobby. The walk also leaves it by Back, opens it again, and counts what stays behind.</summary>
public abstract class ScreenSheet : LobbySheet
{
    /// <summary>False for what must be answered, or goes by itself.</summary>
    public virtual bool BackLeaves => true;

    /// <summary>Opens it as its opener does, and fills it. Called again after Back.</summary>
    public abstract IEnumerator Open();

    /// <summary>Opens it and lets its movements end.</summary>
    public IEnumerator Visit()
    {
        yield return Open();
        yield return Unseen(Wait.RealSeconds(Settling));
    }

    /// <summary>Seconds from the opening to the picture.</summary>
    protected virtual float Settling => 1;

    protected sealed override IEnumerator ShowInLobby() => Visit();
}

/// <inheritdoc/>
public abstract class ScreenSheet<T> : ScreenSheet where T : Component
{
    public override Type[] Shows => [typeof(T)];

    /// <summary>The one that is open.</summary>
    protected static T Shown => Scenes.First<T>().OrNull() ?? throw new EngineException($"No {typeof(T).Name} is open");
}
