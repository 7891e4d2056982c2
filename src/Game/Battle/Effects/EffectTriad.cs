namespace Game.Battle;

/// <summary>Begins, goes on until it is ended, and fades.</summary>
public sealed class EffectTriad : EffectBase
{
    private Particles[] birth = [], run = [], death = [];
    private bool isEnding;
    private int playCount;

    public override bool ShouldBeManaged => true;

    /// <summary>How many starts share it, besides the first.</summary>
    public int AddPlayCount() => ++playCount;
    public int ReleasePlayCount() => --playCount;

    public override IEnumerator StartEffect(float delay = 0)
    {
        isEnding = false;
        Sound.Play();
        if (delay > 0) yield return Wait.Seconds(delay);
        foreach (var part in birth)
        {
            Show(part);
            while (part && part.IsPlaying && !isEnding) yield return null;
            Hide(part);
        }
        while (!isEnding && run.Length > 0)
        {
            foreach (var part in run)
                if (part && !part.IsPlaying) Show(part);
            yield return null;
        }
        foreach (var part in run) Hide(part);
    }

    public override IEnumerator EndEffect()
    {
        isEnding = true;
        Sound.Stop();
        foreach (var part in death)
        {
            Show(part);
            while (part && part.IsPlaying) yield return null;
            Hide(part);
        }
        onFinished?.Invoke(this);
    }

    public override void ForceDestroy()
    {
        isEnding = true;
        base.ForceDestroy();
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        playCount = 0;
    }

    public override void DeactivateAllEffects()
    {
        foreach (var part in birth.Concat(run).Concat(death)) Hide(part);
    }

    protected override void FindChildEffects() =>
        (birth, run, death) = (Below(EffectConst.BIRTH_NAME), Below(EffectConst.RUN_NAME), Below(EffectConst.DEATH_NAME));

    private Particles[] Below(string child) => this.Child(child).OrNull()?.Owner.GetComponentsInChildrenOrThrow<Particles>(false) ?? [];
}
