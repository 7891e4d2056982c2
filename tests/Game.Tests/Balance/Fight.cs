namespace Game.Tests.Balance;

/// <summary>How well somebody aims.</summary>
/// <param name="Hits">Where an average player lands 100 arrows.</param>
/// <param name="Aiming">Milliseconds that he looks for his aim before each draw.</param>
internal sealed record Hand(string Name, int Hits, int Aiming)
{
    public static readonly Hand Weak = new("weak", 80, 900), Middling = new("middling", 100, 600), Good = new("good", 115, 450);
}

/// <summary>One battle of an archer by the game's own battle rules and in its own time.</summary>
internal abstract class Fight
{
    /// <summary>Of 100 arrows at another rider, how many find each place; the rest miss.</summary>
    protected static readonly (HitPoint At, int Percent)[] OnRiders = [(HitPoint.Head, 17), (HitPoint.Body, 55)];

    private const int OptionStep = 100;

    private readonly PriorityQueue<Action, DateTime> agenda = new();
    private readonly Dictionary<int, DateTime> ready = [];
    private readonly DateTime start = new(2026, 5, 1, 12, 0, 0);
    private readonly Archer archer;
    private readonly l_Weapon weapon;
    private DateTime now;
    private int fullHealth, rivalStrength, interruptions;

    /// <summary>Arrows of the archer that struck, and blows that he took.</summary>
    public int Hits, Blows;
    public int DamageTaken;

    protected Fight(Archer archer, BattleSetup setup, BattleMode mode, uint seed, int weakPoint = -1)
    {
        (this.archer, weapon, Chance, now) = (archer, archer.Weapon, new(seed), start);
        Room.Take(setup.ForRoom());
        Room.RandomPveWeakPoint = weakPoint;
        Rules = new(Room, mode, new BRRandom((int)seed), () => now);
        Rules.RuleEvtSpecialBuff += ShortenCoolTimes;
        Rules.BattleStart();
        After(OptionStep, PassOptions);
    }

    public Hand Hand { get; init; } = Hand.Middling;
    /// <summary>Of 100, at the end.</summary>
    public int HealthLeft => Math.Max(0, Rider.health) * 100 / fullHealth;
    public double Seconds => (now - start).TotalSeconds;
    public int FullStrength { get; private set; }
    /// <summary>Shares of both sides' first strength that are gone at the end.</summary>
    public double Dealt => 1 - (double)Math.Max(0, Rival.health + Rival.shield) / rivalStrength;
    public double Lost => 1 - (double)Math.Max(0, Rider.health + Rider.shield) / FullStrength;

    protected RoomCache Room { get; } = new();
    protected BattleRuleRunner Rules { get; }
    protected WRandom Chance { get; }
    protected DateTime Now => now;
    protected c_BattlePlayerStatus Rider => Room.BattlePlayerStatusList![0];
    protected c_BattlePlayerStatus Rival => Room.BattlePlayerStatusList![1];
    protected long ArcherId => Rider.playerId;
    protected abstract int SecondsAtMost { get; }

    /// <returns>Whether the archer wins.</returns>
    public bool Play()
    {
        (fullHealth, FullStrength, rivalStrength) = (Rider.health, Rider.health + Rider.shield, Rival.health + Rival.shield);
        using var opponent = Attack().GetEnumerator();
        Follow(Shoot().GetEnumerator());
        Follow(opponent);
        while (Rider.health > 0 && Rival.health > 0 && Seconds < SecondsAtMost && agenda.TryDequeue(out var step, out now)) step();
        return Rival.health <= 0;
    }

    /// <summary>Whether the archer has won a star; null for one that hangs on his aim or choice rather than on the rows.</summary>
    public bool? Meets(StarGoal goal) => goal.Code switch
    {
        ClearRankCode.BattleTime => Seconds < goal.Data,
        ClearRankCode.WinMonsterDamageCount => Room.BattlePlayerList![1].castCount <= goal.Data,
        ClearRankCode.PassLevelWithHPabove => HealthLeft >= goal.Data,
        ClearRankCode.WinNotRunOutSelfAirValue => Rider.shield > 0,
        ClearRankCode.BlockSkillsCount => interruptions >= goal.Data,
        _ => null,
    };

    /// <summary>What the opponent does, as milliseconds until his next step.</summary>
    protected abstract IEnumerable<int> Attack();

    /// <summary>Where the archer's arrows go at this moment.</summary>
    protected abstract (HitPoint At, int Percent)[] Aims();

    /// <summary>An arrow of the archer has landed.</summary>
    protected virtual void Struck(c_BattleFiredSkill fired)
    {
    }

    protected void Strike(int skillId, HitPoint at)
    {
        Rules.FireSkill(skillId, Rival.playerId, ArcherId, now, 0, at, out var fired, out var buff);
        if (!at.IsMissed() && at != HitPoint.None)
            (Blows, DamageTaken) = (Blows + 1, DamageTaken + fired.healthDamage + fired.shieldDamage);
        Run(buff);
    }

    protected HitPoint Draw((HitPoint At, int Percent)[] places)
    {
        var ticket = (int)Chance.Next(0, 100) * 100 / Hand.Hits;
        foreach (var (at, percent) in places)
            if ((ticket -= percent) < 0) return at;
        return HitPoint.MissTopLeft;
    }

    private IEnumerable<int> Shoot()
    {
        for (var magazine = weapon.MaxMAG; ;)
        {
            if (Room.BattlePlayerSkillList!.Find(item => item is { slotId: > 0, skillCount: > 0, isArrow: false }
                && item.playerId == ArcherId && !(ready.GetValueOrDefault(item.skillId) > now) && Needs(item.skillId)) is { } provision)
            {
                ready[provision.skillId] = now.AddMilliseconds(provision.coolTime);
                var isRain = provision.skillId == SkillIds.ArrowRain;
                Rules.UseItem(provision.slotId, ArcherId, isRain ? Rival.playerId : ArcherId, now, out _, out _, out var effect);
                Run(effect);
                // The bow rests until its end.
                if (isRain) yield return l_Buff.Find(BuffIds.ArrowRain)!.ActionTime;
            }
            var skill = Room.BattlePlayerSkillList!.Find(skill => skill is { slotId: > 0, skillCount: > 0, isArrow: true }
                    && skill.playerId == ArcherId && !(ready.GetValueOrDefault(skill.skillId) > now))
                ?? Room.BattlePlayerSkillList[0];
            yield return Hand.Aiming;
            Rules.CastSkill(skill.skillId, ArcherId, Rival.playerId, now);
            if (magazine == weapon.MaxMAG)
            {
                yield return WithOptions(Room.BattlePlayerWeaponList![0].PullingTime, SpOptEffectFunc.PullingTime);
                if (!weapon.SubCategory.IsCrossbowType()) Rules.PullingEnd(ArcherId);
                yield return 50;
            }
            var at = Draw(Aims());
            Rules.FireSkill(skill.skillId, ArcherId, Rival.playerId, now, 0, at, out var fired, out var buff, false, magazine);
            Struck(fired);
            if (fired.FiredParts is { isSkillCancel: true }) interruptions++;
            ready[skill.skillId] = now.AddMilliseconds(skill.coolTime);
            if (!at.IsMissed()) Hits++;
            Run(buff);
            if (--magazine > 0) yield return weapon.ShootDelay + weapon.RapidTime;
            else
            {
                magazine = weapon.MaxMAG;
                yield return weapon.ShootDelay + WithOptions(Room.BattlePlayerWeaponList![0].ReloadTime, SpOptEffectFunc.ReloadTime);
            }
        }
    }

    protected void Run(c_BattleTriggeredBuff? buff)
    {
        if (buff is null) return;
        BattleAllEvent.FireEvtOnFireBuff(new(
            buff.sourceId, buff.targetId, buff.buffId, buff.status, buff.targetId == ArcherId ? Rider : Rival, Rules.ApplyBuff(buff)));
        if (Rules.UpdateBuffState(buff)) After(buff.buffTick, () => Run(buff));
    }

    /// <summary>Food is for who is hurt.</summary>
    private bool Needs(int skillId) => archer.IsHungry || skillId switch
    {
        SkillIds.Dumpling => Rider.health < 0.7 * fullHealth,
        SkillIds.RiceBall => Rider.shield > 0 && Rider.shield < 0.7 * (FullStrength - fullHealth),
        _ => true,
    };

    /// <summary>Special options end, tick and hurry him as they do in the game.</summary>
    private void PassOptions()
    {
        Rules.UpdateSpOption();
        After(OptionStep, PassOptions);
    }

    private int WithOptions(int milliseconds, SpOptEffectFunc function) =>
        milliseconds + milliseconds * SpOptUtility.GetAllPercent(function, ArcherId, Room) / 100;

    private void ShortenCoolTimes(List<SpecialBuffEventItem> changes)
    {
        foreach (var change in changes)
            if (change is { State: SpOptState.Start, Option.Effect.EffectFunc: SpOptEffectFunc.CoolTime }
                && change.Option.PlayerID == ArcherId)
                foreach (var skill in ready.Keys.ToList()) ready[skill] = ready[skill].AddSeconds(-change.Option.Effect.Value);
    }

    private void After(int milliseconds, Action step) => agenda.Enqueue(step, now.AddMilliseconds(milliseconds));

    private void Follow(IEnumerator<int> acts)
    {
        if (acts.MoveNext()) After(acts.Current, () => Follow(acts));
    }
}
