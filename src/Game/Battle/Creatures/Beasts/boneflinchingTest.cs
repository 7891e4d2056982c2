namespace Game.Battle;

/// <summary>For trying out flinches: put on a bone, it jerks it for one frame when the key A is let go.</summary>
public sealed class boneflinchingTest : Component
{
    /// <summary>Degrees about each axis.</summary>
    public float flinchingAmount = 10;

    private int sign;

    protected override void OnFrame()
    {
        if (Input.Let(Key.A) && sign == 0) sign = 1;
    }

    protected override void OnLateFrame()
    {
        if (sign == 0) return;
        Transform.LocalEuler += Vec3.One * (sign * flinchingAmount);
        sign = sign > 0 ? -1 : 0;
    }
}
