namespace Game.Battle;

/// <summary>Changes between a figure's movements for the lobby, for battle, and for the endings of a match.</summary>
public sealed class AnimSwitch : Component
{
    public CharacterType characterType;

    private readonly Dictionary<AnimationControllerType, SceneObject> cutSceneSets = [];
    private StateAnimator? anim;
    private SceneObject? baseSet, installed;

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

    private bool IsMount => characterType is CharacterType.VEHICLE_VH or CharacterType.VEHICLE_VS;

    /// <summary>A set that the content lacks changes nothing.</summary>
    public void ChanageBaseAnimData(AnimationControllerType type)
    {
        if (type == nowState || LoadAnimationController(type) is var set && !set) return;
        nowState = type;
        SetAnimationController(set);
        baseSet.OrNull()?.Destroy();
        baseSet = set;
        RemoveCutSceneControllers();
        if (type != AnimationControllerType.LOBBY && !IsMount && Cache.Room.MyMatchType is (MatchType.PvPLeague or MatchType.Survival))
            LoadEndings();
    }

    /// <summary>Has a set ready for <see cref="SetCutSceneAnimData"/>, until the base changes.</summary>
    public void CreateNewCutSceneAnim(AnimationControllerType type)
    {
        if (!cutSceneSets.ContainsKey(type) && LoadAnimationController(type) is var set && set) cutSceneSets[type] = set;
    }

    public void SetCutSceneAnimData(AnimationControllerType type)
    {
        if (cutSceneSets.TryGetValue(type, out var set)) SetAnimationController(set);
    }

    /// <summary>Back from a cut scene's set.</summary>
    public void SetBaseAnimData()
    {
        if (baseSet && installed != baseSet) SetAnimationController(baseSet);
    }

    protected override void OnCreated()
    {
        anim = this.Get<StateAnimator>();
        ChanageBaseAnimData(AnimationControllerType.LOBBY);
    }

    /// <summary>Values that both sets know stay as they are.</summary>
    private void SetAnimationController(SceneObject set)
    {
        var wrapper = set.Get<AnimationControllerDataWrapper>();
        if (!anim || !wrapper) return;
        var kept = anim.Parameters.Where(p => p.Kind != ParameterKind.Trigger).Select(p => (p.Hash, p.Kind, p.Value)).ToArray();
        anim.Controller = wrapper.animController;
        foreach (var (hash, kind, value) in kept)
        {
            if (kind == ParameterKind.Float) anim.Set(hash, value);
            else if (kind == ParameterKind.Int) anim.Set(hash, (int)value);
            else anim.Set(hash, value != 0);
        }
        installed = set;
    }

    private void LoadEndings()
    {
        if (VersusEnding.LoseSet is not AnimationControllerType.INVALID and var lose) CreateNewCutSceneAnim(lose);
        CreateNewCutSceneAnim(Cache.Room.randAnimContType);
    }

    private void RemoveCutSceneControllers()
    {
        foreach (var set in cutSceneSets.Values) set.Destroy();
        cutSceneSets.Clear();
    }

    /// <summary>Mounts have no endings of their own.</summary>
    private SceneObject? LoadAnimationController(AnimationControllerType type)
    {
        var name = type switch
        {
            AnimationControllerType.LOBBY => "Lobby",
            _ when IsMount => "Battle",
            AnimationControllerType.CUT_SCENE_PVP_WIN_RAND1 => "CutScene_WinRand1",
            AnimationControllerType.CUT_SCENE_PVP_WIN_RAND2 => "CutScene_WinRand2",
            AnimationControllerType.CUT_SCENE_PVP_WIN_RAND3 => "CutScene_WinRand3",
            AnimationControllerType.CUT_SCENE_PVP_LOSE_BOW => "CutScene_Lose_Bow",
            AnimationControllerType.CUT_SCENE_PVP_LOSE_CROSSBOW => "CutScene_Lose_CBow",
            AnimationControllerType.CUT_SCENE_PVP_LOSE_HCROSSBOW => "CutScene_Lose_HCBow",
            _ => "Battle",
        };
        return SceneObjectAllocator.AllocatePool($"{Prefix}SkeletonAnimation_{name}", SystemResourcePath.CharacterAssetBundle, Transform);
    }
}
