namespace Game.Battle;

/// <summary>What the states tell while they play.</summary>
public sealed partial class AnimationSystem
{
    public void StateEnter(int stateHash, AnimatorState state)
    {
        var info = InfoOf(stateHash);
        info.prevNormalizedIntTime = 0;
        foreach (var timed in info.events) timed.isRun = false;
        if (anim) anim.Speed = info.length == 0 ? FixedSpeed : PlainLength(stateHash, state) / info.length;
        info.enterCallback.Run();
    }

    /// <param name="length">Seconds at the present speed.</param>
    /// <param name="normalizedIntTime">How often the state has played through.</param>
    public void StateUpdate(int stateHash, float length, int normalizedIntTime, float normalizedFractionTime, bool isLoop)
    {
        var info = InfoOf(stateHash);
        if (info.events.Count == 0) return;
        // Nothing is armed again from the first pass to the second.
        if (info.prevNormalizedIntTime != 0 && info.prevNormalizedIntTime != normalizedIntTime)
            foreach (var timed in info.events) timed.isRun = false;
        foreach (var timed in info.events)
        {
            timed.Update(this);
            if (timed.isRun || normalizedFractionTime < (length == 0 ? 0 : timed.time / length)) continue;
            timed.Run(this, isLoop);
            timed.isRun = true;
        }
        info.prevNormalizedIntTime = normalizedIntTime;
    }

    public void StateExit(int stateHash)
    {
        var info = InfoOf(stateHash);
        info.exitCallback.Run();
        foreach (var timed in info.events) timed.End();
        foreach (var effect in Effects)
            if (effect.stateName == stateHash) effect.Stop();
    }

    public void Pause()
    {
        SetAllAnimationSpeedByRatio(0);
        foreach (var timed in AllEvents<AnimStateTimeEvent>()) timed.Pause();
    }

    /// <summary>Goes on at plain speed, whatever it was before.</summary>
    public void Resume()
    {
        SetAllAnimationSpeedByRatio(1);
        foreach (var timed in AllEvents<AnimStateTimeEvent>()) timed.Resume();
    }

    /// <summary>The clip called like the state; else what the state reports, freed of the speed of the state before.</summary>
    private float PlainLength(int stateHash, AnimatorState state) =>
        ClipOf(stateHash).OrNull()?.Length ?? state.Length * (anim!.Speed > 0 ? anim.Speed : 1);

    private void AddStateEvent(int stateHash, AnimStateTimeEvent timed) => InfoOf(stateHash).events.Add(timed);

    /// <summary>"FX_Shoot1_Trail" plays with the state "Shoot1"; effects below an effect belong to it.</summary>
    private void AddEffectEvents()
    {
        var written = this.Get<PlayerFx>().OrNull()?.fxs ?? [];
        foreach (var part in this.AllBelow<Transform>(true))
        {
            var name = part.Owner.Name;
            if (!name.StartsWith("FX_") || part.Parent && part.Parent.Owner.Name.StartsWith("FX_")) continue;
            var state = Names.Hash(name.Split('_')[1]);
            AddStateEvent(state, new AnimStateEffectCache(part.Owner, state, written.FirstOrDefault(data => data.fxName == name)));
        }
    }

    private void AddSkillEvents()
    {
        foreach (var skill in this.Get<PlayerSkill>().OrNull()?.skills ?? [])
        {
            if (skill.projectile && skill.needReload)
            {
                var show = new AnimStateShowProjectile(skill.projectile.Owner) { time = skill.reloadPointTime };
                AddStateEvent(Names.Hash(skill.reloadStateName), show);
            }
            AddStateEvent(Names.Hash(skill.shootStateName),
                new AnimStateFireSkill(skill.projectile, skill.skillType == WeaponType.Melee ? skill.damagePointTime : 0));
            AddStateEvent(Names.Hash("Aim" + skill.shootStateName[^1..]), new AnimStateAim());
        }
    }
}
