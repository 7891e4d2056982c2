namespace Game.Net;

/// <summary>What the cheats mean in a battle that the program leads. Of allies they know nothing, and skills keep their limits.</summary>
public abstract partial class InprocessBattleServer : CheatBattleRpc.Iface
{
    /// <summary>Nobody falls who has so much.</summary>
    private const int Endless = 999_999;

    /// <summary>The health and shield of those who cannot fall now, as they were at most.</summary>
    private readonly Dictionary<long, (int Health, int Shield)> immortals = [];

    public enum Side { Me, Enemy }
    public enum Outcome { Loss, Win }
    public enum Gauge { Full, Half, Last }

    public void SendCheatBattleImmortal(int whom, bool onImmortal)
    {
        var player = PlayerOf(whom);
        if (onImmortal == immortals.ContainsKey(player.playerId)) return;
        var most = player.Ability!;
        if (onImmortal) immortals[player.playerId] = (most.CalcHealth, most.CalcShield);
        (most.CalcHealth, most.CalcShield) = onImmortal ? (Endless, Endless) : immortals[player.playerId];
        if (!onImmortal) immortals.Remove(player.playerId);
        Fill(player, most.CalcHealth, most.CalcShield);
    }

    public void SendCheatBattleEnd(int type) => NotifyBattleEndByPlayerDead(Known<Outcome>(type) == Outcome.Win);

    public void SendCheatBattleWithOutTimeOut()
    {
        if (UIManager.I.GetScene<BattleSceneUI>() is var screen && screen) screen.BattleTimer.TutorialEndlessTime();
    }

    public void SendCheatBattleSetUserGauge(int whom, int type)
    {
        var player = PlayerOf(whom);
        var most = player.Ability!;
        var (health, shield) = Known<Gauge>(type) switch
        {
            Gauge.Full => (most.CalcHealth, most.CalcShield),
            Gauge.Half => (most.CalcHealth / 2, most.CalcShield / 2),
            _ => (1, 0),
        };
        Fill(player, health, shield);
    }

    private c_BattlePlayer PlayerOf(int whom) =>
        (Known<Side>(whom) == Side.Me ? Room.Me : Room.Enemy) ?? throw Refusal.Of(ContentsErrorCode.UnknownUser);

    private static T Known<T>(int number) where T : struct, Enum
    {
        var value = (T)(object)number;
        Refusal.Require(Enum.IsDefined(value));
        return value;
    }

    /// <summary>The bars hear of it as of a buff that heals.</summary>
    private static void Fill(c_BattlePlayer player, int health, int shield)
    {
        var state = player.Status!;
        var change = new c_BattleFiredBuff
        {
            targetHealth = health, targetShield = shield, healthDamage = state.health - health, shieldDamage = state.shield - shield,
        };
        (state.health, state.shield) = (health, shield);
        if (UIManager.I.GetScene<BattleSceneUI>() is var screen && screen) screen.UpdateBuffState(player.playerId, change, player.playerId);
    }
}
