namespace Game.Battle;

using Set = AnimationControllerType;
using Trigger = CutSceneAniTrigger;

/// <summary>Which scenes and movements tell how a battle between two riders went.</summary>
public static class VersusEnding
{
    private const float BadlyHurt = 0.25f;

    /// <summary>The last arrow lands, by where it struck.</summary>
    public static Trigger LastShot => (Cache.Room.BattleFiredSkillList.Find(static shot => shot.isDead)?.hitPoint ?? HitPoint.Body) switch
    {
        HitPoint.Head => Trigger.Win_Pvp_2_SHOT_HEAD,
        HitPoint.Body or HitPoint.PvpWeak => Trigger.Win_Pvp_2_SHOT_BODY,
        HitPoint.HorseHead or HitPoint.HorseBody => Trigger.Win_Pvp_2_SHOT_MOUNT,
        _ => Trigger.INVALID_CUTSCENE_TYPE,
    };

    /// <summary>The pose that was drawn for this match. A wolf carries its rider lower.</summary>
    public static Trigger VictoryPose => (Cache.Room.randAnimContType, RidesWolf) switch
    {
        (Set.CUT_SCENE_PVP_WIN_RAND1, var isWolf) => isWolf ? Trigger.Win_Pvp_3_A_Wolf : Trigger.Win_Pvp_3_A,
        (Set.CUT_SCENE_PVP_WIN_RAND2, var isWolf) => isWolf ? Trigger.Win_Pvp_3_B_Wolf : Trigger.Win_Pvp_3_B,
        (Set.CUT_SCENE_PVP_WIN_RAND3, var isWolf) => isWolf ? Trigger.Win_Pvp_3_C_Wolf : Trigger.Win_Pvp_3_C,
        _ => Trigger.INVALID_CUTSCENE_TYPE,
    };

    /// <summary>The movements of a defeat, by the opponent's weapon.</summary>
    public static Set LoseSet => Cache.Room.Enemy?.Weapon?.weaponCategory switch
    {
        ItemSubCategory.ShortBow or ItemSubCategory.CompositeBow or ItemSubCategory.LongBow => Set.CUT_SCENE_PVP_LOSE_BOW,
        ItemSubCategory.Crossbow or ItemSubCategory.RepeatCrossbow => Set.CUT_SCENE_PVP_LOSE_CROSSBOW,
        ItemSubCategory.HandCrossbow => Set.CUT_SCENE_PVP_LOSE_HCROSSBOW,
        _ => Set.INVALID,
    };

    private static bool RidesWolf => ModelManager.I.MyVechicle?.ModelBodyType == VehicleBodyType.Wolf;

    /// <summary>Chooses by what the opponent has left.</summary>
    public static T ByWinner<T>(T badlyHurt, T hurt, T shielded)
    {
        var (status, ability) = (Cache.Room.Enemy!.Status!, Cache.Room.Enemy.Ability!);
        return status.shield > 0 ? shielded : (float)status.health / ability.CalcHealth > BadlyHurt ? hurt : badlyHurt;
    }
}
