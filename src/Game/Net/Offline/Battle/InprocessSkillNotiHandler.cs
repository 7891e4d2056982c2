/*
 * Looks up the row that the rules left in the room for a shot or an item use, gathers the status,
 * part and skill rows that go with it, and passes them to the notice for its hit type. Nothing is
 * computed here, so the rules must have run before, and a missing fired row throws an
 * Orin2ClientException. The fired row is returned so that the caller can react to a death or start
 * the buff. ForceDead arms a single kill that the next answered row uses up.
 */
namespace Game.Net;

/// <summary>
/// Tells the client of a shot or item use that the rules have computed already, as a battle server would: it finds the computed rows and
/// sends the one notice that fits them.
/// </summary>
public sealed class InprocessSkillNotiHandler(RoomCache room, BattleNotiRpc.Iface notices)
{
    /// <summary>
    /// Used up by whichever row is answered next, no matter who shot or used the item.
    /// </summary>
    private bool forceDead;

    /// <summary>The next shot or item use that is told of kills.</summary>
    public void ForceDead(bool isForced) => forceDead = isForced;

    /// <summary>Answers the computed shot.</summary>
    public c_BattleFiredSkill FireSkill(
        long sourceId, long targetId, int skillId, DateTime fireTime, HitType hitType, HitPoint hitPoint, int colliderId, bool noGroggyShot)
    {
        var fired = LastFired(sourceId, targetId, skillId, hitType, hitPoint, colliderId);
        // Throws if the hit type needs a part that the room does not show as present, even for a
        // monster's shot, whose notice carries no part.
        var part = Part(targetId, hitType, hitPoint);
        var status = Status(targetId);
        var shooter = room.GetPlayer(sourceId) ?? throw Missing($"player {sourceId}");
        var pvpWeakPoint = hitType == HitType.PvpWeak
            ? room.BattlePvpWeakPointList.First(targetId, static (row, id) => row.PlayerId == id)
                ?? throw Missing($"weak point of player {targetId}")
            : null;
        // May be null: a shot without a skill row is still answered, while an item use without its
        // row throws.
        var skill = room.BattlePlayerSkillList.First((sourceId, skillId), static (row, key) => (row.playerId, row.skillId) == key);
        // Stands after the lookups that can throw, so a failed one leaves the forced death armed
        // for the next shot, and before the notices, so the client receives the row with isDead
        // already set.
        ApplyForcedDeath(fired);

        // A monster's shot has one notice for all hit types and must return here, or the switch
        // would tell of it a second time.
        if (shooter.isMonster)
        {
            notices.OnFireSkillM2HTargetOne(sourceId, targetId, skillId, fireTime, hitPoint, hitType, status, fired);
            return fired;
        }

        // The row was found by hitType, so fired.hitType equals the argument. That is why part is
        // never null in the first three cases and pvpWeakPoint is never null in the fourth.
        switch (fired.hitType)
        {
            case HitType.Weak:
                notices.OnFireSkillPveWeakPoint(
                    sourceId, targetId, skillId, fireTime, 0, hitPoint, colliderId, hitType, status, part, fired, fired.FiredParts, skill);
                break;
            case HitType.SkillCancel:
                notices.OnFireSkillPveSkillCancel(
                    sourceId, targetId, skillId, fireTime, 0, hitPoint, colliderId, hitType, status, part, fired, fired.FiredParts, skill);
                break;
            // Besides the breakable part, the open weak point goes along if the shot was aimed at
            // one; it may be null.
            case HitType.DestroyParts:
                notices.OnFireSkillPveBreakableParts(
                    sourceId, targetId, skillId, fireTime, 0, hitPoint, colliderId, hitType, status, part, fired, fired.FiredParts,
                    hitPoint == HitPoint.WeakPoint ? OpenWeakPoint(targetId) : null, skill);
                break;
            case HitType.PvpWeak:
                notices.OnFireSkillPvpWeakPoint(
                    sourceId, targetId, skillId, fireTime, 0, hitPoint, colliderId, hitType, status, pvpWeakPoint, fired, noGroggyShot,
                    skill, false);
                break;
            default:
                notices.OnFireSkillNonParts(
                    sourceId, targetId, skillId, fireTime, 0, hitPoint, colliderId, hitType, status, fired, noGroggyShot, skill, false);
                break;
        }

        return fired;
    }

    /// <summary>Answers the computed item use.</summary>
    public c_BattleFiredSkill UseItem(long sourceId, long targetId, int slotId, DateTime useTime)
    {
        // Items lie in the same list as skills and are found by slot; the row's skillId then leads
        // to the fired row.
        var item = room.BattlePlayerSkillList.First((sourceId, slotId), static (row, key) => (row.playerId, row.slotId) == key)
            ?? throw Missing($"item in slot {slotId} of player {sourceId}");
        // An item's row is expected with HitItem as both type and point and with collider 0; any
        // other values would not match.
        var fired = LastFired(sourceId, targetId, item.skillId, HitType.HitItem, HitPoint.HitItem, 0);
        ApplyForcedDeath(fired);
        notices.OnUseItem(sourceId, targetId, slotId, useTime, Status(targetId), fired, item);
        return fired;
    }

    private void ApplyForcedDeath(c_BattleFiredSkill fired)
    {
        // The flag can only add a death: a row that is dead by the rules stays dead when the flag
        // is off. It is cleared in both cases, so one call of ForceDead kills once.
        fired.isDead |= forceDead;
        forceDead = false;
    }

    private static Orin2ClientException Missing(string what) => new($"The battle has no {what}");

    /// <summary>
    /// Repeated shots can leave several rows with the same six values, so the search takes the last
    /// one. All six must match.
    /// </summary>
    private c_BattleFiredSkill LastFired(long sourceId, long targetId, int skillId, HitType hitType, HitPoint hitPoint, int colliderId) =>
        room.BattleFiredSkillList.Last((sourceId, targetId, skillId, hitType, hitPoint, colliderId),
            static (row, key) => (row.sourceId, row.targetId, row.skillId, row.hitType, row.hitPoint, row.colliderId) == key)
        ?? throw new Orin2ClientException(
            $"Failed to GetLastFiredSkill(). sourceId:{sourceId}, targetId:{targetId}, skillId:{skillId}, "
            + $"hitType:{hitType}, hitPoint:{hitPoint}, colliderId:{colliderId}");

    /// <summary>The part that a shot of this kind has struck; none for most shots.</summary>
    private c_BattlePlayerParts? Part(long targetId, HitType hitType, HitPoint hitPoint) => hitType switch
    {
        HitType.Weak => OpenWeakPoint(targetId) ?? throw Hidden("WeakPoint"),
        HitType.SkillCancel =>
            room.BattleSkillCancelPointList.Last(targetId, static (row, id) => row.playerId == id) ?? throw Hidden("SkillCancelPoint"),
        HitType.DestroyParts =>
            room.BattleBreakablePartsList.First((targetId, hitPoint), static (row, key) => (row.playerId, row.hitPoint) == key)
            ?? throw Missing($"part {hitPoint} of player {targetId}"),
        _ => null,
    };

    private static Orin2ClientException Hidden(string point) =>
        new($"{point} Not Found in roomCache. You may need to hide a skill-cancel UI or a weak-point UI properly");

    /// <summary>
    /// Gives the last active weak point of the player, or null. Part turns that null into an error,
    /// while the notice for a broken part accepts it.
    /// </summary>
    private c_BattlePlayerParts? OpenWeakPoint(long playerId) =>
        room.BattleWeakPointList.Last(playerId, static (row, id) => row.isActive && row.playerId == id);

    private c_BattlePlayerStatus Status(long playerId) =>
        room.BattlePlayerStatusList.First(playerId, static (row, id) => row.playerId == id)
            ?? throw Missing($"status of player {playerId}");
}
