namespace Game.Tests.Balance;

/// <summary>
/// One battle of an archer with a steady, middling hand against the monster of a stage, by the game's own battle rules. The
/// monster keeps the rhythm of its script: riders shoot every few seconds, beasts rest between skills that can be interrupted.
/// </summary>
internal sealed class StageFight
{
    private const long Monster = -1;

    /// <summary>Of 100 arrows, how many find each place; the rest miss.</summary>
    private static readonly (HitPoint At, int Percent)[] OnRiders = [(HitPoint.Head, 17), (HitPoint.Body, 55)];
    private static readonly (HitPoint At, int Percent)[] OnBeasts = [(HitPoint.Head, 8), (HitPoint.Body, 38), (HitPoint.DestroyParts1, 14), (HitPoint.DestroyParts2, 12), (HitPoint.DestroyParts3, 8)];
    private static readonly (HitPoint At, int Percent)[] OnWeakPoint = [(HitPoint.WeakPoint, 35), (HitPoint.Body, 40)];
    private static readonly (HitPoint At, int Percent)[] OnMark = [(HitPoint.SkillCancelPoint, 45), (HitPoint.Body, 35)];

    /// <summary>Milliseconds that the archer looks for his aim before each draw.</summary>
    private const int Aiming = 600;

    private readonly RoomCache room = new()
    {
        BattlePlayerList = [], BattlePlayerAbilityList = [], BattlePlayerStatusList = [], BattlePlayerSkillList = [], BattlePlayerBuffList = [],
        BattlePlayerWeaponList = [], BattlePlayerVehicleList = [], BattleBreakablePartsList = [], BattlePlayerSpecialOptionList = [],
    };
    private readonly PriorityQueue<Action, DateTime> agenda = new();
    private readonly Dictionary<int, DateTime> ready = [];
    private readonly BattleRuleRunner rules;
    private readonly l_Stage stage;
    private readonly l_Monster monster;
    private readonly l_Weapon weapon;
    private readonly WRandom chance;
    private readonly DateTime start = new(2026, 5, 1, 12, 0, 0);
    private DateTime now;

    /// <summary>Arrows of the archer that struck, and blows that he took.</summary>
    public int Hits, Blows;
    public int DamageTaken;

    public StageFight(Archer archer, l_Stage stage, uint seed)
    {
        (this.stage, monster, weapon, chance, now) = (stage, l_Monster.Find(stage.MonsterId)!, archer.Weapon, new(seed), start);
        archer.Join(room);
        room.BattlePlayerList!.Add(new(monster));
        room.BattlePlayerAbilityList!.Add(new() { playerId = Monster, CalcHealth = monster.MaxHP });
        room.BattlePlayerStatusList!.Add(new(monster) { playerId = Monster });
        for (var i = 0; i < 5; i++)
        {
            if (i < 4 && monster.CancelParts[i].skill is not 0 and var skill) room.BattlePlayerSkillList!.Add(new(Monster, skill, i + 1) { MonToChaHeadDmgIncPercent = 100 });
            if (monster.NormalParts[i] is { partsHP: > 0 } part)
                room.BattleBreakablePartsList!.Add(new()
                {
                    playerId = Monster, hitType = HitType.DestroyParts, hitPoint = HitPoint.DestroyParts1 + (byte)i, partsIndex = i + 1,
                    addDamagePercent = part.addDamage, iniPartsHP = part.partsHP, curPartsHP = part.partsHP,
                });
        }
        room.RandomPveWeakPoint = monster.PartsWeakInUse.Any() ? 0 : -1;
        room.UpdateContainer();
        rules = new(room, (BattleMode)(stage.StageMonsterType + 3), new BRRandom((int)seed), () => now);
        rules.BattleStart();
    }

    public double Seconds => (now - start).TotalSeconds;
    public int FullStrength { get; private set; }

    private c_BattlePlayerStatus Rider => room.BattlePlayerStatusList![0];
    private c_BattlePlayerStatus Beast => room.BattlePlayerStatusList![1];
    private bool IsOver => Rider.health <= 0 || Beast.health <= 0 || Seconds >= stage.TotalTime;

    /// <returns>Whether the archer wins.</returns>
    public bool Play()
    {
        FullStrength = Rider.health + Rider.shield;
        Follow(Shoot().GetEnumerator());
        After(monster.SizeType == 2 ? 1000 : 3000, () => Follow(Attack().GetEnumerator()));
        while (!IsOver && agenda.TryDequeue(out var step, out now)) step();
        return Beast.health <= 0;
    }

    private void After(int milliseconds, Action step) => agenda.Enqueue(step, now.AddMilliseconds(milliseconds));

    private void Follow(IEnumerator<int> acts)
    {
        if (acts.MoveNext()) After(acts.Current, () => Follow(acts));
    }

    /// <summary>What the archer does, as milliseconds until his next step.</summary>
    private IEnumerable<int> Shoot()
    {
        for (var magazine = weapon.MaxMAG; ;)
        {
            var skill = room.BattlePlayerSkillList!.Find(skill => skill is { playerId: Archer.Id, slotId: > 0, skillCount: > 0 } && !(ready.GetValueOrDefault(skill.skillId) > now))
                ?? room.BattlePlayerSkillList[0];
            yield return Aiming;
            rules.CastSkill(skill.skillId, Archer.Id, Monster, now);
            if (magazine == weapon.MaxMAG) yield return room.BattlePlayerWeaponList![0].PullingTime + 50;
            var at = Aim();
            rules.FireSkill(skill.skillId, Archer.Id, Monster, now, 0, at, out _, out var buff, false, magazine);
            ready[skill.skillId] = now.AddMilliseconds(skill.coolTime);
            if (!at.IsMissed()) Hits++;
            Run(buff);
            if (--magazine > 0) yield return weapon.ShootDelay + weapon.RapidTime;
            else
            {
                magazine = weapon.MaxMAG;
                yield return weapon.ShootDelay + room.BattlePlayerWeaponList![0].ReloadTime;
            }
        }
    }

    private HitPoint Aim()
    {
        var places = monster.SizeType == 2 ? OnRiders
            : room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 }) ? OnMark
            : room.BattleWeakPointList.Exists(point => point.isActive) ? OnWeakPoint
            : OnBeasts;
        var ticket = (int)chance.Next(0, 100);
        foreach (var (at, percent) in places)
            if ((ticket -= percent) < 0) return at;
        return HitPoint.MissTopLeft;
    }

    /// <summary>What the monster does, as milliseconds until its next step.</summary>
    private IEnumerable<int> Attack()
    {
        var isRider = monster.SizeType == 2;
        while (true)
        {
            var isLow = Beast.health * 4 <= monster.MaxHP;
            var slot = isRider ? 0 : isLow ? 3 : (int)chance.Next(0, 3);
            var (skill, cancel) = (monster.CancelParts[slot].skill, monster.CancelParts[slot].cancelCount);
            rules.CastSkill(skill, Monster, Archer.Id, now);
            c_BattlePlayerParts? mark = null;
            if (!isRider) rules.ActivatePveSkillCancelPoint(mark = new() { playerId = Monster, hitType = HitType.SkillCancel, hitPoint = HitPoint.SkillCancelPoint, curCancelCount = cancel });
            yield return Math.Max(500, l_Skill.Find(skill)!.CastingTime * 1000);
            if (mark is null || mark.curCancelCount > 0)
            {
                var hits = !isRider || chance.Next(1, 101) <= (isLow ? 85 : 70);
                rules.FireSkill(skill, Monster, Archer.Id, now, 0, hits ? HitPoint.Body : HitPoint.None, out var fired, out var buff);
                if (hits) (Blows, DamageTaken) = (Blows + 1, DamageTaken + fired.healthDamage + fired.shieldDamage);
                Run(buff);
            }
            yield return isRider ? 3500 : isLow ? 6250 : 9250;
        }
    }

    private void Run(c_BattleTriggeredBuff? buff)
    {
        if (buff is null) return;
        rules.ApplyBuff(buff);
        if (rules.UpdateBuffState(buff)) After(buff.buffTick, () => Run(buff));
    }
}
