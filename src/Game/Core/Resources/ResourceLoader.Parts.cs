namespace Game.Core;

/// <summary>Parts of riders that exist once for each build: "{bodyType}" in their names stands for it.</summary>
public static partial class ResourceLoader
{
    public static string GetPartsAssetName(string baseAssetName, ItemMainCategory category, BodyType type) =>
        category is ItemMainCategory.Armor or ItemMainCategory.Costume ? GetBodyTypeFormatter(baseAssetName, type) : baseAssetName;

    public static string GetBodyTypeFormatter(string baseAssetName, BodyType type) =>
        SystemResourcePath.GetHumanSkeletonPrefix(type) is { Length: > 0 } prefix
            ? baseAssetName.Replace("{bodyType}", prefix)
            : baseAssetName;

    public static string GetVehicleBodyTypeFormatter(string baseAssetName, BodyType type) =>
        SystemResourcePath.GetHumanSkeletonPrefix(type) is [_, var build]
            ? baseAssetName.Replace("{bodyType}", $"V{build}")
            : baseAssetName;
}
