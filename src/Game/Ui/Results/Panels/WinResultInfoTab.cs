namespace Game.Ui;

/// <summary>The panel of a victory: a row for each star, and in a stage the stars themselves, large.</summary>
public class WinResultInfoTab : UserResultInfoTab
{
    public SceneObject? starPos;
    public Label[] starInfoLabel = [];
    public Sprite[] starInfoSprite = [];

    private ResultStar? stars;

    /// <summary>The stars of the rows go out; a subclass lights those that were won.</summary>
    public void WinSetCommonInfo(int clearRank)
    {
        if (starInfoLabel.Length != starInfoSprite.Length) return;
        foreach (var star in starInfoSprite) star.Owner.IsActive = false;
        var count = PVEDataHelper.CountStars(clearRank);
        if (Cache.Room.MyMatchType != MatchType.PvE || count == 0 || starPos == null) return;
        var made = SceneObjectAllocator.AllocatePool($"Win{count}", Bundle, starPos.Transform)!;
        SceneObjectAllocator.InitializeTransform(made.Transform, false);
        stars = made.Require<ResultStar>();
        stars.Play(count);
    }

    protected override void OnFrame()
    {
        if (stars) stars.UpdateEvent();
    }

    /// <summary>A line that says what something added.</summary>
    [Filled]
    public sealed class AniMessageLabel
    {
        public SceneObject ParentsObj;
        public Label DescLabel, PointLabel;
    }
}
