namespace Game.Support;

/// <summary>Gives an effect its sounds. The table l_EffectSound names them: one at its start, one while it lasts, one at its end.</summary>
public sealed class EffectSoundPlayer : Component
{
    /// <summary>It takes the sounds of its object's name by itself, from the battle's bank or from the lobby's.</summary>
    public bool isAutoSetting, isBattle;
    /// <summary>With either, it sounds whenever the effect is shown.</summary>
    public bool isEnablePlaying, isAnimationEffectSound;

    private Sound start, loop, end;
    private string effectName = "";
    private bool playEndSound = true;

    private struct Sound
    {
        public string Bank, Name;
        public float Value;
        /// <summary>Heard where the effect is, not inside the head.</summary>
        public bool IsPlaced;
        public long Handle;
    }

    /// <param name="isAnimationEffectSound">It sounds whenever the effect is shown; else only at <see cref="Play"/>.</param>
    public void SetSoundInfo(string objectName, bool isAnimationEffectSound, bool isBattle)
    {
        var name = objectName.Split('(')[0];
        if (name == effectName) return;
        LetGo();
        var row = l_EffectSound.List?.Find(row => row.EffectName == name);
        effectName = name;
        this.isAnimationEffectSound = isAnimationEffectSound;
        start = default;
        loop = default;
        end = default;
        if (row is null) return;
        start = Make(row.StartAudio, row.StartParameter);
        loop = Make(row.LoopAudio, row.LoopParameter);
        end = Make(row.EndAudio, row.EndParameter);

        Sound Make(string audio, int value) => new()
        {
            Bank = isBattle ? "Effect_Battle" : "Effect_Lobby", Name = audio, Value = value, IsPlaced = row.AudioType != 1,
        };
    }

    public void Play()
    {
        LetGo();
        Begin(ref start);
        Begin(ref loop);
        playEndSound = false;
    }

    public void Stop()
    {
        // Effects end with the program, too.
        if (!playEndSound && SoundController.ExistInstance()) Begin(ref end);
        playEndSound = true;
        LetGo();
    }

    public void AllStop()
    {
        Mixer.Stop(start.Handle);
        Mixer.Stop(end.Handle);
        LetGo();
    }

    protected override void OnCreated()
    {
        if (isAutoSetting) SetSoundInfo(Owner.Name, isAnimationEffectSound, isBattle);
    }

    protected override void OnEnabled()
    {
        if (isEnablePlaying || isAnimationEffectSound) Play();
    }

    protected override void OnFrame()
    {
        Follow(ref start);
        Follow(ref loop);
    }

    protected override void OnDisabled() => Stop();

    /// <summary>What began as one sound rings out; what lasts fades.</summary>
    private void LetGo()
    {
        Mixer.Stop(loop.Handle);
        Release(ref start);
        Release(ref loop);
        Release(ref end);
    }

    private void Begin(ref Sound sound)
    {
        if (string.IsNullOrEmpty(sound.Name)) return;
        sound.Handle = SoundController.I.playSound(sound.Bank, sound.Name, sound.Value, sound.IsPlaced ? Transform.Position : null);
    }

    private void Follow(ref Sound sound)
    {
        if (sound.Handle == 0 || !sound.IsPlaced) return;
        if (Mixer.StateOf(sound.Handle) == SoundState.Stopped) Release(ref sound);
        else Mixer.Place(sound.Handle, Transform.Position);
    }

    private static void Release(ref Sound sound)
    {
        Mixer.Release(sound.Handle);
        sound.Handle = 0;
    }
}
