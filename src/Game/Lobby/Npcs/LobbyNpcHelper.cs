namespace Game.Lobby;

/// <summary>Cheers when the rider reaches a new level.</summary>
public sealed class LobbyNpcHelper : LobbyNpc
{
    public void Levelup()
    {
        NPCAnimation.Play("LevelUp");
        NPCAnimation.Queue(IdleClip);
    }

    protected override void OnCreated() => SetWrap(WrapMode.Loop, IdleClip);
}
