namespace Game.Battle;

/// <summary>Hides all figures while scenes change, so that they go on living without a scene.</summary>
public sealed class ModelPooling : PersistentComponentSingleton<ModelPooling>
{
    public void SaveCharactorObject()
    {
        var models = ModelManager.I;
        foreach (var skeleton in models.ModelContainer.Keys.ToArray())
            if (skeleton) skeleton.Transform.Parent = Transform;
            else models.ModelContainer.Remove(skeleton);
        models.ListVehicleModel.RemoveAll(mount => !mount.SkeletalSceneObject);
        foreach (var mount in models.ListVehicleModel) mount.SkeletalSceneObject.Transform.Parent = Transform;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) Owner.IsActive = false;
    }
}
