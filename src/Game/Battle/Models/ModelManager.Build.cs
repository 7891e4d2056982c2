namespace Game.Battle;

/// <summary>Builds figures from what they wear.</summary>
public sealed partial class ModelManager
{
    private const string Skeletons = SystemResourcePath.CharacterAssetBundle;
    /// <summary>Where nobody sees how a figure is dressed.</summary>
    private static readonly Vec3 fittingRoom = new(0, 10000, 0);

    /// <summary>The places of a figure that always show something.</summary>
    private static readonly Place[] places =
    [
        new(EquipSlotType.Face, ItemMainCategory.Costume, look => look.face),
        new(EquipSlotType.CostumeHelmet, ItemMainCategory.Costume, look => look.helmet),
        new(EquipSlotType.Chest, ItemMainCategory.Armor, look => look.chest),
        new(EquipSlotType.Arms, ItemMainCategory.Armor, look => look.arms),
        new(EquipSlotType.Boots, ItemMainCategory.Armor, look => look.boots),
    ];

    /// <param name="Slot">Whose basic item shows when the look's own cannot.</param>
    private sealed record Place(EquipSlotType Slot, ItemMainCategory Category, Func<NetLookInfo, int> Item);

    /// <summary>What <see cref="CreateHumanModelAsync"/> built last.</summary>
    public static SkeletalModel? asyncModel { get; private set; }

    public SkeletalModel CreateHumanModel(NetLookInfo look) => CreateHumanModel(look, (BodyType)look.bodyType);

    public SkeletalModel CreateHumanModel(NetLookInfo look, BodyType bodyType)
    {
        var model = NewHuman(bodyType);
        foreach (var place in places) Wear(model, FindPart(look, place, bodyType));
        return Finish(model, look);
    }

    public SkeletalModel CreateHumanModel(vt_Player player, PlayerLook playerLook) =>
        CreateHumanModel(new NetLookInfo((int)player.BodyType, playerLook));
    public SkeletalModel CreateHumanModel(MatchUserInfo user) => CreateHumanModel(user.player, user.playerLook);
    public SkeletalModel CreateHumanModel(SurvivalUserData user) => CreateHumanModel(user.player, user.playerLook);

    /// <summary>One part a frame, high above the scene; the figure is then in <see cref="asyncModel"/>.</summary>
    public IEnumerator CreateHumanModelAsync(NetLookInfo look)
    {
        var model = NewHuman((BodyType)look.bodyType);
        model.SkeletalSceneObject.Transform.Position = fittingRoom;
        yield return null;
        foreach (var place in places)
        {
            Wear(model, FindPart(look, place, model.ModelBodyType));
            yield return null;
        }
        asyncModel = Finish(model, look);
    }

    /// <summary>None when there is no such item.</summary>
    public VehicleModel? CreateVechicleModel(SkeletalModel? owner, int vehicleItemid)
    {
        if (l_Item.Find(vehicleItemid) is not { } item) return null;
        var bodyType = (VehicleBodyType)item.BodyType;
        var skeleton = NewSkeleton(SystemResourcePath.GetVehicleSkeletonPrefabPath(bodyType));
        var mount = new VehicleModel(skeleton, bodyType) { VehicleItemid = vehicleItemid };
        Wear(mount, FindPrefabWithId(vehicleItemid, bodyType));
        if (owner is not null) owner.vehicleModel = mount;
        ListVehicleModel.Add(mount);
        Shade(mount);
        return mount;
    }

    /// <summary>From its pool; give it back when it is attached. None when the item has no look.</summary>
    /// <param name="mainCategory">Decides where the part is looked for; hair and helmets are both costumes.</param>
    public CharacterPartsData? FindPrefabWithId(int itemId, BodyType bodyType, ItemMainCategory mainCategory)
    {
        if (l_Item.Find(itemId) is not { AssetName.Length: > 0 } item) return null;
        var name = ResourceLoader.GetPartsAssetName(item.AssetName, item.MainCategory, bodyType);
        var bundle = GetBundleName(mainCategory, bodyType, VehicleBodyType.None, item.AssetGroup);
        return Pools.Spawn(name, bundle).OrNull()?.Get<CharacterPartsData>();
    }

    /// <summary>A mount's coat, under the same terms.</summary>
    public VehiclePartsData? FindPrefabWithId(int itemId, VehicleBodyType bodyType) => l_Item.Find(itemId) is { AssetName.Length: > 0 } item
        ? Pools.Spawn(item.AssetName, GetBundleName(ItemMainCategory.Vehicle, BodyType.None, bodyType, item.AssetGroup))
            .OrNull()?.Get<VehiclePartsData>()
        : null;

    /// <summary>Empty for builds that have no parts.</summary>
    public static string GetBundleName(ItemMainCategory category, BodyType bodyType, VehicleBodyType vehicleBodyType,
        int group) => category switch
        {
            ItemMainCategory.Weapon => SystemResourcePath.GetWeaponAssetBundle(group),
            ItemMainCategory.Vehicle => BundleOf("vehicle", SystemResourcePath.GetVehicleSkeletonPrefix(vehicleBodyType)),
            _ => BundleOf("armor", SystemResourcePath.GetHumanSkeletonPrefix(bodyType)),
        };

    private static string BundleOf(string kind, string build) => build == "" ? "" : $"{kind}{build.ToLowerInvariant()}.assetbundle";

    private static SkeletalModel NewHuman(BodyType bodyType) =>
        new(NewSkeleton(SystemResourcePath.GetHumanSkeletonPrefabPath(bodyType)), bodyType);

    private static SceneObject NewSkeleton(string name)
    {
        var skeleton = Pools.Spawn(name, Skeletons).OrNull() ?? throw new EngineException($"{Skeletons} has no template '{name}'");
        SavedObjectUtil.CallDontDestoryOnLoad(skeleton.Owner);
        // One that has fought comes back on the layer of its side, which the cameras of the lobby's portraits don't see.
        CommonUtility.ChangeLayersRecursively(skeleton, Layers.Default);
        return skeleton.Owner;
    }

    private CharacterPartsData? FindPart(NetLookInfo look, Place place, BodyType bodyType) =>
        FindPrefabWithId(place.Item(look), bodyType, place.Category).OrNull()
        ?? FindPrefabWithId(l_Equip.GetBaseLookItemId(bodyType, place.Slot), bodyType, place.Category);

    private SkeletalModel Finish(SkeletalModel model, NetLookInfo look)
    {
        if (look.weapon > 0) Wear(model, FindPrefabWithId(look.weapon, model.ModelBodyType, ItemMainCategory.Weapon));
        ModelContainer.Add(model.SkeletalSceneObject, model);
        model.Costume = look;
        Shade(model);
        return model;
    }

    private static void Shade(FigureModel figure)
    {
        figure.shadowCtrler = ShadowManager.I.AttachShadowControlller(figure.SkeletalSceneObject);
        figure.shadowCtrler.SetShadowType(ShadowManager.I.shadowType);
    }

    private static void Wear(SkeletalModel model, CharacterPartsData? part)
    {
        if (!part) return;
        model.Attach(part);
        Pools.Despawn(part.Transform);
    }

    private static void Wear(VehicleModel mount, VehiclePartsData? skin)
    {
        if (!skin) return;
        mount.Attach(skin);
        Pools.Despawn(skin.Transform);
    }
}
