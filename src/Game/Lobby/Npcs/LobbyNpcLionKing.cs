/*
 * Plays the portal clip on request, having set at the start that idling loops and the other clips
 * run once.
 */
namespace Game.Lobby;

/// <summary>Keeps the gate to the league.</summary>
public sealed class LobbyNpcLionKing : LobbyNpc
{
    private const string PortalClip = "Portal";

    public void Portal() => NPCAnimation.Play(PortalClip);

    protected override void OnStarted()
    {
        SetWrap(WrapMode.Loop, IdleClip);
        SetWrap(WrapMode.Once, "In", "League", PortalClip, ReactionClip);
    }
}
