namespace Game.Battle;

/// <summary>A sound of the creature.</summary>
public sealed class AnimStatePlayAudio(MonsterAudioData audio) : AnimStateTimeEvent
{
    public readonly MonsterAudioData audio = audio;
    private long soundEvent;
    /// <summary>It sounds until the state is left.</summary>
    private bool bPlayed;

    public override void Run(AnimationSystem system, bool isLoop)
    {
        if (bPlayed) return;
        Stop();
        soundEvent = SoundController.I.playSound(audio, system.Transform);
        bPlayed = audio.isLoopSound;
    }

    public override void Update(AnimationSystem system)
    {
        if (!audio.isNot3DSound) Mixer.Place(soundEvent, system.Transform.Position);
    }

    public override void Pause() => Mixer.Pause(soundEvent, true);
    public override void Resume() => Mixer.Pause(soundEvent, false);

    public override void End()
    {
        if (soundEvent == 0) return;
        if (audio.isLoopSound || audio.isSoundBlending) Stop();
        bPlayed = false;
    }

    private void Stop()
    {
        Mixer.Stop(soundEvent);
        Mixer.Release(soundEvent);
        soundEvent = 0;
    }
}

public sealed class AnimStatePlayVib(MonsterVibData vib) : AnimStateTimeEvent
{
    public readonly MonsterVibData vib = vib;

    public override void Run(AnimationSystem system, bool isLoop) => VibrationUtil.Vibrate(vib.length);
}
