namespace Game.Battle;

/// <summary>Dresses figures anew when their equipment changes.</summary>
public sealed partial class ModelManager
{
    /// <summary>Whatever is 0 in the look stays as it is; the face never changes here.</summary>
    /// <param name="bCompulsion">Also what the figure wears already.</param>
    public void ChangePartWithCostume(SkeletalModel model, NetLookInfo look, bool bCompulsion)
    {
        foreach (var place in places.Where(place => place.Slot != EquipSlotType.Face)) Change(place.Item, place.Category);
        Change(worn => worn.weapon, ItemMainCategory.Weapon);
        model.Costume = look;

        void Change(Func<NetLookInfo, int> item, ItemMainCategory category)
        {
            if (item(look) > 0 && (bCompulsion || item(look) != item(model.Costume)))
                Wear(model, FindPrefabWithId(item(look), model.ModelBodyType, category));
        }
    }

    public void ChangePartWithCostume(SkeletalModel model, int faceitemid, int hairitemid)
    {
        if (hairitemid != 0) Wear(model, FindPrefabWithId(hairitemid, model.ModelBodyType, ItemMainCategory.Costume));
        Wear(model, FindPrefabWithId(faceitemid, model.ModelBodyType, ItemMainCategory.Costume));
    }

    public void ChangeMyPartWithCostume(NetLookInfo look) => ChangePartWithCostume(MyCharacter!, look, false);
    public void ChangeMyPartWithCostumeCompulsion(NetLookInfo look) => ChangePartWithCostume(MyCharacter!, look, true);

    /// <summary>Another coat, or another animal that takes over place and rider.</summary>
    public void ChangeMyVechicleWithCostume(NetLookInfo look)
    {
        var mount = MyVechicle!;
        if (mount.VehicleItemid == look.vehicle || l_Item.Find(look.vehicle) is not { } item) return;
        if ((VehicleBodyType)item.BodyType == mount.ModelBodyType) Wear(mount, FindPrefabWithId(look.vehicle, mount.ModelBodyType));
        else MyVechicle = mount = Exchange(mount, look);
        mount.VehicleItemid = look.vehicle;
        mount.PlayAnimation(VehicleModel.Vehicle.EquipAnimation, 0);
    }

    /// <summary>The same look on another build, in the old figure's place; the old one is given back.</summary>
    public SkeletalModel ChangeSkeleton(SkeletalModel srcModel, BodyType dstType) => ChangeSkeleton(srcModel, srcModel.Costume, dstType);

    public SkeletalModel ChangeSkeleton(SkeletalModel srcModel, NetLookInfo look, BodyType dstType)
    {
        var isFacing = srcModel.IsFacingCameraEnable;
        var made = CreateHumanModel(look, dstType);
        TakePlace(srcModel.SkeletalSceneObject.Transform, made.SkeletalSceneObject.Transform);
        FreeModel(srcModel);
        made.IsFacingCameraEnable = isFacing;
        return made;
    }

    public VehicleModel? ChangeSkeleton(SkeletalModel? owner, VehicleModel srcMount, NetLookInfo look)
    {
        var made = CreateVechicleModel(owner, look.vehicle);
        if (made is not null) TakePlace(srcMount.SkeletalSceneObject.Transform, made.SkeletalSceneObject.Transform);
        FreeModel(srcMount);
        return made;
    }

    /// <summary>Before a recorded battle is shown: the player as he was then.</summary>
    public void PushForReplay() => DressMe(Cache.Practice.MeMatch!.player.BodyType, Cache.Practice.MeMatch.playerLook);
    public void PopFromReplay() => DressMe(Cache.Me.SelectedPlayer!.BodyType, Cache.Practice.SavedLook!);

    /// <summary>What the player wears glows in the colour of its rank, if it is enchanted as far as it goes.</summary>
    public void EnchantCheck(SkeletalModel model)
    {
        var look = model.Costume;
        model.Arms.EnchantEffect(PlayerCostume.GlowOf(look.arms));
        model.Body.EnchantEffect(PlayerCostume.GlowOf(look.chest));
        model.Boots.EnchantEffect(PlayerCostume.GlowOf(look.boots));
        model.Helmet.EnchantEffect(PlayerCostume.GlowOf(look.helmet));
        var weapon = PlayerCostume.GlowOf(look.weapon);
        foreach (var place in new[] { model.Bow, model.CrossbowL, model.CrossbowR }) place.EnchantEffect(weapon);
    }

    private VehicleModel Exchange(VehicleModel old, NetLookInfo look)
    {
        var (parent, rider) = (old.SkeletalSceneObject.Transform.Parent, old.LinkedModel);
        if (rider is not null) old.Unlink();
        var made = ChangeSkeleton(MyCharacter, old, look)!;
        if (parent) SkeletalModel.InitializeTransform(made.SkeletalSceneObject.Transform);
        if (rider is not null) made.Link(rider);
        made.SkeletalSceneObject.Get<VehicleRunEffect>().OrNull()?.EnableRunEffect(false);
        ChangeVehicleModel(Cache.SelectedPlayerid, made);
        return made;
    }

    private static void TakePlace(Transform old, Transform made)
    {
        (made.Position, made.Rotation, made.LocalScale) = (old.Position, old.Rotation, old.LocalScale);
        made.Parent = old.Parent;
    }

    private void DressMe(BodyType bodyType, PlayerLook savedLook)
    {
        var look = new NetLookInfo((int)bodyType, savedLook);
        ChangeMyPartWithCostume(look);
        ChangeMyVechicleWithCostume(look);
    }
}
