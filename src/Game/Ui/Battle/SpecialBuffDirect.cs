namespace Game.Ui;

/// <summary>
/// Shows the special options of one side as they begin to work, each for the length of its movement. The next one may come before that is
/// over, and finds its place below.
/// </summary>
public sealed class SpecialBuffDirect
{
    private const string Bundle = SystemResourcePath.SceneBattleAssetBundle;
    private const float Gap = 0.5f, Check = 0.1f, Below = 62;
    /// <summary>A fourth one would lie on the controls.</summary>
    private const int MostAtOnce = 3;

    private readonly List<BattleUISpecialBuff> shownSpecialBuff = [];
    private readonly Queue<c_BattleFiredSpecialOption> specialoptionQueue = [];
    private Transform? parentTrans;
    private string specialBuffname = "";
    private float sampleAnimLength;
    private bool isWaitForNext;

    private bool MustWait => isWaitForNext || shownSpecialBuff.Count(static banner => banner && banner.Owner.IsActive) >= MostAtOnce;

    public void PreLoad(Transform parentTrns, string buffname)
    {
        (parentTrans, specialBuffname) = (parentTrns, buffname);
        var made = SceneObjectAllocator.AllocatePool(buffname, Bundle, parentTrns);
        if (made == null) return;
        made.IsActive = false;
        shownSpecialBuff.Add(made.Require<BattleUISpecialBuff>());
        sampleAnimLength = made.Below<ClipPlayer>(true) is var player && player && player.Clips is [var clip, ..] ? clip.Length : 0;
    }

    public void ShowingSpecialBuff(c_BattleFiredSpecialOption firedSpecialOption)
    {
        if (!MustWait)
        {
            Play(firedSpecialOption);
            return;
        }
        specialoptionQueue.Enqueue(firedSpecialOption);
        if (specialoptionQueue.Count == 1) GameManager.I.StartRoutine(WaitForNext());
    }

    /// <summary>An option that is on the screen already is not shown twice.</summary>
    public void Play(c_BattleFiredSpecialOption firedSpecialOption)
    {
        if (shownSpecialBuff.Exists(b => b && b.Owner.InScene
            && b.SpecialID == firedSpecialOption.SpecialID && b.PlayerID == firedSpecialOption.PlayerID)) return;
        var banner = shownSpecialBuff.Find(b => b && !b.Owner.IsActive).OrNull() ?? Add();
        if (banner == null || !banner.SetData(firedSpecialOption)) return;
        banner.Owner.Restart();
        GameManager.I.StartRoutine(StartTimerToEndAnimation(banner));
        GameManager.I.StartRoutine(WaitForNextDirectTurm());
    }

    /// <summary>With all else that lies over a fight: the film of its end has no names.</summary>
    public void Hide()
    {
        specialoptionQueue.Clear();
        foreach (var banner in shownSpecialBuff)
            if (banner) banner.Owner.IsActive = false;
    }

    /// <summary>The battle is over: nothing that waited is shown any more.</summary>
    public void Release()
    {
        foreach (var banner in shownSpecialBuff)
            if (banner) Pools.Despawn(banner.Transform);
        shownSpecialBuff.Clear();
        specialoptionQueue.Clear();
        Pools.DespawnAll(Bundle);
    }

    private BattleUISpecialBuff? Add()
    {
        var made = Pools.Spawn(specialBuffname, Bundle, parentTrans);
        if (made == null) return null;
        var banner = made.Owner.Require<BattleUISpecialBuff>();
        if (shownSpecialBuff is [var first, ..] && first)
            made.Require<Widget>().Top.Offset = first.Require<Widget>().Top.Offset - Below * shownSpecialBuff.Count;
        shownSpecialBuff.Add(banner);
        return banner;
    }

    private IEnumerator StartTimerToEndAnimation(BattleUISpecialBuff banner)
    {
        yield return Wait.Seconds(sampleAnimLength);
        if (banner) banner.Owner.IsActive = false;
    }

    private IEnumerator WaitForNextDirectTurm()
    {
        isWaitForNext = true;
        yield return Wait.Seconds(Gap);
        isWaitForNext = false;
    }

    private IEnumerator WaitForNext()
    {
        while (specialoptionQueue.Count > 0)
        {
            yield return Wait.Seconds(Check);
            if (!MustWait && specialoptionQueue.TryDequeue(out var next)) Play(next);
        }
    }
}
