using Events;

namespace Game.Tests.Battle.Models;

public sealed class GearTests : WholeContent
{
    private const int Barley = 1005, Daybreak = 1054;

    [Fact]
    public void EachRankOfGearHasMoreShapeThanTheOneBefore()
    {
        var evolving = l_Item.List.Where(item => item.EvolutionItemId != 0 && item.SubCategory != ItemSubCategory.Accessory
            && item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Vehicle).ToArray();
        Assert.NotEmpty(evolving);
        // A captain's steel and the moonlit hood are not made like the rank below.
        Assert.All(evolving.Where(item => item.Id is not (>= 1301 and <= 1304 or 2401)),
            item => Assert.True(Triangles(l_Item.Find(item.EvolutionItemId)!) > Triangles(item), item.AssetName));

        static int Triangles(l_Item item) => (item.MainCategory == ItemMainCategory.Vehicle
            ? ModelManager.I.FindPrefabWithId(item.Id, (VehicleBodyType)item.BodyType)!.mesh
            : ModelManager.I.FindPrefabWithId(item.Id, BodyType.Normal, item.MainCategory)!.mesh).Triangles.Length / 3;
    }

    [Fact]
    public void ATrailComesAndGoesWithTheCoat()
    {
        var mount = ModelManager.I.CreateVechicleModel(null, Daybreak)!;
        var run = mount.SkeletalSceneObject.Require<VehicleRunEffect>();
        run.EnableRunEffect(true);
        Assert.Contains("FX_Run_Dawn", Running(mount));
        mount.Attach(ModelManager.I.FindPrefabWithId(Barley, mount.ModelBodyType)!);
        Host.Run();
        Assert.Equal(["RunEffect"], Running(mount));
    }

    [Fact]
    public void FootprintsTakeThePlaceOfTheDustUntilTheWeatherEnds()
    {
        var mount = ModelManager.I.CreateVechicleModel(null, Barley)!;
        var prints = ResourceLoader.LoadPool("FX_Footprint_Dew", "scenebattle.assetbundle");
        string[] dew = ["FX_Footprint_Dew", "Spray"];
        foreach (var (news, shown) in new (RunEffectEvent, string[])[]
                 {
                     (new(false, true), ["RunEffect"]), (new(true, true, prints), dew),
                     (new(true, true, prints), dew), (new(true), dew),
                     (new(false, true), ["RunEffect"]), (new(true, true, prints), dew), (new(false), []),
                 })
        {
            EventManager.TriggerEvent(news);
            Host.Run();
            Assert.Equal(shown, Running(mount));
        }
    }

    [Fact]
    public void ThePlainMaterialGivesWayToEachPartsOwnAgain()
    {
        var rider = ModelManager.I.CreateHumanModel(new NetLookInfo { bodyType = (int)BodyType.Normal, weapon = 21019 });
        var mount = ModelManager.I.CreateVechicleModel(rider, Barley)!;
        List<Renderer> skins = [.. rider.GetCostume.CollectRenderers(), mount.Body.AttachedRenderer!];
        var own = skins.ConvertAll(skin => skin.SharedMaterial);
        for (var twice = 0; twice < 2; twice++)
        {
            rider.GetCostume.ChangeMaterialLow();
            mount.GetCostume.ChangeMaterialLow();
        }
        Assert.All(skins, skin => Assert.False(skin.CastsShadow || own.Contains(skin.SharedMaterial)));
        rider.GetCostume.ResetMaterial();
        mount.GetCostume.ResetMaterial();
        Assert.Equal(own, skins.ConvertAll(skin => skin.SharedMaterial));
        Assert.All(skins, skin => Assert.True(skin.CastsShadow));

        rider.GetCostume.EnchantMaterial();
        Assert.Equal(PlayerCostume.GetEnchantRankColor(2),
            rider.Arms.AttachedRenderer!.SharedMaterial!.Colour(ShaderPropertyIDs._GlowColor));
    }

    [Fact]
    public void AnEffectShownOnceHidesItself()
    {
        var puff = new SceneObject("Puff") { IsActive = false }.Add<Particles>();
        GameManager.I.StartRoutine(VehicleRunEffect.ShowEffect(puff));
        Host.Run();
        Assert.True(puff.IsPlaying);
        Host.Until(() => !puff.Owner.IsActive, "the end of the puff", 5);
    }

    private static string[] Running(VehicleModel mount) =>
        [.. mount.SkeletalSceneObject.AllBelow<Particles>().Where(part => part.Owner.InScene).Select(part => part.Owner.Name)];
}
