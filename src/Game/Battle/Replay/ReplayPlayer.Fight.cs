namespace Game.Battle;

using EUiKind = ReplayManager.EUiKind;

public sealed partial class ReplayPlayer
{
    /// <summary>Seconds that a touch waits for the weapon, whose states change on frames of their own.</summary>
    private const float Patience = 0.5f;

    private bool isFighting;
    private double fightBegan;
    private cRecordFrame? shown;
    private RidePose pose;

    /// <summary>While a recorded touch shoots: what came of it. None for a shot that was refused, or came too late to count.</summary>
    public (c_BattleFiredSkill Fired, HitPoint Zone, int Collider)? Shot { get; private set; }

    /// <summary>The film is over. Others may have been awaited longer that day: the fight will begin where it began then.</summary>
    public void RideUp(float secondsToFight)
    {
        if (NextFrame() is not { Pose: { HasPath: true } first } || BattleField.I.pathController is var path && !path) return;
        path.splineInterpolator.PassIn(secondsToFight, first.PathPosition);
    }

    public void BeginFight()
    {
        while (!IsAtEnd && records[next] is not cRecordTag) Tell(records[next++]);
        (isFighting, fightBegan) = (true, Clock.Now);
        SimpleToastPopup.Tell(UI_MESSAGE.ReplayPlaying);
    }

    /// <summary>The last arrow has landed a moment sooner than it did.</summary>
    public void EndFight()
    {
        Stop();
        while (!IsAtEnd) Tell(records[next++]);
    }

    /// <summary>False while the eyes are not the recording's.</summary>
    public bool ShowPose()
    {
        if (!isFighting || shown is null) return false;
        pose.Show();
        return true;
    }

    /// <summary>That day the player shot so soon. What breaks his aim now has come a moment early: then it came too late.</summary>
    public bool ShootsWithin(float seconds)
    {
        var (latest, hasShot) = (Clock.Since(fightBegan) + seconds, false);
        foreach (var record in records.Skip(next))
        {
            hasShot |= record is cRecordTouchInput { Ui: EUiKind.BowRelease or EUiKind.CrossBow, Argument: not 0 };
            if (record is cRecordFrame { Time: var time } && (hasShot || time > latest)) return hasShot && time <= latest;
        }
        return hasShot;
    }

    private static bool IsWeaponReady(EUiKind ui) => ui switch
    {
        EUiKind.BowPull => BattleUIManager.I.ArrowLoader is UIArrowLoaderBow { CanDraw: true },
        EUiKind.CrossBow => PlayerManager.I.RepPlayer is TheLocalCrossbow { CanFire: true },
        _ => true,
    };

    private void PlayFight()
    {
        var now = Clock.Since(fightBegan);
        var coming = NextFrame();
        for (; coming?.Time <= now && PlayUpTo(coming, now); coming = NextFrame()) shown = coming;
        if (coming is null) PlayUpTo(null, now);
        if (shown is null) return;
        pose = coming?.Time > shown.Time
            ? RidePose.Between(shown.Pose, coming.Pose, Math.Min(1, (now - shown.Time) / (coming.Time - shown.Time)))
            : shown.Pose;
        ShowPose();
    }

    private cRecordFrame? NextFrame()
    {
        for (var i = next; i < records.Count; i++)
            if (records[i] is cRecordFrame frame) return frame;
        return null;
    }

    /// <summary>False when a touch has to wait, or the records end first.</summary>
    private bool PlayUpTo(cRecordFrame? frame, float now)
    {
        while (!IsAtEnd)
        {
            var record = records[next];
            if (record is cRecordTouchInput early && !IsWeaponReady(early.Ui) && now - frame?.Time < Patience) return false;
            next++;
            if (record is cRecordFrame) return true;
            if (record is cRecordTouchInput touch) Touch(touch);
            else Tell(record);
        }
        return false;
    }

    private void Touch(cRecordTouchInput touch)
    {
        var controls = BattleUIManager.I;
        if (touch.Ui is EUiKind.BowRelease or EUiKind.CrossBow) Shot = FindShot(touch.Argument);
        if (touch.Ui is EUiKind.BowPull or EUiKind.BowRelease)
            controls.InvokeInputByReplay(touch.Ui == EUiKind.BowPull ? EUiKind.Sound_Pick : EUiKind.Sound_Click, 0);
        controls.InvokeInputByReplay(touch.Ui, touch.Argument);
        Shot = null;
    }

    private (c_BattleFiredSkill, HitPoint, int)? FindShot(int id)
    {
        foreach (var notice in records.Skip(next).OfType<cRecordNotiPacket>())
        {
            (c_BattleFiredSkill Fired, HitPoint, int)? shot = notice.Packet switch
            {
                BattleNotiRpc.OnFireSkillNonParts_args told => (told.FiredSkill, told.HitPoint, told.ColliderId),
                BattleNotiRpc.OnFireSkillPvpWeakPoint_args told => (told.FiredSkill, told.HitPoint, told.ColliderId),
                _ => null,
            };
            if (shot?.Fired is { } fired && Cache.Room.IsMe(fired.sourceId) && (int)fired.skillInstanceId == id) return shot;
        }
        return null;
    }
}
