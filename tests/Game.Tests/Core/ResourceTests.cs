using QEL.AssetBundles;

namespace Game.Tests;

public sealed class ResourceTests : GameTest
{
    private const string CommonUI = SystemResourcePath.CommonUIAssetBundle;

    /// <summary>As if everything had been downloaded.</summary>
    public ResourceTests() : base(BuiltContent.Folder) =>
        Directory.CreateSymbolicLink(Path.Combine(Files.Data, "Patch"), Path.Combine(BuiltContent.Server, "patch/bundle/Android/1.95.5"));

    [Fact]
    public void BundlesAreOpenAsLongAsSomebodyUsesThem()
    {
        var bundles = AssetBundleManager.I;
        bundles.UnloadAssetBundle(CommonUI, DeleteMode.Immidiate);
        Assert.Equal((0, false), (bundles.GetBundleRef(CommonUI), bundles.AddBundleRef(CommonUI)));
        Assert.Null(bundles.LoadAssetBundle(CommonUI).Error);
        Assert.True(bundles.AddBundleRef(CommonUI));
        Assert.Equal(2, bundles.GetBundleRef(CommonUI));
        bundles.UnloadAssetBundle(CommonUI, DeleteMode.Delay);
        bundles.UnloadAssetBundle(CommonUI, DeleteMode.Delay);
        bundles.UnloadAssetBundle(CommonUI, DeleteMode.Delay);
        bundles.LoadAssetBundle(CommonUI);
        bundles.FlushAssetsBundleHeap();
        Assert.Equal(1, bundles.GetBundleRef(CommonUI));

        var row = ResourceLoader.Load("Row", "CommonUI.assetbundle")!;
        bundles.UnloadAssetBundle(CommonUI, DeleteMode.Delay);
        bundles.FlushAssetsBundleHeap();
        Assert.Equal((0, true), (bundles.GetBundleRef(CommonUI), row.Alive()));
        row = ResourceLoader.Load("Row", CommonUI)!;
        bundles.UnloadAssetBundle(CommonUI, DeleteMode.Immidiate);
        Assert.False(row.Alive());
        Assert.NotNull(bundles.LoadAssetBundle("nothing.assetbundle").Error);
        Assert.Null(ResourceLoader.Load("Nothing", CommonUI));
    }

    [Fact]
    public void ObjectsTakeTheirPlaceBelowTheirParent()
    {
        var parent = new SceneObject("Parent") { Layer = 9 };
        parent.Transform.Position = new(10, 0, 0);
        var made = SceneObjectAllocator.AllocateUI("Row", CommonUI, parent.Transform, false);
        Assert.Equal(("Row", 9, new Vec3(1, 2, 3)), (made.Name, made.Layer, made.Transform.LocalPosition));
        Assert.Equal(Vec3.Zero, SceneObjectAllocator.AllocateUI("Row", CommonUI, parent.Transform, true).Transform.LocalPosition);
        Assert.Throws<EngineException>(() => SceneObjectAllocator.AllocateUI("Nothing", CommonUI, null, true));
        Assert.Equal((null, null), (SceneObjectAllocator.Allocate("Nothing", CommonUI), SceneObjectAllocator.ResAllocate("Nothing")));
        SceneObjectAllocator.DestroyModel(made);
        Assert.False(made.Alive());
    }

    [Fact]
    public void InstancesAreUsedAgain()
    {
        var first = Pools.Spawn("Row", CommonUI)!;
        Assert.Equal((true, false), (first.Owner.InScene, Pools.I.Owner.InScene));
        Pools.Despawn(first);
        Pools.Despawn(first);
        Assert.False(first.Owner.InScene);
        Assert.Equal(first, Pools.Spawn($"{CommonUI}/Row"));
        Assert.NotEqual(first, Pools.Spawn("Row", CommonUI));
        Pools.DespawnAll(CommonUI);
        Pools.Despawn(first);
        Assert.Equal((null, null), (Pools.Spawn("Nothing", CommonUI), Pools.Spawn("Nothing")));
        Pools.I.DestroyPool(CommonUI);
        Host.Run();
        Assert.False(first.Alive());
        Assert.True(Pools.Spawn("Row", CommonUI).Alive());
    }

    [Fact]
    public void AModelOfThePoolsStaysHiddenAndYieldsToThem()
    {
        var early = new SceneObject("Early").Add<PoolingModel>().Owner;
        Assert.Equal((true, false, false), (early.Survives, early.IsActive, Pools.ExistInstance()));
        Assert.NotEqual(early, Pools.I.Owner);
        var late = new SceneObject("Late").Add<PoolingModel>();
        Host.Run();
        Assert.Equal((true, false), (early, late));
    }

    [Fact]
    public void AMapIsAddedAndItsFailureIsTold()
    {
        GameManager.I.StartRoutine(ResourceLoader.LoadLevelAssetAsync("Arena00"));
        Assert.False(ResourceLoader.IsLoadComplete);
        Host.Until(() => ResourceLoader.IsLoadComplete, "the map");
        Assert.Equal((null, true), (ResourceLoader.LoadError, Scenes.Find("Grass").Alive()));
        ResourceLoader.UnloadBattleSceneBundle();
        Assert.Equal(0, AssetBundleManager.I.GetBundleRef("arena00.assetbundle"));
        Host.Expect("There is no map 'Arena99'");
        GameManager.I.StartRoutine(ResourceLoader.LoadLevelAssetAsync("Arena99"));
        Assert.Equal((true, "There is no map 'Arena99'"), (ResourceLoader.IsLoadComplete, ResourceLoader.LoadError));
    }

    [Fact]
    public void NamesFollowTheirRules()
    {
        Assert.Equal(
            ["locale_zh_cn.assetbundle", "chapter03.assetbundle", "chapterui12.assetbundle", "chapter02_boss.assetbundle", "HS_Skeleton",
                "_Skeleton", "HN_Face05", "HB_Hair02_C03", "HB_Chest", "{bodyType}_Chest"],
            [SystemResourcePath.GetLocaleAssetBundle(ELocale.ZH_CN), SystemResourcePath.GetChapterAssetBundle(3),
                SystemResourcePath.GetChapterUIAssetBundle(12), SystemResourcePath.GetSceneAssetBundle("Chapter02_Boss"),
                SystemResourcePath.GetHumanSkeletonPrefabPath(BodyType.Small),
                SystemResourcePath.GetVehicleSkeletonPrefabPath(VehicleBodyType.Dragon),
                SystemResourcePath.GetFacePrefabName(BodyType.Normal, 4), SystemResourcePath.GetHairPrefabName(BodyType.Big, 1, 2),
                ResourceLoader.GetPartsAssetName("{bodyType}_Chest", ItemMainCategory.Armor, BodyType.Big),
                ResourceLoader.GetPartsAssetName("{bodyType}_Chest", ItemMainCategory.Vehicle, BodyType.Big)]);
        Assert.Equal(25, SystemResourcePath.GetScenesBattle().Count);
        Assert.Equal(("HN", "C03", "", ""), (ToolConstants.GetPrefix("HN_Hair02_C03"), ToolConstants.GetSuffix("HN_Hair02_C03"),
            ToolConstants.GetPrefix("Bow"), ToolConstants.GetSuffix("Bow")));
        Assert.Equal((true, false), (SystemPathUtils.IsAtlasSourcePath("/home/Assets/DesignWork/ReNewUI/BossUI/Frame.png"),
            SystemPathUtils.IsAtlasSourcePath("Assets/DesignWork/BossUI/Frame.png")));
    }
}
