namespace Game.Battle;

/// <summary>A part that breaks by a movement made for it, and then is gone.</summary>
public sealed class PlayerFragileParts : Component
{
    /// <summary>The whole part as it is seen and hit, its pieces, and what moves them.</summary>
    public SceneObject? DrawMeshObject, CollisionMeshObject, FragileMeshObject, AnimationMeshObject;
    /// <summary>They break with it.</summary>
    public PlayerFragileParts[] SubFragileParts = [];

    private bool played;

    private ClipPlayer? Breaking => AnimationMeshObject.OrNull()?.Get<ClipPlayer>();

    public void StartToBreak()
    {
        DrawMeshObject.OrNull()?.IsActive = false;
        CollisionMeshObject.OrNull()?.IsActive = false;
        FragileMeshObject.OrNull()?.IsActive = true;
        Breaking.OrNull()?.Play();
        foreach (var part in SubFragileParts) part.StartToBreak();
        played = true;
    }

    protected override void OnFrame()
    {
        if (!played || Breaking.OrNull()?.IsPlaying() == true) return;
        foreach (var part in SubFragileParts) part.Owner.IsActive = false;
        Owner.IsActive = false;
    }
}
