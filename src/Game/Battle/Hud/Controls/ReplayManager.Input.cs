namespace Game.Battle;

public sealed partial class ReplayManager
{
    /// <summary>What a player does with his controls, as recordings and devices tell it.</summary>
    public enum EUiKind : byte { BowPull, BowRelease, CrossBow, Sound_Press, Sound_Click, Sound_Pick, Sound_Hover, ItemSlot = 128 }
}
