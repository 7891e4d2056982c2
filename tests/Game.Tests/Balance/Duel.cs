namespace Game.Tests.Balance;

/// <summary>An arena match with one of the opponents of beginner.json, in the rhythm of the script that plays him.</summary>
internal sealed class Duel(Archer archer, OfflineContent.Opponent opponent, uint seed) : Fight(archer, Setup(archer, opponent), BattleMode.PvP, seed)
{
    private static readonly HitPoint[] Places = [HitPoint.Head, HitPoint.Body, HitPoint.HorseHead, HitPoint.HorseBody, HitPoint.PvpWeak];

    protected override int SecondsAtMost => 180;

    private static BattleSetup Setup(Archer archer, OfflineContent.Opponent opponent)
    {
        var setup = new BattleSetup();
        archer.Join(setup);
        new Archer(opponent.Body, opponent, -1).Join(setup, 2);
        return setup;
    }

    protected override (HitPoint At, int Percent)[] Aims() => OnRiders;

    protected override IEnumerable<int> Attack()
    {
        var weapon = Room.BattlePlayerWeaponList![1];
        var isBow = weapon.weaponCategory <= ItemSubCategory.LongBow;
        var skills = new Queue<int>(Room.BattlePlayerSkillList!.Where(skill => skill.playerId == Rival.playerId && skill.slotId > 0).Select(skill => skill.skillId));
        (HitPoint At, int Percent)[] places = [.. Places.Zip(opponent.Hits, (at, percent) => (at, percent * opponent.Accuracy / 100))];
        for (var magazine = weapon.MaxMag; ;)
        {
            var skill = skills.Count > 0 && Chance.Next(1, 101) <= 30 ? skills.Dequeue() : 20002;
            Rules.CastSkill(skill, Rival.playerId, Archer.Id, Now);
            yield return weapon.PullingTime + (isBow ? (int)Chance.Next(500, 1501) : 0);
            var at = Draw(places);
            Strike(skill, at != HitPoint.PvpWeak || Room.BattlePvpWeakPointList!.Exists(point => point is { PlayerId: Archer.Id, Status: PvpWeakPointStatus.Active }) ? at : HitPoint.Body);
            if (!isBow && --magazine > 0) yield return 200;
            else
            {
                magazine = weapon.MaxMag;
                yield return weapon.ReloadTime + (int)Chance.Next(300, 1501);
            }
            // The script looks around once a second.
            yield return 1000 - Now.Millisecond;
        }
    }
}
