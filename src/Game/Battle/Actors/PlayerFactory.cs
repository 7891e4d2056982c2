namespace Game.Battle;

/// <summary>Makes the actors of a battle from its rows, each with a body on the field.</summary>
public static class PlayerFactory
{
    /// <exception cref="Orin2ClientException">Somebody's body is missing: the battle could not be won.</exception>
    public static void CreatePlayers(
        out TheHumanHud? repPlayer, List<TheBasePlayer> allies, List<TheBasePlayer> enemies, out TheHumanLocal? myPlayer)
    {
        (repPlayer, myPlayer) = (null, null);
        foreach (var player in Cache.Room.BattlePlayerList!)
        {
            if (player.isMonster) enemies.Add(CreateMonster(player));
            else if (Cache.Room.IsMe(player.playerId))
            {
                var model = ModelManager.I.MyCharacter ?? throw new Orin2ClientException("MyCharacter is NULL.");
                if (Cache.Status.IsPVEEctype) LendTrainingWeapon(player.Weapon!);
                myPlayer = CreateHuman(model, view => new TheHumanLocal(view, player));
                repPlayer = CreateLocal(player);
            }
            else if (Cache.Status.CurrentBattleMode.IsVersus()) enemies.Add(CreateHumanEnemy(player));
            else allies.Add(CreateHuman(ModelOf(player.playerId), view => new TheHumanAlly(view, player)));
        }
    }

    /// <summary>The player's arms and weapon.</summary>
    public static TheHumanHud CreateLocal(c_BattlePlayer battlePlayer)
    {
        var category = battlePlayer.Weapon!.weaponCategory;
        AutoAttack.I.SetMyWeaponCategory(category);
        return category.IsCrossbowType() ? new TheLocalCrossbow(battlePlayer) : new TheLocalBow(battlePlayer);
    }

    /// <summary>A second rider and mount with the looks of that opponent.</summary>
    public static TheSummonHumanEnemy CreateSummonHumanEnemy(long summonPlayerId)
    {
        var original = ModelOf(summonPlayerId);
        var player = Cache.Room.GetPlayer(summonPlayerId)
            ?? throw new Orin2ClientException($"Failed to find a battleplayer with id:{summonPlayerId}");
        var copy = ModelManagerUtil.CreateSummonHumanEnemyModel(original.accountId, original.playeridx, original.Costume);
        return CreateHuman(copy, view => new TheSummonHumanEnemy(view, player));
    }

    /// <param name="model">The rider, on his mount.</param>
    public static T CreateHuman<T>(SkeletalModel model, Func<TheCharacter, T> makeActor) where T : TheBasePlayer
    {
        var view = CreateView<TheCharacter>("TheCharacter", SystemResourcePath.SceneBattleAssetBundle);
        var rider = model.SkeletalSceneObject.Transform;
        model.IsFacingCameraEnable = false;
        view.SetModel(rider, model.vehicleModel!.SkeletalSceneObject.Transform, model);
        SceneObjectAllocator.InitializeTransform(rider, typeof(T) == typeof(TheHumanEnemy));
        view.Initialize(0);
        var actor = makeActor(view);
        actor.Initialize();
        view.Player = actor;
        return actor;
    }

    public static TheBasePlayer CreateMonster(c_BattlePlayer battlePlayer)
    {
        var row = battlePlayer.Monster ?? throw new Orin2ClientException($"l_Monster({battlePlayer.monsterId}) Not Found");
        var view = CreateView<TheMonster>(row.AssetName, SystemResourcePath.GetChapterAssetBundle(row.AssetGroup));
        view.Initialize(row.AssetGroup);
        return view.Player = (CharacterSizeType)row.SizeType switch
        {
            CharacterSizeType.Btype => new TheMonsterB(view, battlePlayer),
            CharacterSizeType.Ctype => new TheMonsterC(view, battlePlayer),
            CharacterSizeType.Dtype => new TheMonsterD(view, battlePlayer),
            var other => throw new Orin2ClientException($"l_Monster({row.Id}) has no known size: {other}"),
        };
    }

    /// <summary>It handles like the weapon that is being taught, and hits as hard as the player's own.</summary>
    private static void LendTrainingWeapon(c_BattlePlayerWeapon weapon)
    {
        const int BowReloadMs = 1600, CrossbowReloadMs = 5100;
        var lent = l_Weapon.Find(BattleTutorial.I.EctypeWeaponId)!;
        (weapon.weaponCategory, weapon.MaxMag) = (lent.SubCategory, lent.MaxMAG);
        weapon.ReloadTime = BattleTutorial.I.IsBowEctype ? BowReloadMs : CrossbowReloadMs;
    }

    private static TheHumanEnemy CreateHumanEnemy(c_BattlePlayer player)
    {
        var enemy = CreateHuman(ModelOf(player.playerId), view => new TheHumanEnemy(view, player));
        enemy.MyCharacter.PlayBattleFacialAnimationByName(SkeletalModel.Human.Facial.BattleAnimation);
        return enemy;
    }

    private static SkeletalModel ModelOf(long playerId) =>
        ModelManager.I.GetHumanModel(playerId) ?? throw new Orin2ClientException($"Failed to GetHumanModel(playerId:{playerId})");

    private static T CreateView<T>(string template, string bundle) where T : TheCreature
    {
        var made = SceneObjectAllocator.AllocatePool(template, bundle, null);
        return made && made.Below<T>() is var view && view
            ? view
            : throw new Orin2ClientException($"{bundle} has no {typeof(T).Name} '{template}'");
    }
}
