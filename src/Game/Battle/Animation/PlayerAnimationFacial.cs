namespace Game.Battle;

/// <summary>The looks on a rider's face: a base that stays, and others that come and go.</summary>
public sealed class PlayerAnimationFacial : Component, IPooled
{
    /// <summary>Seconds between two blinks outside battle.</summary>
    public int BlinkIntervalSec;

    private string baseAnimation = "Lobby";

    /// <summary>Comes with the face part.</summary>
    public ClipPlayer? FaceAnimationComp { get; set; }
    public IReadOnlyList<string> Clips { get; private set; } = [];
    public string CurrentClip { get; private set; } = "";

    public void OnSetFaceAnimationComp() => Clips = [.. FaceAnimationComp.OrNull()?.Clips.Select(clip => clip.Name) ?? []];

    public void PlayAnimationByName(string name)
    {
        if (!FaceAnimationComp || name == "") return;
        FaceAnimationComp.Play(name);
        CurrentClip = name;
    }

    /// <summary>A face without that look keeps the old one.</summary>
    public void SetBaseAnimationByName(string name)
    {
        if (Clips.Contains(name)) baseAnimation = name;
    }

    public void PlayBaseAnimation() => FaceAnimationComp.OrNull()?.Play(baseAnimation);

    public void PlayBaseAnimation(string baseAnimName)
    {
        SetBaseAnimationByName(baseAnimName);
        PlayBaseAnimation();
    }

    public void OnPlayOnceAnimEnd() => PlayBaseAnimation();

    public bool IsPlaying() => FaceAnimationComp && FaceAnimationComp.IsPlaying();

    public void ResetFaceAnimation()
    {
        var face = FaceAnimationComp.OrNull()?.Get<SkinnedRenderer>();
        for (var i = 0; face && i < face.BlendShapeCount; i++) face.SetBlendWeight(i, 0);
    }

    public void OnDespawned()
    {
        (baseAnimation, CurrentClip) = ("Lobby", "");
        ResetFaceAnimation();
    }

    protected override void OnFrame()
    {
        // The clips tell their end to the face itself, which is an object of its own. And one that was hidden has stopped.
        if (!IsPlaying()) OnPlayOnceAnimEnd();
        if (DeveloperBuild.IsOn && Input.Let(Key.U)) PlayAnimationByName("face1anim");
    }
}
