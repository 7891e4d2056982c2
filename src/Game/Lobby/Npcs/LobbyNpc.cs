namespace Game.Lobby;

/// <summary>A figure that stands in the lobby. Its template binds touches and clip events to what it can do.</summary>
public abstract class LobbyNpc : Component
{
    protected const string IdleClip = "Idle", ReactionClip = "Reaction";

    public ClipPlayer NPCAnimation => this.Require<ClipPlayer>();

    public virtual void Idle() => NPCAnimation.Play(IdleClip);
    public void Show() => Owner.IsActive = true;
    public void Hide() => Owner.IsActive = false;

    /// <summary>Answers false while it is still reacting.</summary>
    public bool Reaction()
    {
        if (NPCAnimation.IsPlaying(ReactionClip)) return false;
        NPCAnimation.Blend(ReactionClip);
        NPCAnimation.Queue(IdleClip);
        return true;
    }

    protected void SetWrap(WrapMode wrap, params string[] clips)
    {
        foreach (var clip in clips) NPCAnimation[clip]?.Wrap = wrap;
    }
}
