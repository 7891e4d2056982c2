namespace Game.Battle;

/// <summary>What a crossbow adds: the row of bolts that are left in its magazine.</summary>
public sealed partial class UIAimZoom
{
    private const float BoltGap = 24;

    /// <summary>The row; the bow's aim has none.</summary>
    public SceneObject? RemainBulletCount;

    /// <summary>As many as the largest magazine holds: the bolts, and the empty places below which they stand.</summary>
    public SceneObject[] CrossbowBullets = [], CrossbowEmptyBullets = [];

    /// <summary>The places in use; none for a weapon that holds one arrow.</summary>
    private int magazine;

    /// <summary>Known from the start of the battle on.</summary>
    private bool IsCrossbow { get; set; }

    public void SetAimType()
    {
        var category = Cache.Room.Me?.Weapon?.weaponCategory ?? ItemSubCategory.None;
        IsCrossbow = category.IsCrossbowType();
        magazine = IsCrossbow && category != ItemSubCategory.Crossbow ? Cache.Room.arrowCount : 0;
        foreach (var (i, place) in CrossbowEmptyBullets.Index())
            (place.IsActive, place.Transform.LocalPosition) = (i < magazine, new((i - (magazine - 1) / 2f) * BoltGap, 0));
        ShowBolts(magazine);
    }

    public void CrossBowShot()
    {
        Spread.Restart();
        centerFocus.ResetCenterFocus();
        if (magazine > 0) ShowBolts(Cache.Room.arrowCount);
    }

    public void CrossBowCoolEnd() => GatherLines();

    /// <param name="count">0 hides the row.</param>
    private void ShowBolts(int count)
    {
        if (RemainBulletCount) RemainBulletCount.IsActive = count > 0;
        foreach (var (i, bolt) in CrossbowBullets.Index()) bolt.IsActive = i < count;
    }
}
