namespace Game.Net;

/// <summary>Figures for characters that come from prepared data instead of a match.</summary>
public static class OfflineProxyBattleLoaderHelper
{
    /// <summary>The player on his mount, as lobby and battle show him. Both are hidden until then.</summary>
    public static void CreateMyModels(UserCache me)
    {
        var (player, costume, models) = (me.SelectedPlayer!, me.SelectedPlayerCostume!, ModelManager.I);
        var rider = models.MyCharacter = CreateHumanModel(player, costume, me.ListPlayerItem);
        (rider.accountId, rider.playeridx) = (player.AccountId, player.PlayerId);
        models.MyVechicle = CreateVehicleModel(rider, player, costume, me.ListPlayerItem);
        models.MyVechicle!.Link(rider);
        OptionInfo.I.ResetShadows();
        ModelManagerUtil.MyModelSetActive(false);
    }

    public static SkeletalModel CreateHumanModel(vt_Player player, vt_PlayerCostume costume, List<vt_PlayerItem> items) =>
        ModelManager.I.CreateHumanModel(Look(player, costume, items));

    public static VehicleModel? CreateVehicleModel(SkeletalModel rider, vt_Player player, vt_PlayerCostume costume,
        List<vt_PlayerItem> items) =>
        ModelManager.I.CreateVechicleModel(rider, Look(player, costume, items).vehicle);

    private static NetLookInfo Look(vt_Player player, vt_PlayerCostume costume, List<vt_PlayerItem> items) =>
        new((int)player.BodyType, vt_PlayerCostume.GetPlayerLook(costume, items, player));
}
