namespace Game.Tests.Battle.Arrows;

/// <summary>Somebody to shoot at, wherever his body stands.</summary>
internal sealed class Target : TheBasePlayer
{
    public Target(SceneObject body) => Transform = body.Transform;
    public override void Update() { }
}
