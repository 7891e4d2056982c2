namespace Game.Tests.Balance;

/// <summary>The monster of a stage, played by its own script.</summary>
internal sealed class StageFight(HeadlessHost host, Archer archer, l_Stage stage, uint seed)
    : Fight(archer, Setup(archer, stage), (BattleMode)(stage.StageMonsterType + 3), seed,
        l_Monster.Find(stage.MonsterId)!.PartsWeakInUse.Any() ? 0 : -1)
{
    /// <summary>A beast fills the view: in whole fights even a clumsy hand misses it with one arrow of twenty.</summary>
    private static readonly (HitPoint At, int Percent)[] OnBeasts =
        [(HitPoint.Head, 8), (HitPoint.Body, 53), (HitPoint.DestroyParts1, 14), (HitPoint.DestroyParts2, 12), (HitPoint.DestroyParts3, 8)];
    private static readonly (HitPoint At, int Percent)[] OnWeakPoint = [(HitPoint.WeakPoint, 35), (HitPoint.Body, 60)];
    private static readonly (HitPoint At, int Percent)[] OnMark = [(HitPoint.SkillCancelPoint, 45), (HitPoint.Body, 50)];

    private readonly l_Monster monster = l_Monster.Find(stage.MonsterId)!;

    /// <summary>The archer hits nothing.</summary>
    public bool IsIdle { get; init; }

    /// <summary>The whole game runs, and turns the clock of the monster's script itself.</summary>
    public bool IsInGame { get; init; }

    public bool HasFallen => Rider.health <= 0;

    /// <summary>The monster's skills that it has wound up, and the colours of its phases.</summary>
    public HashSet<int> Skills { get; } = [];
    public HashSet<int> Phases { get; } = [];

    protected override int SecondsAtMost => stage.TotalTime;

    private static BattleSetup Setup(Archer archer, l_Stage stage)
    {
        var setup = new BattleSetup();
        archer.Join(setup);
        setup.Add(l_Monster.Find(stage.MonsterId)!);
        return setup;
    }

    protected override (HitPoint At, int Percent)[] Aims() =>
        IsIdle ? []
        : monster.SizeType == 2 ? OnRiders
        : Room.BattleSkillCancelPointList.Exists(mark => mark is { isActive: true, curCancelCount: > 0 }) ? OnMark
        : Room.BattleWeakPointList.Exists(point => point.isActive) ? OnWeakPoint
        : monster.PartWeakInUse5 == 1 ? OnFiveParts()
        : OnBeasts;

    /// <summary>Who must break them all takes one after the other.</summary>
    private (HitPoint At, int Percent)[] OnFiveParts() =>
        Room.BattleBreakablePartsList!.Find(part => part.curPartsStatus != BreakablePartsStatus.Broken) is { } next
            ? [(HitPoint.Head, 8), (HitPoint.Body, 47), (next.hitPoint, 40)]
            : OnRiders;

    protected override IEnumerable<int> Attack()
    {
        Room.BattleMultiSlot = [new() { slotId = 1, playerId = ArcherId }];
        new AISystemCEOImpl(Orders.To(Obey)).CreateAISystem(monster.AIScriptName, Rival.playerId, Room);
        BattleAllEvent.FireEvtBattleStart();
        try
        {
            while (true)
            {
                yield return 33;
                host.Run();
                if (!IsInGame) TimeScheduler.I.Run(0.033f);
            }
        }
        finally
        {
            BattleAllEvent.FireEvtDestroyAI();
        }
    }

    protected override void Struck(c_BattleFiredSkill fired)
    {
        var shot = new FiredShot(ArcherId, Rival.playerId, fired.skillId, Now, 0, fired.hitPoint, 0, fired.hitType, Rival, fired, null)
        {
            FiredParts = fired.FiredParts,
        };
        if (fired.hitType == HitType.SkillCancel) BattleAllEvent.FireEvtOnFireSkillPveSkillCancel(shot);
        else if (fired.hitType == HitType.DestroyParts) BattleAllEvent.FireEvtOnFireSkillPveBreakableParts(shot);
        else BattleAllEvent.FireEvtOnFireSkillNonParts(shot);
        BattleAllEvent.FireEvtHit(fired, fired.FiredParts);
    }

    private void Obey(string order, object?[] values)
    {
        switch (order)
        {
            case nameof(IAINotifyHandler.CommandCastSkill) or nameof(IAINotifyHandler.CommandCastSkillTargetAll):
                Skills.Add((int)values[2]!);
                Rules.CastSkill((int)values[2]!, Rival.playerId, ArcherId, Now);
                if (monster.SizeType > 2) Rules.ActivatePveSkillCancelPoint(Mark((int)values[2]!));
                break;
            case nameof(IAINotifyHandler.CommandFireSkill) or nameof(IAINotifyHandler.CommandFireSkillTargetAll):
                Strike((int)values[2]!, (HitPoint)values[5]!);
                Rules.TryDeactivatePveSkillCancelPoint(Rival.playerId);
                break;
            case nameof(IAINotifyHandler.CommandGiveBuff):
                var wearer = (long)values[1]!;
                Run(Rules.MakeBuffOnly(Rival.playerId, wearer, 100, HitPoint.Body, new(wearer, l_Buff.Find((int)values[2]!)!)));
                break;
            case nameof(IAINotifyHandler.CommandRemoveBuffById):
                Run(Rules.RemoveBuffById((long)values[1]!, (int)values[2]!));
                break;
            case nameof(IAINotifyHandler.CommandChangeSkyBox):
                Phases.Add((int)values[0]!);
                break;
        }
    }

    private c_BattlePlayerParts Mark(int skill) => new()
    {
        playerId = Rival.playerId, hitType = HitType.SkillCancel, hitPoint = HitPoint.SkillCancelPoint,
        curCancelCount = monster.CancelParts.Find(place => place.skill == skill)!.cancelCount,
    };
}
