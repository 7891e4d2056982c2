using System.Runtime.CompilerServices;

namespace Game.Battle;

/// <summary>What a battle tells its actors. Most care for a few of these only.</summary>
public abstract partial class TheBasePlayer
{
    /// <summary>Once a frame while the fight goes on.</summary>
    public abstract void Update();

    /// <summary>The opening begins.</summary>
    public virtual void OnBattleEntry() { }
    public virtual void OnBattleStart() { }
    public virtual void OnBattleEnd() { }
    /// <summary>The battle is left, and the actor with it.</summary>
    public virtual void OnReset() { }

    public virtual void OnBattleStartCutSceneStart() { }
    public virtual void OnBattleStartCutSceneEnd() { }
    public virtual void OnBattleEndCutSceneStart() { }
    public virtual void OnBattleEndCutSceneEnd() { }

    /// <summary>The rider gets off the mount, in a cut scene.</summary>
    public virtual void UnLinkPlayerOnSaddle() { }

    /// <param name="onTimeOut">Whoever cannot hold the skill any longer calls it.</param>
    public virtual void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut) =>
        throw Unable();

    /// <param name="onReadyToCast">Hears whether the next arrow has to be cast at once.</param>
    public virtual void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast) => throw Unable();

    /// <summary>One shot at several targets, with what it does to each.</summary>
    public virtual void OnFire(List<c_BattleFiredSkill> firedSkills, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast) =>
        throw Unable();

    /// <summary>The skill lies on the bow now.</summary>
    /// <param name="onComplete">Hears whether it has to be cast at once.</param>
    public virtual void OnLoadSkill(int slotId, Action<bool>? onComplete) => throw Unable();

    /// <summary>An arrow landed here; what it did is not confirmed yet.</summary>
    public virtual void OnHitNonSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId,
        ColorVal4? hitcolor, Vec3 hitdir)
    { }

    /// <summary>The confirmed outcome of an arrow that landed here.</summary>
    public virtual void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    { }

    public virtual void OnHitSyncMissed(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo) { }

    public virtual void OnUseItem(c_BattleFiredSkill firedSkill, c_BattlePlayerSkill playerSkill) => throw Unable();
    public virtual void OnHitItem(c_BattleFiredSkill firedSkill) => throw Unable();

    /// <param name="targetInfo">None for a buff that came without an arrow.</param>
    public virtual void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo,
        List<SkillFunction> listSkillFunc) =>
        throw Unable();

    /// <summary>One tick of a special option's effect.</summary>
    public virtual void OnSpecialOption(int targetHelath, int healthDamage, int targetShield, int shieldDamage, bool shieldBreak) { }

    /// <param name="playerID">Whose option it is.</param>
    public virtual void SpecialOptionEffect(string effectName, int specialOptionID, long playerID, long skillInstanceID) { }

    /// <summary>An item takes the shooter out of play until <see cref="RevertState"/>.</summary>
    public virtual void TrySkillCancel() { }
    public virtual void RevertState() { }

    public virtual void OnPlayerDead(long skillInstanceId) { }
    public virtual void OnPlayerRevival(long playerId, int curHealth, int curShield) { }

    // A rider's decoy comes out and goes; both of them hear of it.
    public virtual void OnSummonStart() { }
    public virtual void OnSummonEnd() { }

    // One of a pack breaks away, ahead or behind, and joins it again.
    public virtual void TriggerIdleRunSprint() { }
    public virtual void TriggerIdleRunSlow() { }
    public virtual void TriggerIdleRun() { }

    // Only great monsters have marks, parts and moods.
    public virtual void OnShowSkillCancelPoint(c_BattlePlayerParts parts) => throw Unable();
    public virtual void OnHideSkillCancelPoint(c_BattlePlayerParts parts) => throw Unable();
    public virtual void OnShowWeakPoint(int index) => throw Unable();
    public virtual void OnHideWeakPoint(int index) => throw Unable();
    public virtual void DoSkillCancel(long skillInstanceId, ArrowTargetInfo targetInfo) { }
    public virtual void DoBreakParts(HitPoint hitpoint, BreakablePartsStatus breakablePartsStatus) { }
    public virtual void DoStun(int stunLoopTime) { }
    public virtual void DoAngry() { }
    public virtual void DoChangeMonsterSpeed(int percentRate) { }

    /// <summary>A call that this kind of actor never gets in a sound battle.</summary>
    private NotSupportedException Unable([CallerMemberName] string operation = "") => new($"{GetType().Name}: {operation}");
}
