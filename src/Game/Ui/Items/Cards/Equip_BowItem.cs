namespace Game.Ui;

public static class Equip_BowItem
{
    /// <summary>The sizes in which the frames of the ranks are drawn.</summary>
    public enum BowIconType { InvalidType = -1, Small, Middle, Large, End }
}
