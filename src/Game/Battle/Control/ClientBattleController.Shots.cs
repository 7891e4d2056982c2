namespace Game.Battle;

using EUiKind = ReplayManager.EUiKind;

/// <summary>The player's shots, resolved here at once by the server's own rules, so that the arrow flies without waiting.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>Tells the server that the bow is fully drawn.</summary>
    public void SendMaxzoomRpc() => Send(() => Rpc.I.BattleRpc.PullingEnd(roomCache.MyPlayerId, 100));

    private TheBasePlayer MyActor => PlayerManager.I.GetPlayerSurely(roomCache.MyPlayerId);

    private void SkillSlot_OnSkillActive(int slotIndex) => Guard(() =>
    {
        var me = roomCache.MyPlayerId;
        if (SkillIn(slotIndex) is not { } skill)
        {
            BattleLog.LogError("Player {0} has nothing in slot {1}", me, slotIndex);
            return;
        }
        ReplayManager.I.RecordTouch(EUiKind.Arrow, slotIndex);
        roomCache.lastLoadedSkillId = skill.skillId;
        MyActor.OnLoadSkill(skill.slotId, CastIfNeeded);
    });

    private void BowTrigger_OnPull()
    {
        ReplayManager.I.RecordTouch(EUiKind.BowPull);
        GameManager.I.IsPulling = true;
        CastImpl();
    }

    /// <summary>Once a blow has broken off the draw, the rules would count a shot that nobody sees.</summary>
    private void BowTrigger_OnRelease()
    {
        GameManager.I.IsPulling = false;
        if (PlayerManager.I.RepPlayer is TheLocalBow { IsDrawn: true }) Fire(EUiKind.BowRelease);
    }

    /// <returns>False while no bolt is ready: the rules would count a shot that nobody sees.</returns>
    public bool CrossbowTrigger_OnTouch(bool needsRecording)
    {
        if (PlayerManager.I.RepPlayer is not TheLocalCrossbow { CanFire: true }) return false;
        Fire(EUiKind.CrossBow);
        return true;
    }

    /// <summary>A shot that the rules refuse never leaves. The player is told without a box, since the fight goes on.</summary>
    private void Fire(EUiKind touch)
    {
        try
        {
            if (ReplayManager.I.Player is { } replay) FireRecorded(replay);
            else FireImpl(touch);
        }
        catch (Exception e)
        {
            HandleException(e);
            ReplayManager.I.RecordTouch(touch);
            PlayerManager.I.RepPlayer?.BreakOffShot();
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.BattleShotFailed));
        }
    }

    private void CastIfNeeded(bool isNeeded)
    {
        if (isNeeded) CastImpl();
    }

    private void CastImpl()
    {
        try
        {
            if (roomCache.lastLoadedSkillId == 0) throw new Orin2ClientException("No Loaded Skill.");
            var now = Clock.Played;
            var cast = battleRuleRunner!.CastSkill(roomCache.lastLoadedSkillId, roomCache.MyPlayerId, roomCache.Enemy!.playerId, now);
            var skill = cast.Skill!;
            Send(() => Rpc.I.BattleRpc.CastSkill(cast.sourceId, cast.targetId, cast.skillId, now, (int)skill.CastingTime));
            MyActor.OnCast(cast.sourceId, [cast.targetId], cast.skillId, skill.CastingTime, skill.AnimationGroupName,
                BattleUIManager.I.ForceShot);
        }
        catch (Exception e)
        {
            BattleUIManager.I.ArrowLoaderInActive();
            BattleUIManager.I.PullingEnd();
            BattleUIManager.I.ArrowLoaderActive();
            HandleException(e);
        }
    }

    private void FireImpl(EUiKind touch)
    {
        var (now, me, enemy) = (Clock.Played, roomCache.Me!, roomCache.Enemy!);
        var skillId = roomCache.lastLoadedSkillId;
        if (roomCache.BattlePlayerSkillList!.Find(row => row.playerId == me.playerId && row.skillId == skillId) is not { } skill) return;
        if (skillId != WorkaroundUtil.GetDefaultSkillId())
            AchievementUtil.IncreaseBattleAchievement(AchievementCode.UseCharacteristicSkills);

        var (target, isNogroggy) = TakeAim();
        battleRuleRunner!.FireSkill(skillId, me.playerId, enemy.playerId, now, target.ColliderIndex, target.HitPointResult,
            out var fired, out _,
            // A server elsewhere counts the shots without a daze; inside the program no other rules run.
            isNogroggy && Rpc.I.IsLocalBattleRule, roomCache.arrowCount);
        ReplayManager.I.RecordTouch(touch, (int)fired.skillInstanceId);
        target.FiredSkillList = [fired];
        BattleAllEvent.FireEvtBeforeFire(fired);
        Watch(target);

        // The kind of the hit travels in the place of the draw time: a server inside the program finds the resolved shot by it.
        var calls = Rpc.I.BattleRpc;
        Action<long, long, int, DateTime, int, HitPoint, int, int, bool> tell = PayFor(skill) ? calls.FireSkillOnCost : calls.FireSkill;
        Send(() => tell(me.playerId, enemy.playerId, fired.skillId, now, (int)fired.hitType, target.HitPointResult,
            target.ColliderIndex, roomCache.arrowCount, isNogroggy));
        MyActor.OnFire(fired, target, CastIfNeeded);
        roomCache.DecArrowCount();
    }

    /// <summary>The arrow flies where the crosshair is, unless that is a hair beside what it struck then.</summary>
    private void FireRecorded(ReplayPlayer replay)
    {
        if (replay.Shot is not var (fired, zone, collider))
        {
            PlayerManager.I.RepPlayer?.BreakOffShot();
            return;
        }
        var (target, _) = TakeAim();
        if (target.HitPointResult != zone)
        {
            target.Anchor.OrNull()?.Owner.Destroy();
            target = ProjectileUtil.CreateTargetInfo(fired.sourceId, fired.targetId, collider, zone, fired);
        }
        Store(fired);
        target.FiredSkillList = [fired];
        BattleAllEvent.FireEvtBeforeFire(fired);
        MyActor.OnFire(fired, Watch(target), CastIfNeeded);
        roomCache.DecArrowCount();
    }

    /// <summary>Right after a blow to the head he still hits what he aimed at before.</summary>
    private static (ArrowTargetInfo Target, bool IsNogroggy) TakeAim()
    {
        var game = GameManager.I;
        if (!game.nogroggyPossible) return (AimUtil.Aim(), false);
        EffectPlayer.I.StartHUDEffect(WorkaroundUtil.NogroggyShot);
        CameraEffect.I.RecorverShake();
        game.StopRoutine(game.NogroggyCoroutine);
        game.nogroggyPossible = false;
        return (game.NogroggyTargetInfo ?? AimUtil.Aim(), true);
    }

    private c_BattlePlayerSkill? SkillIn(int slotId) =>
        roomCache.BattlePlayerSkillList.First((roomCache.MyPlayerId, slotId), static (row, key) => (row.playerId, row.slotId) == key);
}
