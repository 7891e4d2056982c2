namespace Game.Battle;

/// <summary>A place of a figure that holds one part. Parts share the figure's bones, which they find by name.</summary>
public sealed class PartsAttachment : Component, IPooled
{
    public CharacterPartsType PartsType;

    private ClipPlayer? shapeClips;
    private Material? plain;
    private SceneObject? linkedChild;

    /// <summary>What kind of part came first.</summary>
    public CharacterPartsType PartsDataType { get; set; }

    /// <summary>None before the first part.</summary>
    public SkinnedRenderer? AttachedRenderer { get; set; }

    /// <returns>What else is linked here.</returns>
    public SceneObject? Attach(PartsData parts)
    {
        if (!AttachedRenderer) CreateRenderer(parts);
        var skin = AttachedRenderer!;
        var figure = Transform.Parent.OrNull() ?? Transform;
        (skin.RootBone, skin.Mesh, skin.SharedMaterial) = (Transform, parts.mesh, plain = parts.material);
        skin.Bones = Array.ConvertAll(parts.BoneNames, name => FindChildByName(figure, name));
        if (skin.BlendShapeCount > 0 && parts.Below<ClipPlayer>() is var clips && clips && clips.Clips.Count > 0) TakeClips(skin, clips);
        return linkedChild;
    }

    /// <summary>A face brings its own renderer, with whatever moves it.</summary>
    public void CreateRenderer(PartsData parts)
    {
        var made = new SceneObject(PartsType.ToString()) { Layer = Owner.Layer };
        made.Transform.MoveUnder(Transform, false);
        var isFace = parts is CharacterPartsData { PartsType: CharacterPartsType.FACE };
        AttachedRenderer = isFace && parts.Below<SkinnedRenderer>() is var own && own
            ? own.Owner.Copy(made.Transform).Require<SkinnedRenderer>()
            : made.Add<SkinnedRenderer>();
        AttachedRenderer.TakesShadow = false;
        if (parts is CharacterPartsData character) PartsDataType = character.PartsType;
    }

    /// <summary>The first one, itself included, whose name begins so.</summary>
    public static Transform? FindChildByName(Transform parent, string name) => parent.ChildStarting(name);

    public void Link(SceneObject gobject)
    {
        linkedChild = gobject;
        gobject.Transform.MoveUnder(Transform, false);
        (gobject.Transform.LocalPosition, gobject.Transform.LocalRotation, gobject.Transform.LocalScale) = (Vec3.Zero, Quat.None, Vec3.One);
    }

    public SceneObject? Unlink()
    {
        if (linkedChild) linkedChild.Transform.MoveUnder(null, true);
        return linkedChild;
    }

    public void Deattach() => PartSkinnedMeshRenderEnable(false);

    public void PartSkinnedMeshRenderEnable(bool isEnable)
    {
        if (AttachedRenderer) AttachedRenderer.IsOn = isEnable;
    }

    /// <summary>The armour is torn now.</summary>
    /// <param name="matName">The material of the part as it was whole: its first seven letters name the torn picture.</param>
    public void ChangeCrackTexture(string matName, BodyType bodyType)
    {
        if (!AttachedRenderer) return;
        var (picture, bundle) = CrackTextureOf(matName, bodyType);
        AttachedRenderer.Material!.MainTexture = ResourceLoader.LoadType<Texture>(picture, bundle);
    }

    public static (string Picture, string Bundle) CrackTextureOf(string matName, BodyType bodyType) =>
        ($"{matName[..7]}_Destroy",
            bodyType == BodyType.Normal ? SystemResourcePath.ArmorNAssetBundle : SystemResourcePath.ArmorSAssetBundle);

    /// <summary>Lets the part glow, as strong enchantments do.</summary>
    /// <param name="color">None: it looks as it was made.</param>
    public void EnchantEffect(Colour? color)
    {
        if (!AttachedRenderer || !plain) return;
        AttachedRenderer.SharedMaterial = color is { } glow ? Glowing(plain, glow) : plain;
    }

    /// <summary>The next rider may carry another kind of weapon, and would hide this one in his hands.</summary>
    public void OnDespawned()
    {
        if (!AttachedRenderer || CharacterConstants.ToAnimationWeaponType(PartsDataType) == AnimationWeaponType.None) return;
        AttachedRenderer.Owner.DestroyNow();
        (AttachedRenderer, plain, PartsDataType) = (null, null, CharacterPartsType.NONE);
    }

    private static Material Glowing(Material worn, Colour color)
    {
        var isMasked = worn.Shader.Name.Contains("Mask");
        var glowing = new Material(ResourceLoader.Load<Material>(isMasked ? "Shaders/MaskEnchantMat" : "Shaders/EnchantMat")!)
        {
            MainTexture = worn.MainTexture,
        };
        glowing.Set(ShaderPropertyIDs._BaseLight, worn.Number(ShaderPropertyIDs._BaseLight));
        glowing.Set(ShaderPropertyIDs._GlowColor, color);
        if (isMasked)
        {
            glowing.Set(ShaderPropertyIDs._SpecMap, worn.Picture(ShaderPropertyIDs._SpecMap));
            glowing.Set(ShaderPropertyIDs._ShininessVal, worn.Colour(ShaderPropertyIDs._ShininessVal));
            glowing.Set(ShaderPropertyIDs._SpecPowerVal, worn.Colour(ShaderPropertyIDs._SpecPowerVal));
        }
        return glowing;
    }

    private void TakeClips(SkinnedRenderer skin, ClipPlayer clips)
    {
        shapeClips.OrNull()?.DestroyNow();
        shapeClips = skin.GetOrAdd<ClipPlayer>();
        if (shapeClips == clips) return;
        foreach (var clip in clips.Clips) shapeClips.AddClip(clip.Clip, clip.Name);
        (shapeClips.Default, shapeClips.PlayOnShow) = (clips.Default, false);
    }
}
