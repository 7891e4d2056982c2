namespace Game.Core;

public static partial class SystemResourcePath
{
    /// <summary>"HN" and its like; empty for what is no single build.</summary>
    public static string GetHumanSkeletonPrefix(BodyType type) => type switch
    {
        BodyType.Normal => "HN",
        BodyType.Big => "HB",
        BodyType.Small => "HS",
        _ => "",
    };

    public static string GetVehicleSkeletonPrefix(VehicleBodyType type) => type switch
    {
        VehicleBodyType.Horse => "VH",
        VehicleBodyType.Bear => "VB",
        VehicleBodyType.Wolf => "VS",
        _ => "",
    };

    public static string GetFacePathWithSkeleton(BodyType type) => GetHumanSkeletonPrefix(type);
    public static string GetHumanSkeletonPrefabPath(BodyType type) => GetHumanSkeletonPrefix(type) + "_Skeleton";
    public static string GetVehicleSkeletonPrefabPath(VehicleBodyType type) => GetVehicleSkeletonPrefix(type) + "_Skeleton";

    // Looks count from 0, names from 1 behind a fixed 0.
    public static string GetFacePrefabName(BodyType type, byte face) => $"{GetHumanSkeletonPrefix(type)}_Face0{face + 1}";
    public static string GetHairPrefabName(BodyType type, byte hair, byte colour) =>
        $"{GetHumanSkeletonPrefix(type)}_Hair0{hair + 1}_C0{colour + 1}";
}
