namespace Game.Battle;

/// <summary>The figures of other riders.</summary>
public static partial class ModelManagerUtil
{
    /// <inheritdoc cref="CreateAndAddMatchedUserModel(vt_Player, PlayerLook, long, long)"/>
    public static VehicleModel CreateAndAddMatchedUserModel(MatchUserInfo user) =>
        CreateAndAddMatchedUserModel(user.player, user.playerLook, user.player.AccountId, user.player.PlayerId);

    /// <inheritdoc cref="CreateAndAddMatchedUserModel(vt_Player, PlayerLook, long, long)"/>
    public static VehicleModel CreateAndAddMatchedUserModel(SurvivalUserData user) =>
        CreateAndAddMatchedUserModel(user.player, user.playerLook, user.player.AccountId, user.player.PlayerId);

    /// <summary>Builds an opponent in place of all earlier ones, where the battle will find him. Answers his mount.</summary>
    public static VehicleModel CreateAndAddMatchedUserModel(vt_Player player, PlayerLook look, long accountId, long playerId)
    {
        FreeOtherRiders();
        return AddRider(player, look, accountId, playerId);
    }

    /// <summary>Builds the others of the player's party in place of all earlier riders. Who has no look rides as a beginner does.</summary>
    public static void CreateAllyModels(IEnumerable<MatchUserInfo> party)
    {
        FreeOtherRiders();
        foreach (var user in party.Where(user => user.player.AccountId != Cache.Me.Account.AccountId))
        {
            var mount = AddRider(user.player, user.playerLook ?? new(), user.player.AccountId, user.player.PlayerId);
            mount.Link(ModelManager.I.GetHumanModel(user.player.PlayerId)!);
        }
    }

    private static VehicleModel AddRider(vt_Player player, PlayerLook look, long accountId, long playerId)
    {
        var models = ModelManager.I;
        var rider = models.CreateHumanModel(player, look);
        (rider.accountId, rider.playeridx) = (accountId, playerId);
        models.AddHumanModel(rider);
        var mount = models.CreateVechicleModel(rider, rider.Costume.vehicle)
            ?? throw new Orin2ClientException($"l_Item({rider.Costume.vehicle}) Not Found");
        rider.SkeletalSceneObject.IsActive = mount.SkeletalSceneObject.IsActive = true;
        SkeletalModel.InitializeTransform(mount.SkeletalSceneObject.Transform);
        return mount;
    }

    /// <summary>Gives back that account's rider and mount, if it has any.</summary>
    public static void FreeModel(long accountId)
    {
        if (ModelManager.I.GetHumanModelWithAccount(accountId) is { } rider) Free(rider);
    }

    public static void FreeOtherRiders()
    {
        while (ModelManager.I.HumanEnemySkeletalModel is { } rider) Free(rider);
    }

    private static void Free(SkeletalModel rider)
    {
        var mount = rider.vehicleModel;
        if (mount is not null && mount.SkeletalSceneObject) mount.Unlink();
        if (mount == MainStorage.EnemyVehicleModel) MainStorage.EnemyVehicleModel = null;
        ModelManager.I.FreeModel(rider);
        ModelManager.I.FreeModel(mount);
    }
}
