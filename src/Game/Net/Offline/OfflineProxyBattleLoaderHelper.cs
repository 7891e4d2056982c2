namespace Game.Net;

/// <summary>Figures for characters that come from prepared data instead of a match.</summary>
public static class OfflineProxyBattleLoaderHelper
{
    public static SkeletalModel CreateHumanModel(vt_Player player, vt_PlayerCostume costume, List<vt_PlayerItem> items) =>
        ModelManager.I.CreateHumanModel(Look(player, costume, items));

    public static VehicleModel? CreateVehicleModel(SkeletalModel rider, vt_Player player, vt_PlayerCostume costume,
        List<vt_PlayerItem> items) =>
        ModelManager.I.CreateVechicleModel(rider, Look(player, costume, items).vehicle);

    private static NetLookInfo Look(vt_Player player, vt_PlayerCostume costume, List<vt_PlayerItem> items) =>
        new((int)player.BodyType, vt_PlayerCostume.GetPlayerLook(costume, items, player));
}
