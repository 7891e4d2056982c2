namespace Game.Battle;

/// <summary>How the body shows on screen: whether it is in view, the flash of a hit, and the line around what is aimed at.</summary>
public abstract partial class TheCreature
{
    private const float FlickerSeconds = 0.1f;
    private const float PingSeconds = 10;

    private readonly List<(Material Material, Colour Tint)> flickering = [];
    private SkinnedRenderer[]? cachedRenderers;
    private long renderedFrame = -1;
    private bool isRender;

    /// <summary>Found when first asked for; parts put on later do not belong to it.</summary>
    public SkinnedRenderer[] ModelRenders => cachedRenderers ??= this.AllBelow<SkinnedRenderer>();

    /// <summary>The middle of the body, as of the last <see cref="IsRender"/>.</summary>
    public Vec3 rendererCenter { get; private set; }

    /// <summary>The side on which it left the screen: 1 right, 2 below, 3 left, 4 above.</summary>
    public int TiltingType { get; private set; } = 1;
    public int GetTiltingType() => TiltingType;

    /// <summary>The last renderer of a large monster stays as it is, unless it is the only one.</summary>
    private IEnumerable<SkinnedRenderer> Tinted => fragileSystem && ModelRenders.Length > 1 ? ModelRenders.SkipLast(1) : ModelRenders;

    /// <summary>Looked up once a frame.</summary>
    public bool IsRender()
    {
        if (renderedFrame == Clock.Frame) return isRender;
        renderedFrame = Clock.Frame;
        return isRender = IsOnScreen();
    }

    /// <summary>Colours the body for a moment; a hit on the mount only the mount. Hits meanwhile add nothing.</summary>
    public void ShowHitShaderEffect(ColorVal4 hitcolor, HitPoint hitType)
    {
        if (flickering.Count > 0 || !Owner.InScene) return;
        var colour = new Colour(hitcolor.R_0To1, hitcolor.G_0To1, hitcolor.B_0To1, hitcolor.A_0To1);
        foreach (var renderer in Tinted)
        {
            if (!renderer || hitType.IsVehicleHit() && !IsOfMount(renderer)) continue;
            var material = renderer.SharedMaterial;
            if (!material || !material.Has(ShaderPropertyIDs._TintColor)) continue;
            flickering.Add((material, material.Colour(ShaderPropertyIDs._TintColor)));
            material.Set(ShaderPropertyIDs._TintColor, colour);
            material.Set(ShaderPropertyIDs._AddTint, 1f);
        }
        CallLater(EndFlicker, FlickerSeconds);
    }

    /// <param name="bHorse">Only the mount, else only the rest.</param>
    public void ChangeAnimSelectShader(Colour color, float line, bool bHorse)
    {
        foreach (var renderer in Tinted)
        {
            if (!renderer || !renderer.SharedMaterial || IsOfMount(renderer) != bHorse) continue;
            var material = renderer.SharedMaterial;
            material.Set(ShaderPropertyIDs._linecolor, color);
            material.Set(ShaderPropertyIDs._outline, line);
        }
    }

    /// <summary>Marks a zone for the team.</summary>
    public void SetSmartPingPoint(int index)
    {
        if (FindColliderOnlyIndex(index) is var zone && zone
            && Pools.Spawn("FX_weakpvp", SystemResourcePath.SceneBattleAssetBundle, zone.Transform) is var mark && mark)
            GameManager.I.CallLater(() => ClearSmartPingPoint(mark), PingSeconds);
    }

    public void ClearSmartPingPoint(Transform? fx)
    {
        if (!fx) return;
        foreach (var particles in fx.AllBelow<Particles>(true)) particles.Clear();
        Pools.Despawn(fx);
    }

    /// <summary>A body that is hidden in the middle of a flash does not come back red.</summary>
    protected override void OnDisabled() => EndFlicker();

    private void EndFlicker()
    {
        foreach (var (material, tint) in flickering)
        {
            material.Set(ShaderPropertyIDs._TintColor, tint);
            material.Set(ShaderPropertyIDs._AddTint, 0f);
        }
        flickering.Clear();
    }

    /// <summary>Now, and not in the middle of a flash: its end would clear the material that was there before.</summary>
    private void GiveOwnMaterials()
    {
        foreach (var renderer in Tinted) _ = renderer.Material;
    }

    /// <summary>The rider sits below the saddle, and a body that nobody rides is no mount.</summary>
    private bool IsOfMount(SkinnedRenderer renderer) =>
        RiderInstance && VehicleInstance && renderer.Transform.IsBelow(VehicleInstance) && !renderer.Transform.IsBelow(RiderInstance);

    private bool IsOnScreen()
    {
        var camera = Camera.Main;
        if (ModelRenders.Length == 0 || !camera) return false;
        rendererCenter = ModelRenders.Aggregate(Vec3.Zero, (sum, renderer) => sum + renderer.Bounds.Centre) / ModelRenders.Length;
        var (at, size) = (camera.ToScreen(rendererCenter), camera.PixelSize);
        TiltingType = at.X < 0 ? 3 : at.Y < 0 ? 2 : at.X > size.X ? 1 : at.Y > size.Y ? 4 : TiltingType;
        return at.Z > 0 && at.X > 0 && at.X < size.X && at.Y > 0 && at.Y < size.Y;
    }
}
