namespace Game.Battle;

/// <summary>
/// Drives the movements of one figure in battle: rider, mount or monster. States last as long as the rules say, and effects, sounds and
/// shots happen at their moment of a state.
/// </summary>
public sealed partial class AnimationSystem : Component, IPooled
{
    private readonly Dictionary<int, StateInfo> stateInfos = [];
    private StateAnimator? anim;
    private Action<ProjectileEffectData?>? onFireFunc;
    private Action? onAimFunc;

    /// <summary>The effects that play now.</summary>
    public List<MonsterEffectInstance> Effects { get; } = [];
    /// <summary>The speed of states without a length of their own.</summary>
    public float FixedSpeed { get; set; } = 1;
    public bool useRandomIdlePlay { get; private set; }

    private sealed class StateInfo
    {
        public readonly List<AnimStateTimeEvent> events = [];
        public StateCallback enterCallback, exitCallback;
        /// <summary>Seconds; 0 leaves the clip as it is.</summary>
        public float length;
        public int prevNormalizedIntTime;
    }

    private struct StateCallback(Action? action, bool once)
    {
        /// <summary>Forgotten before it runs, since it may ask for the next one.</summary>
        public void Run()
        {
            var called = action;
            if (once) action = null;
            called?.Invoke();
        }
    }

    /// <param name="callback">Called once, when the state ends.</param>
    /// <param name="stateId">0: the state that is called like the trigger.</param>
    public void SetTrigger(int triggerId, Action? callback = null, int stateId = 0)
    {
        if (callback is not null) SetStateEndCallback(stateId == 0 ? triggerId : stateId, true, callback);
        if (anim) anim.SetTrigger(triggerId);
    }

    public void ResetTrigger(int id)
    {
        if (anim) anim.ResetTrigger(id);
    }

    public void SetBool(int animId, bool value)
    {
        if (anim) anim.Set(animId, value);
    }

    public void CrossFade(string stateName)
    {
        if (anim) anim.CrossFade(stateName, 0.1f);
    }

    /// <param name="onFire">Gets what the creature holds in its hand, if anything.</param>
    public void TriggerSkill(int skillHash, Action<ProjectileEffectData?>? onFire, Action? onAim)
    {
        (onFireFunc, onAimFunc) = (onFire, onAim);
        if (anim) anim.SetTrigger(skillHash);
    }

    public void AimSkill()
    {
        var aim = onAimFunc;
        onAimFunc = null;
        aim?.Invoke();
    }

    public void FireSkill(ProjectileEffectData? projectile) => onFireFunc?.Invoke(projectile);

    /// <summary>The state plays as fast as this asks.</summary>
    public void SetStateLength(int stateHash, float seconds) => InfoOf(stateHash).length = seconds;
    public float GetStateLenght(int stateHash) => InfoOf(stateHash).length;

    public void SetStateEndCallback(string stateName, Action? callback) => SetStateEndCallback(Names.Hash(stateName), callback);
    /// <summary>Called at every end of the state, until it is replaced.</summary>
    public void SetStateEndCallback(int stateHash, Action? callback) => SetStateEndCallback(stateHash, false, callback);
    public void SetStateEndCallback(int stateHash, bool once, Action? callback) => InfoOf(stateHash).exitCallback = new(callback, once);
    public void SetStateEnterCallback(int stateHash, Action? callback) => InfoOf(stateHash).enterCallback = new(callback, false);

    public void AddAudioEvent(MonsterAudioData audio) =>
        AddStateEvent(Names.Hash(audio.aniName), new AnimStatePlayAudio(audio) { time = audio.delayTime });

    public void AddVibEvent(MonsterVibData vib) => AddStateEvent(Names.Hash(vib.aniName), new AnimStatePlayVib(vib) { time = vib.start });

    public void UseRandomIdlePlay() => useRandomIdlePlay = true;

    /// <summary>Fits the reload movement to the weapon's reload time.</summary>
    public void SetReloadAnimationSpeed(int clipHash, float reloadTime)
    {
        if (anim) anim.Set(ShaderPropertyIDs.ReloadMultiplier, (ClipOf(clipHash).OrNull()?.Length ?? 0) / reloadTime);
    }

    /// <summary>Another rider may be this figure in the next battle: what it told the last one is forgotten.</summary>
    public void OnDespawned()
    {
        foreach (var info in stateInfos.Values) (info.enterCallback, info.exitCallback, info.length) = (default, default, 0);
        (onFireFunc, onAimFunc, useRandomIdlePlay) = (null, null, false);
        SetAllAnimationSpeedByRatio(1);
    }

    protected override void OnCreated()
    {
        anim = this.Get<StateAnimator>();
        AddEffectEvents();
        AddSkillEvents();
    }

    protected override void OnStarted()
    {
        if (!anim) return;
        foreach (var hook in anim.Hooks<AnimStateBase>()) hook.Initialize(anim);
    }

    protected override void OnFixedStep()
    {
        for (var i = Effects.Count - 1; i >= 0; i--)
        {
            if (Effects[i].Update()) continue;
            Effects[i].ForceStop();
            Effects.RemoveAt(i);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var effect in Effects) effect.Stop();
    }

    private Clip? ClipOf(int hash) => anim.OrNull()?.Controller.OrNull()?.Clips.FirstOrDefault(clip => Names.Hash(clip.Name) == hash);

    private StateInfo InfoOf(int stateHash)
    {
        if (!stateInfos.TryGetValue(stateHash, out var info)) stateInfos[stateHash] = info = new();
        return info;
    }
}
