namespace Game.Developer;

/// <summary>A rider of any build in his plain clothes, on the mount that carries him, with the movements of the battle.</summary>
public sealed class PreviewedRider
{
    public SkeletalModel? Model { get; private set; }
    public TheCharacter? Body { get; private set; }

    /// <summary>In place of the one before.</summary>
    public void Build(BodyType build, ItemSubCategory weapon)
    {
        Clear();
        Model = ModelManagerUtil.CreateSummonHumanEnemyModel(0, 0, new()
        {
            bodyType = (int)build, face = Basic(EquipSlotType.Face), chest = Basic(EquipSlotType.Chest), arms = Basic(EquipSlotType.Arms),
            boots = Basic(EquipSlotType.Boots), vehicle = Basic(EquipSlotType.Vehicle),
            helmet = l_Item.List.Find(row => row.SubCategory == ItemSubCategory.Hair)!.Id,
            weapon = l_Weapon.List.Find(row => row.SubCategory == weapon)!.Id,
        });
        Body = SceneObjectAllocator.AllocatePool("TheCharacter", SystemResourcePath.SceneBattleAssetBundle, null)!.Below<TheCharacter>()!;
        Body.SetModel(Model.SkeletalSceneObject.Transform, Model.vehicleModel!.SkeletalSceneObject.Transform, Model);
        Body.Initialize(0);
        Body.SetWeaponType(weapon.ToAnimationWeaponType());
        Body.TriggerBattleIdle();

        int Basic(EquipSlotType slot) => l_Equip.GetBaseLookItemId(build, slot);
    }

    public void Clear()
    {
        if (Model is null) return;
        ModelManager.I.FreeModel(Model.vehicleModel);
        ModelManager.I.FreeModel(Model);
        if (Body) Body.Owner.Destroy();
        (Model, Body) = (null, null);
    }
}
