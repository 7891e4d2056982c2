namespace Game.Battle;

/// <summary>Puts together what riders and mounts look like, and knows every figure until it is given back.</summary>
public sealed partial class ModelManager : Singleton<ModelManager>
{
    /// <summary>The bare chest, which shows when armour is shot away.</summary>
    public const int nakedBodyItemId = 1011;

    private readonly List<SkeletalModel> listHumanModel = [];

    /// <summary>The player's own figure and mount, in the lobby and in battle.</summary>
    public SkeletalModel? MyCharacter;
    public VehicleModel? MyVechicle;

    /// <summary>The figures of the account's characters and their mounts.</summary>
    public Dictionary<long, SkeletalModel> DicMyCharacters { get; } = [];
    public Dictionary<long, VehicleModel> DicMyVehicles { get; } = [];
    /// <summary>Who stands in an empty place for a character.</summary>
    public Dictionary<BodyType, SkeletalModel> DicDummyCharacters { get; } = [];
    /// <summary>Every mount that has not been given back.</summary>
    public List<VehicleModel> ListVehicleModel { get; } = [];
    /// <summary>Every rider, by his skeleton.</summary>
    public Dictionary<SceneObject, SkeletalModel> ModelContainer { get; } = [];

    /// <summary>The other human of a duel.</summary>
    public SkeletalModel? HumanEnemySkeletalModel => listHumanModel.FirstOrDefault();
    public int GetHumanModelListCount => listHumanModel.Count;

    public void AddCharModel(long playerId, SkeletalModel model) => DicMyCharacters.Add(playerId, model);
    public SkeletalModel? GetCharModel(long playerId) => DicMyCharacters.GetValueOrDefault(playerId);
    public void AddVehicleModel(long playerId, VehicleModel model) => DicMyVehicles.Add(playerId, model);
    public void ChangeVehicleModel(long playerId, VehicleModel model) => DicMyVehicles[playerId] = model;
    public VehicleModel? GetCharVehicle(long playerId) => DicMyVehicles.GetValueOrDefault(playerId);
    public void AddDummyCharModel(BodyType bodyType, SkeletalModel model) => DicDummyCharacters[bodyType] = model;
    public SkeletalModel? GetDummyCharModel(BodyType bodyType) => DicDummyCharacters.GetValueOrDefault(bodyType);

    /// <summary>For the other players of the coming battle, which finds them here.</summary>
    public void AddHumanModel(SkeletalModel model) => listHumanModel.Add(model);
    public SkeletalModel GetHumanModelElementInList(int index) => listHumanModel[index];
    public SkeletalModel? GetHumanModel(long playeridx) => listHumanModel.Find(model => model.playeridx == playeridx);
    public SkeletalModel? GetHumanModelWithAccount(long accountId) => listHumanModel.Find(model => model.accountId == accountId);
    public SkeletalModel? FindSkeletalModelBy(SceneObject selected) => ModelContainer.GetValueOrDefault(selected);

    public void FreeModel(SkeletalModel? model)
    {
        if (model is null) return;
        listHumanModel.Remove(model);
        // Given back before, its skeleton may be another figure's by now.
        if (!model.SkeletalSceneObject || FindSkeletalModelBy(model.SkeletalSceneObject) != model) return;
        ModelContainer.Remove(model.SkeletalSceneObject);
        Pools.Despawn(model.SkeletalSceneObject.Transform);
    }

    public void FreeModel(VehicleModel? model)
    {
        if (model is not null && ListVehicleModel.Remove(model) && model.SkeletalSceneObject)
            Pools.Despawn(model.SkeletalSceneObject.Transform);
    }

    /// <summary>Only a rider is found by his skeleton.</summary>
    public void FreeModel(SceneObject? skeleton) => FreeModel(skeleton ? FindSkeletalModelBy(skeleton) : null);

    public void ClearListHumanModel()
    {
        foreach (var model in listHumanModel.ToArray()) FreeModel(model);
    }

    /// <summary>Gives back everybody.</summary>
    public void DeleteDic()
    {
        DicMyCharacters.Clear();
        DicMyVehicles.Clear();
        DicDummyCharacters.Clear();
        ClearListHumanModel();
        foreach (var mount in ListVehicleModel.ToArray()) FreeModel(mount);
        foreach (var model in ModelContainer.Values.ToArray()) FreeModel(model);
    }

    /// <summary>Takes the player's own figures out of the scene.</summary>
    public void SkeletalObjectDisable()
    {
        foreach (var figure in new[] { MyCharacter?.SkeletalSceneObject, MyVechicle?.SkeletalSceneObject })
        {
            if (!figure) continue;
            figure.Transform.Parent = null;
            figure.IsActive = false;
        }
    }

    /// <summary>Gives back everybody and begins anew.</summary>
    public static void Release()
    {
        if (isAlive()) I.DeleteDic();
        ReleaseInstance();
    }
}
