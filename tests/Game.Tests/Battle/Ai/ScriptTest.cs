/*
 * Sets up what a monster script needs to run: a room with two riders and a monster, small skill
 * and monster tables, and a recorder for its orders. Begin writes the monster's table row, hands
 * the script to Lead, and Lead connects the recorder and fires the battle start. After that time
 * moves only through Pass, or through whatever else a test runs itself. Dispose ends the scripts
 * before the base class cleans up.
 */
namespace Game.Tests.Battle.Ai;

/// <summary>Monsters in a battle without rules: tests say what happens, and see what the scripts order.</summary>
public abstract class ScriptTest : GameTest
{
    /// <summary>
    /// The riders' ids equal their slotIds in the room, while the monster has an id but no slot.
    /// </summary>
    protected const long Monster = -1, Anna = 1, Bela = 2;
    protected const string Cast = "CommandCastSkill", Fire = "CommandFireSkill";

    protected readonly List<(string Order, object?[] Values, double Time)> orders = [];
    /// <summary>
    /// Tests reach into the status list by index: 0 is Anna, 1 is Bela and 2 is the monster.
    /// </summary>
    protected readonly RoomCache room = new()
    {
        BattlePlayerList =
            [new() { playerId = Anna }, new() { playerId = Bela }, new() { playerId = Monster, isMonster = true, monsterId = 1 }],
        BattleMultiSlot = [new() { slotId = 1, playerId = Anna }, new() { slotId = 2, playerId = Bela }],
        BattlePlayerStatusList = [Strength(Anna, 1000), Strength(Bela, 1000), Strength(Monster, 1000)],
    };
    /// <summary>
    /// Runs after each order has been written down. A test replaces it to make orders fail.
    /// </summary>
    protected Action<string> carryOut = static _ => { };

    protected ScriptTest()
    {
        // Ids 1 to 4 are the skills that Begin hands to the monster, all with the same wind-up of
        // 2 seconds.
        l_Skill.List = [.. Enumerable.Range(1, 4).Select(id => new l_Skill { Id = id, CastingTime = 2 })];
        l_SystemVariable.List = [.. new[] { SystemVariable.AggoPointNormalDamagePercent, SystemVariable.AggoPointSkillDamagePercent }
            .Select(id => new l_SystemVariable { Id = (int)id, Code = id.ToString(), Data = "100", Type = "int" })];
        // The variables are cached from the list, so the list has to be filled first.
        l_SystemVariable.TryCache(true);
        room.BattlePlayerList!.ForEach(player => player.Container = room);
    }

    public override void Dispose()
    {
        // The events are static, so a script left listening could act in the next test.
        BattleAllEvent.FireEvtDestroyAI();
        base.Dispose();
    }

    protected AIMonsterBehavoiur Begin(string script, int size) => Begin((AIMonsterBehavoiur)AIScripts.Create(script)!, size);

    protected AIMonsterBehavoiur Begin(AIMonsterBehavoiur script, int size = 2)
    {
        l_Monster.List = [new() { Id = 1, MaxHP = 1000, SizeType = size }];
        // Slots 0 to 3 get skills 1 to 4, so the skill id in an order tells which slot was used.
        for (var slot = 0; slot < 4; slot++) l_Monster.List[0].CancelParts[slot].skill = slot + 1;
        Lead(script, Monster);
        return script;
    }

    protected void Lead(AIBaseBehaviour script, long playerId)
    {
        new AISystemCEOImpl(Orders.To((order, values) =>
        {
            orders.Add((order, values, Clock.Now));
            carryOut(order);
        })).Lead(script, playerId, room);
        // Comes after Lead, or the new script would miss its own start.
        BattleAllEvent.FireEvtBattleStart();
    }

    protected void Pass(float seconds)
    {
        // Thirty steps make a second and a started step counts whole: 1.5 seconds are 45 steps,
        // 0.05 seconds are 2, and zero is none.
        for (var frames = seconds * 30; frames > 0; frames--)
        {
            Host.Run();
            TimeScheduler.I.Run(Clock.FrameTime);
        }
    }

    protected static FiredShot Shot(long source, int health, c_BattleFiredParts parts) =>
        new(source, Monster, 1, Clock.Local, 0, HitPoint.SkillCancelPoint, 0, HitType.SkillCancel, Strength(Monster, health), new(), new())
        {
            FiredParts = parts, Parts = new(),
        };

    protected static c_BattlePlayerStatus Strength(long player, int health) => new() { playerId = player, health = health };
}
