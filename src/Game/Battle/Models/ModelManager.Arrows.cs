namespace Game.Battle;

/// <summary>The arrows that figures hold outside battle.</summary>
public sealed partial class ModelManager
{
    private ArrowInstaller? myArrow;

    /// <summary>On the weapon of <see cref="MyCharacter"/>; made when it is first asked for.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public ArrowInstaller MyArrow
    {
        get => myArrow ??= ArrowOf(MyCharacter!, MyWeapon = CategoryOf(MyCharacter!.GetBowAniWeapontype));
        set => myArrow = value;
    }

    public ItemSubCategory MyWeapon { get; private set; }
    public ArrowInstaller? EnemyArrow { get; set; }

    public void SettingMyArrow(ItemSubCategory category) => myArrow = ArrowOf(MyCharacter!, category);
    public void SettingEnemyArrow(ItemSubCategory category) => EnemyArrow = ArrowOf(HumanEnemySkeletalModel!, category);

    /// <summary>A battle puts its own on the weapons.</summary>
    public void UnloadArrows()
    {
        myArrow?.Unload();
        EnemyArrow?.Unload();
        (myArrow, EnemyArrow) = (null, null);
    }

    private static ArrowInstaller ArrowOf(SkeletalModel model, ItemSubCategory category) =>
        ArrowUtil.InitNonHudArrowInstaller(model.GetPlayerLinkPoint!, model.ModelBodyType, category);

    private static ItemSubCategory CategoryOf(AnimationWeaponType type) => type switch
    {
        AnimationWeaponType.Bow => ItemSubCategory.CompositeBow,
        AnimationWeaponType.Crossbow => ItemSubCategory.Crossbow,
        AnimationWeaponType.RepeatCrossbow => ItemSubCategory.RepeatCrossbow,
        AnimationWeaponType.HandCrossbow => ItemSubCategory.HandCrossbow,
        _ => ItemSubCategory.None,
    };
}
