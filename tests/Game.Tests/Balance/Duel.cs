namespace Game.Tests.Balance;

/// <summary>An arena match with one of the opponents of beginner.json, played by the bot's own script.</summary>
internal sealed class Duel(HeadlessHost host, Archer archer, OfflineContent.Opponent opponent, uint seed)
    : Fight(archer, Setup(archer, opponent), BattleMode.PvP, seed)
{
    private const int StepMs = 100;

    private static readonly (HitPoint At, int Percent)[] OnWeakPoint = [(HitPoint.PvpWeak, 25), (HitPoint.Head, 10), (HitPoint.Body, 37)];

    private readonly int luck = (int)seed;

    /// <summary>Behind a broken shield he aims at the spot that it has bared.</summary>
    public bool SeeksWeakPoint { get; init; }
    public int Longest { get; init; } = l_SystemVariable.GetData<int>("LeaguePlayTime");
    /// <summary>The archer's first hit was enough for his rival's shield.</summary>
    public bool BrokeShieldAtOnce { get; private set; }

    protected override int SecondsAtMost => Longest;

    private static BattleSetup Setup(Archer archer, OfflineContent.Opponent opponent)
    {
        var setup = new BattleSetup();
        archer.Join(setup);
        setup.AddBot(OfflineOutfitter.MakeOpponent(opponent), 2, opponent, Archer.Id);
        return setup;
    }

    protected override (HitPoint At, int Percent)[] Aims() =>
        SeeksWeakPoint && Room.BattlePvpWeakPointList!
            .Exists(point => point.PlayerId == Rival.playerId && point.Status == PvpWeakPointStatus.Active)
            ? OnWeakPoint
            : OnRiders;

    protected override IEnumerable<int> Attack()
    {
        // The bot's script asks for luck without a seed: with what earlier duels have left of it, one changed rider would move them all.
        StaticState.Seed(luck);
        new AISystemCEOImpl(Orders.To(Obey)).CreateAISystem(nameof(Bot00001), Rival.playerId, Room);
        BattleAllEvent.FireEvtBattleStart();
        try
        {
            while (true)
            {
                yield return StepMs;
                host.Run(3);
                TimeScheduler.I.Run(StepMs / 1000f);
            }
        }
        finally
        {
            BattleAllEvent.FireEvtDestroyAI();
        }
    }

    protected override void Struck(c_BattleFiredSkill fired)
    {
        BrokeShieldAtOnce |= Hits == 0 && fired.isShieldBreak;
        BattleAllEvent.FireEvtOnFireSkillNonParts(
            new(ArcherId, Rival.playerId, fired.skillId, Now, 0, fired.hitPoint, 0, fired.hitType, Rival, fired, null));
    }

    private void Obey(string order, object?[] values)
    {
        switch (order)
        {
            case nameof(IAINotifyHandler.CommandCastSkill):
                Rules.CastSkill((int)values[2]!, Rival.playerId, ArcherId, Now);
                break;
            case nameof(IAINotifyHandler.CommandFireSkill):
                var isOpen = Room.BattlePvpWeakPointList!
                    .Exists(point => point is { PlayerId: Archer.Id, Status: PvpWeakPointStatus.Active });
                var aimed = values[5] is HitPoint.PvpWeak && !isOpen ? HitPoint.Body : (HitPoint)values[5]!;
                Strike((int)values[2]!, InprocessAINotifyHandler.Deceive(aimed, Rider));
                break;
            case nameof(IAINotifyHandler.CommandUseItem):
                Rules.UseItem((int)values[2]!, Rival.playerId, Rival.playerId, Now, out _, out _, out var buff);
                Run(buff);
                break;
        }
    }
}
