namespace Game.Battle;

/// <summary>Names and layers of what hangs below a creature's model.</summary>
public static class MonsterConstants
{
    public const int MonsterLayer = 19, ShadowLayer = 15;

    public const string BlobShadowName = "FX_BlobShadow", ColliderPrefix = "Collider_", FragilePrefix = "Fragile_", DummyPrefix = "Dummy_",
        DrawingPrefix = "Drawing_", FXPrefix = "FX_", DestroyPrefix = "Destroy_", PveSkillCancelPointPrefix = "skcollider",
        PveWeakPointPrefix = "wpcollider_", PvpCrackPointPrefix = "PvpCrackPoint_", PvpWeakPointPrefix = "PvpWeakPoint_",
        FX_ProjectilePrefix = "FX_Projectile";
}
