/*
 * Resolves a hit by the point it struck and keeps the weak points and skill cancel points of
 * monsters. ApplyInstantDamage chooses the damage rule, records the result in roomCache and closes
 * the shooter's own cancel point. Breaking the drawn part opens a weak point, which later hits
 * find through ActivePoint. Weak points pile up in their list with at most the newest left open by
 * ActivatePveWeakPoint, whereas a new cancel point replaces the monster's old one.
 */
namespace Rules;

public sealed partial class BattleRuleRunner
{
    /// <summary>Resolves the hit by what it struck. A monster that fires loses the point that could have stopped it.</summary>
    private c_BattleFiredSkill ApplyInstantDamage(ArrowHit hit)
    {
        // Stays null for hits that concern no part, and then nothing goes into
        // BattleFiredPartsList.
        c_BattleFiredParts? firedParts = null;
        var targetId = hit.TargetStatus.playerId;
        // The order of the arms matters. A WeakPoint or SkillCancelPoint hit first looks for an
        // open point; when there is none, the later arm turns it into a Body hit, so a shot at a
        // point that has just closed still does damage.
        var fired = hit.HitPoint switch
        {
            HitPoint.PvpWeak => ApplyPvpWeakPointDamage(hit),
            _ when hit.HitPoint.IsDestroyParts() => ApplyPveDestroyPartsDamage(hit, out firedParts),
            HitPoint.WeakPoint when ActivePoint(roomCache.BattleWeakPointList, targetId) is { } point =>
                BattleRule.ApplyPveWeakPointDamage(hit, point, roomCache, out firedParts),
            HitPoint.SkillCancelPoint when ActivePoint(roomCache.BattleSkillCancelPointList, targetId) is { } point =>
                BattleRule.ApplyPveSkillCancelDamage(hit, point, out firedParts),
            HitPoint.WeakPoint or HitPoint.SkillCancelPoint => BattleRule.ApplyPvpPveNonPartsDamage(hit.At(HitPoint.Body)),
            _ => BattleRule.ApplyPvpPveNonPartsDamage(hit),
        };
        fired.Container = roomCache;
        // Stored before the target's conditions are looked at, because HasRun counts this shot as
        // the last of the target's run.
        roomCache.BattleFiredSkillList.Add(fired);
        if (firedParts is not null) roomCache.BattleFiredPartsList.Add(firedParts);
        TryDeactivatePveSkillCancelPoint(fired.sourceId);
        return fired;
    }

    /// <summary>
    /// Closed points are skipped, and null means that none is open.
    /// </summary>
    private static c_BattlePlayerParts? ActivePoint(List<c_BattlePlayerParts> points, long playerId) =>
        points.Last(playerId, static (point, id) => point.playerId == id && point.isActive);

    /// <summary>
    /// Unlike a monster's points, a missing or closed PvP point does not fall back to the body: the
    /// shot throws.
    /// </summary>
    private c_BattleFiredSkill ApplyPvpWeakPointDamage(ArrowHit hit)
    {
        var point = roomCache.BattlePvpWeakPointList.First((hit.TargetStatus.playerId, hit.HitPoint),
                static (row, key) => (row.PlayerId, row.HitPoint) == key)
            ?? throw new InvalidOperationException($"Weak Point Not Found. HitPoint:{hit.HitPoint}");
        if (point.Status != PvpWeakPointStatus.Active)
            throw new InvalidOperationException($"Fired Weak Point is NOT Active. HitPoint:{hit.HitPoint}");
        return BattleRule.ApplyPvpWeakPointDamage(hit, roomCache);
    }

    /// <summary>One part of the monster, drawn for this battle, opens a weak point when it breaks.</summary>
    private c_BattleFiredSkill ApplyPveDestroyPartsDamage(ArrowHit hit, out c_BattleFiredParts firedParts)
    {
        var part = roomCache.BattleBreakablePartsList.First((hit.TargetStatus.playerId, hit.HitPoint),
                static (row, key) => (row.playerId, row.hitPoint) == key)
            ?? throw new InvalidOperationException($"PlayerParts(Destroy) Not Found. HitPoint:{hit.HitPoint}");
        var fired = BattleRule.ApplyPveDestroyPartsDamage(hit, part, out firedParts);

        var monster = roomCache.GetPlayer(fired.targetId)!.Monster;
        // The drawn index is turned into a hit point at the first part hit that finds it unset,
        // and the result is kept. Index 1 takes the second entry of PartsWeakInUse; a negative
        // index leaves it None.
        if (roomCache.RandomPveWeakInpartsPoint == HitPoint.None && monster is not null && roomCache.RandomPveWeakPoint >= 0)
            roomCache.RandomPveWeakInpartsPoint = monster.PartsWeakInUse.ElementAtOrDefault(roomCache.RandomPveWeakPoint);
        // Both tests are needed: the part must have broken with this hit, and it must be the drawn
        // one. Other parts break without opening a weak point.
        if (firedParts.isPartsBroken && firedParts.hitPoint == roomCache.RandomPveWeakInpartsPoint)
            ActivatePveWeakPoint(new()
            {
                partsIndex = firedParts.partsIndex,
                hitType = HitType.Weak,
                playerId = fired.targetId,
                hitPoint = HitPoint.WeakPoint,
                addDamagePercent = monster!.WeakAddDamage,
            });
        return fired;
    }

    /// <summary>Opens a weak point of a monster and closes the one before.</summary>
    public void ActivatePveWeakPoint(c_BattlePlayerParts part)
    {
        // Comes before the new point is added. The other way round, ActivePoint would find the new
        // point as the last open one and close it at once.
        TryDeactivatePveWeakPoint(part.playerId);
        part.isActive = true;
        roomCache.BattleWeakPointList.Add(part);
        // Raised when the list is already up to date, so that a handler finds the new point in it.
        RuleEvtWeakPointCreate?.Invoke();
    }

    /// <summary>
    /// Answers the point that it closed, or null when none was open. The point stays in the list as
    /// inactive.
    /// </summary>
    public c_BattlePlayerParts? TryDeactivatePveWeakPoint(long playerId)
    {
        var point = ActivePoint(roomCache.BattleWeakPointList, playerId);
        if (point is not null) point.isActive = false;
        return point;
    }

    /// <summary>Opens the point that stops the skill which the monster is casting, in place of its last one.</summary>
    public void ActivatePveSkillCancelPoint(c_BattlePlayerParts part)
    {
        part.isActive = true;
        var points = roomCache.BattleSkillCancelPointList;
        // One entry for each monster: a second point takes the place of the first, open or not,
        // and the list does not grow.
        var place = points.FindIndex(point => point.playerId == part.playerId);
        if (place < 0) points.Add(part);
        else points[place] = part;
        RuleEvtSkillCancelPointCreate?.Invoke();
    }

    /// <summary>Tells of the closed point after every shot of the monster, also when it was closed already.</summary>
    public c_BattlePlayerParts? TryDeactivatePveSkillCancelPoint(long playerId)
    {
        // Does not ask for isActive, unlike ActivePoint, which is why the event is raised for a
        // closed point too. Without an entry, as for a shooter that never had a point, there is no
        // event.
        var point = roomCache.BattleSkillCancelPointList.Last(playerId, static (row, id) => row.playerId == id);
        if (point is null) return null;
        point.isActive = false;
        RuleEvtSkillCancelPointVanish?.Invoke();
        return point;
    }
}
