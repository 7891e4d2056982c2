namespace Engine;

/// <summary>
/// Plays named clips on its object and the children. A clip that plays once ends in its last pose; a missing one is never playing. Time
/// stands still in the frame in which a clip is started, so that its first pose is seen.
/// </summary>
public class ClipPlayer : Component
{
    public bool PlayOnShow = true;
    public Clip? Default;
    [Filled] private List<Clip> clips = [];

    private readonly List<PlayedClip> played = [];
    private readonly Queue<PlayedClip> waiting = new();
    private int known;
    private Rig? rig;
    private Pose? pose;
    private PlayedClip? current, fading;
    private float fadeTime, fadeLength;
    private bool fresh;

    /// <summary>In fixed order, the default clip first when the list does not name it.</summary>
    public IReadOnlyList<PlayedClip> Clips
    {
        get
        {
            if (played.Count == 0 && Default && !clips.Contains(Default)) played.Add(new PlayedClip(Default, Default.Name));
            for (; known < clips.Count; known++)
                if (clips[known]) played.Add(new PlayedClip(clips[known], clips[known].Name));
            return played;
        }
    }

    public PlayedClip? this[string name]
    {
        get
        {
            foreach (var clip in Clips)
                if (clip.Name == name) return clip;
            return null;
        }
    }

    /// <summary>Of all clips at once.</summary>
    public WrapMode Wrap
    {
        set
        {
            foreach (var clip in Clips) clip.Wrap = value;
        }
    }

    public void AddClip(Clip clip, string name)
    {
        played.RemoveAll(p => p.Name == name);
        _ = Clips;
        played.Add(new PlayedClip(clip, name));
    }

    public bool Play() => Default ? Begin(Clips.First(c => c.Clip == Default), 0) : Clips.Count > 0 && Begin(played[0], 0);

    /// <summary>A clip that already plays is not rewound.</summary>
    public bool Play(string name) => Begin(this[name], 0);

    /// <summary>The default clip from its start, also when it plays already.</summary>
    public void Restart()
    {
        Stop();
        Play();
    }

    /// <summary>Fades from what plays into the clip.</summary>
    public void Blend(string name, float seconds = 0.3f) => Begin(this[name], seconds);

    /// <summary>Begins when what plays now has ended.</summary>
    public void Queue(string name)
    {
        if (this[name] is not { } clip) return;
        if (current is null) Begin(clip, 0);
        else waiting.Enqueue(clip);
    }

    /// <summary>The pose stays as it is; the next play begins at the start.</summary>
    public void Stop(string? name = null)
    {
        if (name is not null && current?.Name != name) return;
        waiting.Clear();
        Rewind(name);
        current = fading = null;
    }

    public void Rewind(string? name = null)
    {
        foreach (var clip in Clips)
            if (name is null || clip.Name == name) clip.Time = 0;
    }

    /// <summary>Shows one moment of a clip at once, without playing.</summary>
    public void SampleAt(string name, float time)
    {
        if (this[name] is { } clip) Show(clip, time);
    }

    public bool IsPlaying(string? name = null) => current is not null && (name is null || current.Name == name);

    internal override void Register()
    {
        if (PlayOnShow) Restart();
    }

    internal override void Unregister() => Stop();

    internal override void Animate()
    {
        if (current is not { } clip) return;
        bool starts = fresh;
        double from = clip.Time;
        float passed = starts ? 0 : Clock.FrameTime;
        fresh = false;
        clip.Time = from + passed * clip.Speed * clip.Clip.FrameRate / 60;
        Show(clip, clip.Time, passed);
        double to = clip.Time;
        // Ended before its events are told, so that one at the end may play it again.
        if (!starts && clip.HasEnded) (clip.Time, current, fading) = (0, null, null);
        ClipEvents.Tell(Owner, clip.Events, starts ? -1 : from, to, clip.Length, clip.Wrap);
        if (this && current is null && waiting.TryDequeue(out var next)) Begin(next, 0);
    }

    private bool Begin(PlayedClip? clip, float fade)
    {
        if (clip is null) return false;
        if (clip == current) return true;
        fading = fade > 0 ? current : null;
        if (fading is null && current is not null) current.Time = 0;
        (fadeTime, fadeLength) = (0, fade);
        if (clip.Wrap == WrapMode.Once && clip.Speed >= 0 && clip.Time >= clip.Length) clip.Time = 0;
        rig?.LookAgain(clip.Clip);
        current = clip;
        fresh = true;
        return true;
    }

    private void Show(PlayedClip clip, double time, float passed = 0)
    {
        rig ??= new Rig(Transform);
        rig.PlacesOf(clip.Clip);
        if (fading is not null) rig.PlacesOf(fading.Clip);
        pose ??= new Pose(rig);
        pose.Clear();
        float share = 1;
        if (fading is not null && clip == current)
        {
            fadeTime += passed;
            fading.Time += passed * fading.Speed;
            share = Maths.Clamp01(fadeTime / fadeLength);
            pose.Add(fading.Clip, Clip.Place(fading.Time, fading.Length, fading.Wrap), 1 - share);
            if (share >= 1) (fading.Time, fading) = (0, null);
        }
        pose.Add(clip.Clip, Clip.Place(time, clip.Length, clip.Wrap), share);
        pose.Write(false);
    }
}
