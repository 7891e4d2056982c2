/// <summary>Changes between a figure's movements for the lobby and those for battle.</summary>
public sealed class AnimSwitch : Component
{
    public CharacterType characterType;

    private StateAnimator? anim;
    private SceneObject? baseSet;

    public AnimationControllerType nowState { get; private set; }

    public enum CharacterType { INVALID, NORMAL_CHARACTER, SMALL_CHARACTER, VEHICLE_VB, VEHICLE_VH, VEHICLE_VN, VEHICLE_VS }

    private string Prefix => characterType switch
    {
        CharacterType.NORMAL_CHARACTER => "HN_",
        CharacterType.SMALL_CHARACTER => "HS_",
        CharacterType.VEHICLE_VH => "VH_",
        CharacterType.VEHICLE_VS => "VS_",
        _ => throw new Orin2ClientException($"{Owner.Name}: no movements for {characterType}"),
    };

    public void ChanageBaseAnimData(AnimationControllerType type)
    {
        if (type == nowState) return;
        var set = LoadAnimationController(type);
        if (!set) return;
        nowState = type;
        SetAnimationController(set);
        baseSet.OrNull()?.Destroy();
        baseSet = set;
    }

    /// <summary>Values that both sets know stay as they are.</summary>
    public void SetAnimationController(SceneObject set)
    {
        var wrapper = set.Get<AnimationControllerDataWrapper>();
        if (!anim || !wrapper) return;
        var kept = anim.Parameters.Where(p => p.Kind != ParameterKind.Trigger).Select(p => (p.Hash, p.Kind, p.Value)).ToArray();
        anim.Controller = wrapper.animController;
        set.Transform.MoveUnder(Transform, false);
        foreach (var (hash, kind, value) in kept)
        {
            if (kind == ParameterKind.Float) anim.Set(hash, value);
            else if (kind == ParameterKind.Int) anim.Set(hash, (int)value);
            else anim.Set(hash, value != 0);
        }
    }

    protected override void OnCreated()
    {
        anim = this.Get<StateAnimator>();
        ChanageBaseAnimData(AnimationControllerType.LOBBY);
    }

    private SceneObject? LoadAnimationController(AnimationControllerType type) => SceneObjectAllocator.AllocatePool(
        Prefix + (type == AnimationControllerType.LOBBY ? "SkeletonAnimation_Lobby" : "SkeletonAnimation_Battle"), "character.assetbundle", null);
}
