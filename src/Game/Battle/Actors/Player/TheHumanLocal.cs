namespace Game.Battle;

/// <summary>The player's own rider and mount on the battlefield, which only cut scenes show.</summary>
public sealed class TheHumanLocal : TheBasePlayer
{
    private readonly AnimationWeaponType weaponType;
    private readonly ArrowInstaller? arrowInstaller;

    public TheHumanLocal(TheCharacter character, c_BattlePlayer battlePlayer)
    {
        Creature = Character = character;
        PLAYERID = battlePlayer.playerId;
        character.EnableRunEffect(true);
        Transform = character.Transform;
        InitHP(battlePlayer.Ability!.CalcHealth, battlePlayer.Ability.CalcShield);

        var category = battlePlayer.Weapon!.weaponCategory;
        weaponType = category.ToAnimationWeaponType();
        SceneObjectAllocator.InitializeTransform(Transform, false);
        character.UseRandomIdlePlay();
        if (category.IsBowType())
            arrowInstaller = ArrowUtil.InitNonHudArrowInstaller(PLAYERID, character, Cache.Me.SelectedPlayer!.BodyType, category);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.Ally);
    }

    public TheCharacter Character { get; }

    /// <summary>Nothing to do between cut scenes.</summary>
    public override void Update() { }

    public override void UnLinkPlayerOnSaddle() => Character.UnLinkPlayerOnSaddle(Transform);

    public override void OnBattleEntry() => Character.SetWeaponType(weaponType);

    public override void OnBattleEnd() => Character.EnableRunEffect(false);

    public override void OnBattleStartCutSceneStart()
    {
        arrowInstaller?.ShowAllArrows(true);
        Character.ResetVehicleTransform();
        Character.EnableBottomLayer(false);
    }

    public override void OnBattleStartCutSceneEnd()
    {
        Character.TriggerPlayBattle();
        arrowInstaller?.ShowAllArrows(false);
        Character.EnableSaddleAnimation(true);
        Character.EnableBottomLayer(true);
    }

    /// <summary>Where there was no entrance, the mount stands as it did in the camp, beside the film's place for it.</summary>
    public override void OnBattleEndCutSceneStart()
    {
        Character.ResetVehicleTransform();
        Character.TriggerStopBattle();
        Character.EnableSaddleAnimation(false);
    }
}
