namespace Game.Lobby;

/// <summary>The board that tells how the race among rivals stands: each piece of news once in a round, in no fixed order.</summary>
public sealed class ElectronicDisplayContoller : Component
{
    private const float MessageSeconds = 5, AboveSubLine = 9;

    public SceneObject DisplayItem;
    public Label RivalRankingSubLabel;

    private readonly List<ElectronicDisplayHud> displayList = [];
    private List<RivalNews> news = [], untold = [];
    private float untilNext;

    /// <param name="done">Does not run while no rivals are known.</param>
    public void PlayElctronicDisplay(Action? done = null)
    {
        if (Cache.Me.CachedRivalRankings is not { Count: > 0 } rivals) return;
        (news, untold) = (RivalNews.Of(rivals, Cache.Me.CachedRivalRankingInfo, Cache.SelectedPlayerid), []);
        done?.Invoke();
    }

    protected override void OnFrame()
    {
        if (news.Count == 0 || (untilNext -= Clock.FrameTime) > 0) return;
        untilNext = MessageSeconds;
        if (untold.Count == 0) untold = [.. news];
        var next = untold[EngineRandom.Range(0, untold.Count)];
        untold.Remove(next);
        var item = FreeItem();
        item.Transform.LocalPosition = new(0, next.SubMessage == "" ? 0 : AboveSubLine, 0);
        item.SetMessage(next.Message);
        RivalRankingSubLabel.Text = next.SubMessage;
    }

    private ElectronicDisplayHud FreeItem()
    {
        if (displayList.Find(item => !item.IsPlaying) is var free && free) return free;
        displayList.Add(DisplayItem.Copy(Transform).Require<ElectronicDisplayHud>());
        return displayList[^1];
    }
}
