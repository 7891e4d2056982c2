namespace Game.Battle;

/// <summary>Leaves a copy of an effect beside it, for whoever wants to look at it longer than the movement lasts.</summary>
public sealed class AnimStateEffectCachePreview(SceneObject orgGo) : AnimStateTimeEvent
{
    private SceneObject? go;

    public override void Run(AnimationSystem system, bool isLoop)
    {
        if (!go) go = orgGo.Copy(orgGo.Transform.Parent);
        go.IsActive = true;
    }
}
