namespace Game.Battle;

/// <summary>The armour of a human opponent, which breaks with his shield and lays a weak point bare.</summary>
public static class PvpPartsUtil
{
    private const int BareChestItem = ModelManager.nakedBodyItemId;

    public static c_BattlePlayerPvpWeakPoint? TryGetActiveWeakPoint(long playerId) => Cache.Room.BattlePvpWeakPointList.First(
        playerId, static (point, id) => point.PlayerId == id && point.Status == PvpWeakPointStatus.Active);

    public static void PreloadNakedBody(BodyType bodyType)
    {
        var item = l_Item.Find(BareChestItem) ?? throw new Orin2ClientException($"l_Item({BareChestItem}) Not Found");
        PreloadParts(ResourceLoader.GetPartsAssetName(item.AssetName, item.MainCategory, bodyType),
            ModelManager.GetBundleName(item.MainCategory, bodyType, VehicleBodyType.None, item.AssetGroup));
    }

    /// <summary>One that cannot be made is only noted.</summary>
    public static void PreloadParts(string partsName, string assetBundleName)
    {
        if (partsName == "") return;
        try
        {
            Pools.Despawn(Pools.Spawn(partsName, assetBundleName).OrNull()
                ?? throw new EngineException($"{assetBundleName} has no such template"));
        }
        catch (Exception e)
        {
            BattleLog.LogError("Failed to preload parts\n{0}\n partsName = {1}", e.Message, partsName);
        }
    }

    public static void PreloadCrackTexture(BodyType bodyType, string bodyPartName)
    {
        var (picture, bundle) = PartsAttachment.CrackTextureOf(bodyPartName, bodyType);
        ResourceCacher.I.Cache<Texture>(picture, bundle);
    }

    /// <summary>His shirt in place of his armour, with the torn picture of that armour where there is one.</summary>
    public static void ReplaceParts(SkeletalModel model)
    {
        if (ModelManager.I.FindPrefabWithId(BareChestItem, model.ModelBodyType, ItemMainCategory.Armor) is var bare && !bare) return;
        var worn = model.BodyPartName;
        model.Attach(bare);
        model.Body.ChangeCrackTexture(worn, model.ModelBodyType);
        model.SetBodyPartName(worn);
        Pools.Despawn(bare.Transform);
    }
}
