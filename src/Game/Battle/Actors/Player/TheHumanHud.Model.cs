namespace Game.Battle;

/// <summary>His arms, dressed like his body, and the weapon in them.</summary>
public abstract partial class TheHumanHud
{
    private const string HUD_ARM_NAME = "HUD_HN_Arms";

    // What he wears when the chosen equipment is not his.
    private const int baseChestIndex = 1002;
    private const int baseArmsIndex = 1003;

    private readonly StepRoutine makingHud;
    private bool bInitHud;

    protected AnimationSystem hud { get; private set; } = null!;
    protected CharacterHUD charHud { get; private set; } = null!;
    protected PlayerAnimationBow aniBow { get; private set; } = null!;
    protected PlayerAudio playerAudio { get; private set; } = null!;

    public override void SetActive(bool isActive)
    {
        hud.Owner.IsActive = isActive;
        if (isActive) ShowWeaponType();
    }

    public void DestroyHud()
    {
        GameManager.I.StopRoutine(makingHud);
        if (hud) SceneObjectAllocator.DestroyModel(hud.Owner);
    }

    /// <summary>Puts the first battle's bow into the arms, as soon as they stand.</summary>
    public IEnumerator TutorialSetting()
    {
        while (hud && !bInitHud) yield return null;
        if (!hud) yield break;
        var model = ModelManager.I.MyCharacter!;
        PutOn(BattleTutorial.BowWeaponId, model.ModelBodyType, ItemMainCategory.Weapon, bow => charHud.Attach(model.bowPartsInfo = bow));
        ShowWeaponType();
    }

    /// <summary>The weapon's animations start in the frame after the arms were made.</summary>
    private IEnumerator InitHudOnlyBody(c_BattlePlayer battlePlayer)
    {
        var arms = SceneObjectAllocator.AllocatePool(HUD_ARM_NAME, SystemResourcePath.SceneBattleAssetBundle, null).OrNull()
            ?? throw new EngineException($"The battle has no template '{HUD_ARM_NAME}'");
        arms.Transform.MoveUnder(Transform, false);
        arms.Transform.LocalPosition = BattleConstants.PositionForHUDArm;
        arms.Transform.LocalEuler = BattleConstants.EulerForHUDArm;
        arms.Transform.LocalScale = Vec3.One;
        CommonUtility.ChangeLayersRecursively(arms.Transform, Layers.Arms);
        hud = arms.Require<AnimationSystem>();
        charHud = arms.Require<CharacterHUD>();
        aniBow = arms.Require<PlayerAnimationBow>();
        playerAudio = arms.Require<PlayerAudio>();

        var model = ModelManager.I.MyCharacter!;
        var costume = Cache.Me.SelectedPlayerCostume;
        foreach (var place in arms.AllBelow<PartsAttachment>())
        {
            var item = place.PartsType switch
            {
                CharacterPartsType.ARMS => ItemOf(costume?.Arms, ItemSubCategory.Vambrace, baseArmsIndex),
                CharacterPartsType.BODY => ItemOf(costume?.Chest, ItemSubCategory.Chest, baseChestIndex),
                _ => 0,
            };
            PutOn(item, model.ModelBodyType, ItemMainCategory.Armor, part => place.Attach(part));
        }
        var weapon = Cache.Status.IsPVEEctype ? BattleTutorial.I.EctypeWeaponId : model.Costume.weapon;
        PutOn(weapon, model.ModelBodyType, ItemMainCategory.Weapon, charHud.Attach);
        if (weapon == model.Costume.weapon) charHud.EnchantCheck(model);
        yield return null;

        ShowWeaponType();
        InitBowSetting(battlePlayer);
        charHud.shadowCtrler = ShadowManager.I.AttachShadowControlller(arms);
        bInitHud = true;
    }

    private static int ItemOf(long? uiid, ItemSubCategory kind, int otherwise)
    {
        var worn = ReplayManager.I.MeThen is { } then
            ? then.Worn(row => row.SubCategory == kind)
            : Cache.Me.ListPlayerItem.Find(item => item.ItemUiid == uiid);
        return worn?.ItemId ?? otherwise;
    }

    private static void PutOn(int itemId, BodyType bodyType, ItemMainCategory category, Action<CharacterPartsData> attach)
    {
        var part = ModelManager.I.FindPrefabWithId(itemId, bodyType, category);
        if (part == null) return;
        attach(part);
        Pools.Despawn(part.Transform);
    }

    private void ShowWeaponType() => aniBow.SetWeaponType(BattlePlayer!.Weapon!.weaponCategory.ToAnimationWeaponType(), true);
}
