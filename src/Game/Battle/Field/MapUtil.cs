namespace Game.Battle;

/// <summary>The ground of a battle, on which both sides stand and move.</summary>
public static class MapUtil
{
    /// <summary>Opponents move as the stage's row of l_BattleField says.</summary>
    public static void LoadBattleFieldByBattleMode()
    {
        var mode = Cache.Status.CurrentBattleMode;
        var field = SceneObjectAllocator.AllocatePool(TemplateOf(mode), SystemResourcePath.SceneBattleAssetBundle, null);
        if (field && field.Below<EnemyMove_PvE>() is var move && move && Cache.Room.BattleField is { } row)
        {
            Fill(move, row);
            AimSpace.I.BaseAngle = new(0, (row.MinAngle + row.MaxAngle) / 2);
            ArrowManager.I.SetFlyingPath(row.ArrowFlyBaseSpeed, row.ArrowFlyAddSpeed);
        }
        // Riders and giants are always met on the left.
        if (mode.IsVersus()) AimSpace.I.BaseAngle = new(0, 270);
        else if (mode == BattleMode.DType) AimSpace.I.BaseAngle = new(0, -90);
    }

    public static void UnloadBattleField()
    {
        if (BattleField.ExistInstance()) SceneObjectAllocator.DestroyModel(BattleField.I.Owner);
    }

    /// <summary>Reads a colour from three whole numbers up to 255; white when there are fewer.</summary>
    public static Colour ConvertToColor(string value, char separator) =>
        value.Split(separator) is [var red, var green, var blue, ..]
            ? new(int.Parse(red) / 255f, int.Parse(green) / 255f, int.Parse(blue) / 255f, 1)
            : Colour.White;

    private static string TemplateOf(BattleMode mode) => mode switch
    {
        _ when BattleTutorial.I.TutorialStart => "BattleField_Tutorial",
        BattleMode.PvP or BattleMode.Survival => "BattleField_PvP",
        BattleMode.AType => "BattleField_PvE_A",
        BattleMode.BType => "BattleField_PvE_B",
        BattleMode.CType => "BattleField_PvE_C",
        BattleMode.DType => "BattleField_PvE_D",
        _ => "",
    };

    private static void Fill(EnemyMove move, l_BattleField row)
    {
        move.MoveDuration = row.MoveDurationMSec / 1000f;
        move.MoveSpeed = row.MoveSpeed;
        move.MoveSpeedChangeAmount = row.MoveSpeedChange;
        move.FreezeDuration = row.FreezeDurationMSec / 1000f;
        move.AccelerationDuration = row.AccelerationDurationMSec / 1000f;
        move.Follow(row);
    }
}
