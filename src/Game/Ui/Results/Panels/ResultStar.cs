namespace Game.Ui;

/// <summary>Up to three stars, each with a burst. The screen that shows them calls <see cref="UpdateEvent"/> in every frame.</summary>
public sealed class ResultStar : Component
{
    private const int Places = 3;
    private const float c_fStartTime = 0.5f, c_fStarFxTime = 0.1f, c_fStarFxPlayTime = 0.3f, PauseOfAStar = 0.4f;

    private readonly List<SceneObject> starObjList = [], starFXList = [];
    private readonly UIEventStateController eventControler = new();
    private readonly UIEventObject bursts = new() { StartTime = c_fStartTime };
    private int clearRankCount;

    public void Play(int count)
    {
        clearRankCount = count;
        eventControler.StartEvent();
        foreach (var star in starObjList.Take(count)) star.IsActive = true;
    }

    public void UpdateEvent() => eventControler.Update();

    protected override void OnCreated()
    {
        for (var place = 1; place <= Places; place++)
        {
            var ground = this.Child($"Star/StarBG0{place}");
            starFXList.Add(SceneObjectAllocator.AllocatePool("FX_UI_WinStar", SystemResourcePath.SceneBattleAssetBundle, ground)!);
            starObjList.Add(this.Child($"Star/Star0{place}")!.Owner);
        }
        foreach (var star in starObjList) star.IsActive = false;
        bursts.EventFuncLsit.Add(PlayStarFxAnimation);
        eventControler.AddEvent(bursts);
    }

    private void PlayStarFxAnimation()
    {
        bursts.StartTime = PauseOfAStar * clearRankCount;
        StartRoutine(ShowInTurn(starFXList, 0));
        StartRoutine(ShowInTurn(starObjList, c_fStarFxTime + c_fStarFxPlayTime));
    }

    private IEnumerator ShowInTurn(List<SceneObject> parts, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        foreach (var part in parts.Take(clearRankCount))
        {
            part.IsActive = true;
            yield return Wait.Seconds(c_fStarFxTime);
        }
    }
}
