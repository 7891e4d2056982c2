namespace Game.Ui;

/// <summary>What a rider has left between two fights of a survival.</summary>
public sealed class SurvivalBars : Component
{
    /// <summary>Hidden while his shield is broken.</summary>
    public SceneObject obj_Shield;
    public Slider slider_Shield, slider_HP;

    public void Show(c_BattlePlayerStatus left, c_BattlePlayerAbility whole)
    {
        obj_Shield.IsActive = left.shield > 0;
        (slider_Shield.Value, slider_HP.Value) = (ShareOf(left.shield, whole.CalcShield), ShareOf(left.health, whole.CalcHealth));
    }

    private static float ShareOf(int left, int whole) => whole < 1 ? 0 : (float)left / whole;
}
