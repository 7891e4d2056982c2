namespace Game.Battle;

/// <summary>A colour that templates carry, each share from 0 to 1.</summary>
[Filled]
public sealed class ColorVal4
{
    public float R_0To1, G_0To1, B_0To1, A_0To1;
}
