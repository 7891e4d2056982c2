namespace Game.Ui;

/// <summary>
/// Stands beside a <see cref="ClipPlayer"/>. Every clip sounds as the row of its name in l_EffectSound says; clips may follow each other,
/// and call back.
/// </summary>
public sealed class AnimationWrapper : Component
{
    /// <summary>The first clip, or all in their order.</summary>
    public enum AnimationPlayMode { None, SequencePlay }

    /// <summary>The sound starts with its clip, or when the clip calls <see cref="EventSoundPlay"/>.</summary>
    public enum AnimationSoundMode { StartPlay, EventPlay }

    /// <summary>The sounds are those of the battle's bank, not the lobby's.</summary>
    public bool IsBattle = true;
    public AnimationPlayMode PlayMode;
    /// <summary>For <see cref="PlayForMode"/>, in the order of the clips.</summary>
    public AnimationSoundMode[] SoundModes = [];

    private readonly ExclusiveRoutine sequence = new();
    private Action? EventCallBack;

    public bool IsPlaying => Player.IsPlaying();
    public Clip? Clip { get => Player.Default; set => Player.Default = value; }

    /// <summary>Whether the clip player is on. Unlike <see cref="SetAnimaitionEnable"/>, switching off does not silence it.</summary>
    public bool enabled
    {
        get => Player.IsOn;
        set
        {
            Player.IsOn = value;
            if (Player.PlayOnShow) Play();
        }
    }

    private ClipPlayer Player => this.Require<ClipPlayer>();
    private EffectSoundPlayer Sound => this.Require<EffectSoundPlayer>();

    public PlayedClip? GetClip(string clipName) => Player[clipName];

    public void Play()
    {
        if ((Clip.OrNull()?.Name ?? Player.Clips.FirstOrDefault()?.Name) is { } name) Play(name);
    }

    public void Play(string clipName)
    {
        Player.Play(clipName);
        EventSoundPlay(clipName);
    }

    public void Play(WrapMode wrap)
    {
        Play();
        Player.Wrap = wrap;
    }

    public void Play(string clipName, WrapMode wrap)
    {
        Play(clipName);
        Player.Wrap = wrap;
    }

    /// <param name="onFinish">Runs after a sequence, but at once with a single clip; never without clips.</param>
    public void PlayForMode(Action? onFinish = null)
    {
        if (Player.Clips.Count == 0) return;
        if (PlayMode == AnimationPlayMode.SequencePlay)
        {
            sequence.Start(this, StartSequencePlay(onFinish));
            return;
        }
        PlayAt(0);
        onFinish?.Invoke();
    }

    public void EventSoundPlay(string clipName)
    {
        Sound.SetSoundInfo(clipName, false, IsBattle);
        Sound.Play();
    }

    public void Stop()
    {
        Player.Stop();
        Sound.Stop();
    }

    public void Rewind() => Player.Rewind();

    /// <summary>Shows its object at the end of this frame, and plays from the beginning.</summary>
    public IEnumerator Appear()
    {
        yield return Wait.FrameEnd;
        Owner.IsActive = true;
        Rewind();
        Play();
    }

    public void SetAnimaitionEnable(bool enable)
    {
        Player.IsOn = enable;
        if (!Player.PlayOnShow) return;
        if (enable) Play();
        else Stop();
    }

    /// <summary>All clips share one callback: the last one given, also none. It takes the place of the clip's own events.</summary>
    public void AddEndEvent(string clipName, Action? callback)
    {
        EventCallBack = callback;
        if (callback is not null && GetClip(clipName) is { } clip) clip.Events = [new(clip.Length, nameof(OnEventCallBack))];
    }

    /// <inheritdoc cref="AddEndEvent"/>
    /// <param name="frame">In frames as long as the present one.</param>
    public void AddEvent(string clipName, int frame, Action? callback)
    {
        if (GetClip(clipName) is not { } clip) return;
        EventCallBack = callback;
        clip.Events = [new(Math.Min(frame * Clock.FrameTime, clip.Length), nameof(OnEventCallBack))];
    }

    public void OnEventCallBack() => EventCallBack?.Invoke();

    protected override void OnCreated() => Owner.GetOrAdd<EffectSoundPlayer>();

    protected override void OnEnabled()
    {
        if (Player.IsOn && Player.PlayOnShow) Play();
    }

    protected override void OnDisabled() => Stop();

    private IEnumerator StartSequencePlay(Action? onFinish)
    {
        foreach (var (i, clip) in Player.Clips.Index())
        {
            clip.Wrap = clip.Clip.Wrap;
            PlayAt(i);
            while (Player.IsPlaying(clip.Name)) yield return null;
        }
        onFinish?.Invoke();
    }

    private void PlayAt(int index)
    {
        var name = Player.Clips[index].Name;
        Player.Play(name);
        if (SoundModes.ElementAtOrDefault(index) == AnimationSoundMode.StartPlay) EventSoundPlay(name);
    }
}
