namespace Game.Tests.Battle.Models;

public sealed class FigureTests : WholeContent
{
    private static NetLookInfo Look(BodyType build) => new()
    {
        bodyType = (int)build, face = 101, helmet = 201, chest = 1002, arms = 1003, boots = 1004, weapon = 21019, vehicle = 1005,
    };

    [Theory]
    [InlineData(BodyType.Normal)]
    [InlineData(BodyType.Small)]
    [InlineData(BodyType.Big)]
    public void EveryBuildCanWearEverything(BodyType build)
    {
        var rider = ModelManager.I.CreateHumanModel(Look(build));
        var worn = l_Item.List.FindAll(item => item.AssetName != "" && (item.BodyType & build) != 0
            && item.MainCategory is ItemMainCategory.Armor or ItemMainCategory.Costume && item.SubCategory != ItemSubCategory.Accessory);
        Assert.NotEmpty(worn);
        foreach (var item in worn)
        {
            var part = ModelManager.I.FindPrefabWithId(item.Id, build, item.MainCategory);
            Assert.True(part, $"{item.Id} {item.AssetName}");
            Assert.All(part!.BoneNames,
                bone => Assert.True(PartsAttachment.FindChildByName(rider.SkeletalSceneObject.Transform, bone), bone));
            Pools.Despawn(part.Transform);
        }
        foreach (var place in new[] { rider.Face, rider.Hair, rider.Body, rider.Arms, rider.Boots, rider.Bow })
            Assert.True(place.AttachedRenderer && place.AttachedRenderer.Mesh && place.AttachedRenderer.IsOn, place.Owner.Name);
        Assert.Equal(AnimationWeaponType.Bow, rider.GetBowAniWeapontype);
    }

    [Fact]
    public void BrokenArmourLeavesABareChestThatRemembersIt()
    {
        PvpPartsUtil.PreloadNakedBody(BodyType.Normal);
        var rider = ModelManager.I.CreateHumanModel(Look(BodyType.Normal));
        var (armour, name) = (rider.Body.AttachedRenderer!.Mesh, rider.BodyPartName);
        PvpPartsUtil.PreloadCrackTexture(BodyType.Normal, name);
        PvpPartsUtil.ReplaceParts(rider);
        Assert.NotEqual(armour, rider.Body.AttachedRenderer!.Mesh);
        Assert.Equal(name, rider.BodyPartName);
    }

    [Fact]
    public void ALookWithoutItsItemsShowsTheBasicOnes()
    {
        var rider = ModelManager.I.CreateHumanModel(new NetLookInfo { bodyType = (int)BodyType.Normal, face = 999999, chest = -1 });
        Assert.True(rider.Face.AttachedRenderer && rider.Body.AttachedRenderer);
        Assert.Null(ModelManager.I.CreateVechicleModel(rider, 999999));
    }

    [Fact]
    public void WhoHasFoughtIsSeenInThePortraitsOfTheLobbyAgain()
    {
        var models = ModelManager.I;
        var fighter = models.CreateHumanModel(Look(BodyType.Normal)).SkeletalSceneObject;
        CommonUtility.ChangeLayersRecursively(fighter.Transform, Layers.Enemy);
        models.FreeModel(fighter);
        var rider = models.CreateHumanModel(Look(BodyType.Normal)).SkeletalSceneObject;
        Assert.Equal(fighter, rider);
        Assert.All(rider.AllBelow<Renderer>(true), part => Assert.Equal(Layers.Default, part.Owner.Layer));
    }

    [Fact]
    public void WhoHasPractisedWithALentCrossbowHoldsHisBowInTheCamp()
    {
        var rider = ModelManager.I.CreateHumanModel(Look(BodyType.Normal));
        rider.SetAnimationWeaponType(AnimationWeaponType.Crossbow);
        rider.SetLobbyAnimation();
        Assert.Equal((AnimationWeaponType.Bow, true), (rider.GetBowAniWeapontype, rider.Bow.AttachedRenderer!.IsOn));
    }

    [Fact]
    public void AFigureThatIsUsedAgainCarriesOnlyItsOwnWeapon()
    {
        var (models, look) = (ModelManager.I, Look(BodyType.Normal));
        var archer = models.CreateHumanModel(look).SkeletalSceneObject;
        models.FreeModel(archer);
        look.weapon = 21057;
        var rider = models.CreateHumanModel(look);
        Assert.Equal(archer, rider.SkeletalSceneObject);
        Assert.Equal((false, true), (rider.Bow.AttachedRenderer.Alive(), rider.CrossbowR.AttachedRenderer.Alive()));
    }

    [Fact]
    public void DressedPartByPartHeIsTheSame()
    {
        var (look, models) = (Look(BodyType.Small), ModelManager.I);
        GameManager.I.StartRoutine(models.CreateHumanModelAsync(look));
        Host.Run(10);
        Assert.Equal(Meshes(models.CreateHumanModel(look)), Meshes(ModelManager.asyncModel!));

        static IEnumerable<Mesh?> Meshes(SkeletalModel rider) =>
            new[] { rider.Face, rider.Hair, rider.Body, rider.Arms, rider.Boots, rider.Bow }.Select(place => place.AttachedRenderer!.Mesh);
    }

    [Fact]
    public void AKeptRiderGetsHisMountAndIsGivenBackWhenAnotherComes()
    {
        var (models, keeper) = (ModelManager.I, new CharacterContainer());
        var (first, second) = (models.CreateHumanModel(Look(BodyType.Normal)), models.CreateHumanModel(Look(BodyType.Small)));
        Assert.True(keeper.SetPlayer(first.SkeletalSceneObject, null));
        Assert.True(keeper.GetPlayer(out var rider, out var mount) && mount!.InScene && mount == first.vehicleModel!.SkeletalSceneObject);
        keeper.SetPlayer(rider, mount);
        Assert.Equal(2, models.ModelContainer.Count);
        keeper.SetPlayer(second.SkeletalSceneObject, null);
        Assert.Equal([second], models.ModelContainer.Values);
    }

    [Fact]
    public void AStirrupGoesWithTheFootThatIsInIt()
    {
        var rider = ModelManager.I.CreateHumanModel(Look(BodyType.Normal));
        var mount = ModelManager.I.CreateVechicleModel(rider, 1005)!;
        var (stirrup, foot) = (Part(mount.SkeletalSceneObject, "L Stirrup"), Part(rider.SkeletalSceneObject, "Bip001 L Toe0"));
        var rest = stirrup.LocalPosition;
        mount.Link(rider);
        Host.Run(2);
        Assert.Equal(rest, stirrup.LocalPosition);
        // He stands in the saddle: put his foot to where he would have it.
        rider.SkeletalSceneObject.Transform.Position += stirrup.Position - foot.Position + Vec3.Forward * 0.2f;
        Host.Run(2);
        Assert.NotEqual(rest, stirrup.LocalPosition);
        Assert.Equal(0, Vec3.Distance(stirrup.Position, foot.Position), 0.01f);
        mount.UnlinkOnlyStirrup();
        Host.Run(2);
        Assert.Equal(rest, stirrup.LocalPosition);

        static Transform Part(SceneObject figure, string name) => PartsAttachment.FindChildByName(figure.Transform, name)!;
    }

    [Fact]
    public void AnotherAnimalTakesOverPlaceAndRider()
    {
        var models = ModelManager.I;
        var look = Look(BodyType.Normal);
        var rider = models.MyCharacter = models.CreateHumanModel(look);
        var horse = models.MyVechicle = models.CreateVechicleModel(rider, look.vehicle)!;
        var stand = new SceneObject("Stand").Transform;
        horse.SkeletalSceneObject.Transform.MoveUnder(stand, false);
        horse.Link(rider);

        var wolf =
            l_Item.List.First(item => item.MainCategory == ItemMainCategory.Vehicle && (int)item.BodyType == (int)VehicleBodyType.Wolf).Id;
        models.ChangeMyVechicleWithCostume(new NetLookInfo(look) { vehicle = wolf });
        Assert.NotSame(horse, models.MyVechicle);
        Assert.Equal((wolf, VehicleBodyType.Wolf, stand),
            (models.MyVechicle!.VehicleItemid, models.MyVechicle.ModelBodyType, models.MyVechicle.SkeletalSceneObject.Transform.Parent));
        Assert.Same(rider, models.MyVechicle.LinkedModel);
        Assert.True(rider.SkeletalSceneObject.Transform.IsBelow(models.MyVechicle.SkeletalSceneObject.Transform));
        Assert.Same(models.MyVechicle, rider.vehicleModel);
    }

    [Fact]
    public void WhatIsFullyEnchantedGlowsInTheColourOfItsRank()
    {
        var full = l_SystemVariable.GetData<int>("EnchantMaxLevel");
        Cache.Me.ListPlayer = [new() { PlayerId = 5 }];
        Cache.Me.Account = new() { LastPlayerId = 5 };
        Cache.Me.ListPlayerEquipItem = [Item(1002, full), Item(1003, full - 1), Item(21019, full)];
        var rider = ModelManager.I.CreateHumanModel(Look(BodyType.Normal));
        ModelManager.I.EnchantCheck(rider);
        Assert.Equal((true, false, true), (Glows(rider.Body), Glows(rider.Arms), Glows(rider.Bow)));
        // The same armour, but another piece.
        Cache.Me.ListPlayerEquipItem[0] = Item(1002, 1);
        ModelManager.I.EnchantCheck(rider);
        Assert.False(Glows(rider.Body));

        vt_PlayerItem Item(int id, int level) => new() { PlayerId = 5, ItemId = id, Elv = level, Rank = 5 };
        bool Glows(PartsAttachment place) =>
            place.AttachedRenderer!.SharedMaterial!.Colour(ShaderPropertyIDs._GlowColor).Equals(PlayerCostume.GetEnchantRankColor(5));
    }

    [Fact]
    public void FiguresAreParkedWhileScenesChangeAndUsedAgain()
    {
        Build();
        Host.Run(3);
        var before = Host.Census();
        for (var i = 0; i < 3; i++) Build();
        Host.Run(3);
        Assert.Equal(before, Host.Census());

        void Build()
        {
            var rider = ModelManager.I.CreateHumanModel(Look(BodyType.Normal));
            ModelManager.I.CreateVechicleModel(rider, 1005)!.Link(rider);
            ModelPooling.I.SaveCharactorObject();
            Assert.False(rider.SkeletalSceneObject.InScene);
            ModelManager.Release();
        }
    }

    [Fact]
    public void ShadowsFollowTheQuality()
    {
        var sun = new SceneObject("Sun").Add<Light>();
        var rider = ModelManager.I.CreateHumanModel(Look(BodyType.Normal));
        var shadow = rider.shadowCtrler!;
        ShadowManager.I.SetShadowTypeAll(ShadowManager.ShadowControlType.RealShadow);
        Assert.Equal((ShadowKind.Soft, true, false),
            (sun.Shadows, rider.Body.AttachedRenderer!.CastsShadow, shadow.blobShadowProjector!.Owner.IsActive));
        ShadowManager.I.SetShadowTypeAll(ShadowManager.ShadowControlType.BlobShadow);
        Assert.Equal((ShadowKind.None, false, true),
            (sun.Shadows, rider.Body.AttachedRenderer!.CastsShadow, shadow.blobShadowProjector!.Owner.IsActive));
        // The next scene has another sun.
        sun.Owner.DestroyNow();
        sun = new SceneObject("Sun").Add<Light>();
        sun.Shadows = ShadowKind.Soft;
        ShadowManager.I.SetShadowTypeAll(ShadowManager.ShadowControlType.BlobShadow);
        Assert.Equal(ShadowKind.None, sun.Shadows);
        // Whoever comes later gets the same.
        Assert.Equal(ShadowManager.ShadowControlType.BlobShadow,
            ModelManager.I.CreateHumanModel(Look(BodyType.Small)).shadowCtrler!.shadowType);
    }
}
