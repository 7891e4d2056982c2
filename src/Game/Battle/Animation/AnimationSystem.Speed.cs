namespace Game.Battle;

/// <summary>
/// A slowed or hastened creature. Times are always taken from what the template says, so that one ratio replaces the last and does not
/// add to it.
/// </summary>
public sealed partial class AnimationSystem
{
    public void SetAllAnimationSpeedByRatio(float ratio)
    {
        FixedSpeed = ratio;
        if (anim) anim.Speed = ratio;
    }

    /// <exception cref="Orin2ClientException">The ratio is not above 0; the same holds for those below.</exception>
    public void SetAnimationEffectStartDelayByRatio(float ratio) =>
        ForEvents<AnimStateEffectCache>(ratio, effect => effect.SetStartDelayByRatio(ratio));

    public void SetProjectileStartDelayByRatio(float ratio) =>
        ForEvents<AnimStateFireSkill>(ratio, fire => fire.SetStartDelayByRatio(ratio));

    public void SetDamagePointByRatio(float ratio) =>
        ForEvents<AnimStateFireSkill>(ratio, fire => fire.time = fire.OriginalDamagePointTime / ratio);

    public void SetSoundDelayByRatio(float ratio) =>
        ForEvents<AnimStatePlayAudio>(ratio, sound => sound.time = sound.audio.originalDelayTime / ratio);

    public void SetVibraionDelayByRatio(float ratio) => ForEvents<AnimStatePlayVib>(ratio, shake =>
    {
        shake.time = shake.vib.originalStart / ratio;
        shake.vib.length = (int)(shake.vib.originalLength / ratio);
    });

    private void ForEvents<T>(float ratio, Action<T> change) where T : AnimStateTimeEvent
    {
        if (ratio <= 0)
            throw new Orin2ClientException(
                Orin2ClientErrorCode.AIChangeSpeedValue, "Speed ratio error, can not be equal to or less than 0");
        foreach (var timed in AllEvents<T>()) change(timed);
    }

    internal IEnumerable<T> AllEvents<T>() where T : AnimStateTimeEvent => stateInfos.Values.SelectMany(info => info.events).OfType<T>();
}
