/*
 * Lets a developer direct the running battle by keys and buttons. Work takes the slot keys from
 * the player, reads the Shift and number keys, and hands them to Attack, which plays the enemy
 * through the offline proxy, or to Choose, which works the player's own skill bar. Fill draws the
 * page and sends most wishes as console commands. Outside a fight Work does nothing, and Fill only
 * tells how to start one and clears the marks. OnClosed gives the keys back.
 */
namespace Game.Developer;

using static InprocessBattleServer;

/// <summary>A developer's hand in the running fight. While it is open, its keys are not the player's: the mouse draws the bow.</summary>
public sealed class OfflineProxyBattleTool : DeveloperPanel
{
    /// <summary>How long ago the enemy has drawn, when he casts and fires at once.</summary>
    private static readonly TimeSpan pullingTime = TimeSpan.FromSeconds(1);
    /// <summary>
    /// The place in each array is the number passed on: D1 is enemy skill 0, D6 is slot 0, D0 is
    /// slot 4.
    /// </summary>
    private static readonly Key[] shots = [Key.D1, Key.D2, Key.D3, Key.D4, Key.D5], slots = [Key.D6, Key.D7, Key.D8, Key.D9, Key.D0];

    /// <summary>
    /// What each toggle last answered, by the number of its side, so Side may hold only the values
    /// 0 and 1.
    /// </summary>
    private readonly bool[] immortal = new bool[2];

    public override string Title => "Fight";

    private static bool IsFighting => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;

    public override void Work()
    {
        if (!IsFighting) return;
        LetPlayerHaveKeys(false);
        // No Shift gives cast and fire, left Shift the cast alone, right Shift the shot alone;
        // with both held, left wins.
        var (isCast, isFire) = (Input.Held(Key.Shift) || !Input.Held(Key.RightShift), !Input.Held(Key.Shift));
        if (Array.FindIndex(shots, Input.Went) is var shot and >= 0) Attack(shot, isCast, isFire);
        if (Array.FindIndex(slots, Input.Went) is var slot and >= 0) Choose(slot);
        if (Input.Went(Key.Q)) CameraEffect.I.StartShakeEx(ShakeStyle.Attack);
    }

    protected override void OnClosed() => LetPlayerHaveKeys(true);

    protected override void Fill(Page page)
    {
        if (!IsFighting)
        {
            Array.Clear(immortal);
            page.Text("There is no fight. In the console:");
            page.Text("fight stageId=4");
            return;
        }
        page.Value("1 to 5", "the enemy uses a skill");
        page.Value("with left Shift", "he only casts it");
        page.Value("with right Shift", "he only fires it");
        page.Value("6; 7, 8, 9, 0", "plain arrow; your slots");
        page.Head("End, with the next hit");
        if (page.Buttons("Win", "Lose") is var end and >= 0) InGameConsole.Run(end == 0 ? "battle end win" : "battle end loss");
        foreach (var side in Enum.GetValues<Side>())
        {
            page.Head(side == Side.Me ? "You" : "Enemy");
            // The button's place is cast to Gauge, so the captions must keep the order of its
            // values.
            if (page.Buttons("Full", "Half", "Last") is var gauge and >= 0) InGameConsole.Run($"battle gauge {side} {(Gauge)gauge}");
            var isOn = page.Toggle("Cannot fall", immortal[(int)side]);
            // The toggle answers on each draw, so the command goes out only when the answer
            // differs from the mark.
            if (isOn != immortal[(int)side]) InGameConsole.Run($"battle immortal {side} {isOn}");
            immortal[(int)side] = isOn;
        }
        page.Head("Your slots");
        var pressed = page.Buttons("3 more of each", "No waiting");
        if (pressed == 0) BattleUIManager.BaseScene.SkillSlot.SetSkillInf();
        else if (pressed == 1) BattleUIManager.BaseScene.SkillSlot.SetSkillCoolTimeZero();
        page.Head("Clock and camera");
        if (page.Button("No time limit")) InGameConsole.Run("battle endless");
        pressed = page.Buttons("Shake: blow (Q)", "Shake: buff");
        if (pressed == 0) CameraEffect.I.StartShakeEx(ShakeStyle.Attack);
        else if (pressed == 1) CameraEffect.I.DoBuffShake(1);
        CrosshairsPosition.I.EnableHitCollider = page.Toggle("Crosshair tells what it covers", CrosshairsPosition.I.EnableHitCollider);
    }

    private static void Attack(int place, bool isCast, bool isFire)
    {
        if (Rpc.I.BattleOfflineProxyTool is not { } server) return;
        // A place past the end of his skills gives null, and the key does nothing.
        if (Cache.Room.Enemy!.SkillList!.ElementAtOrDefault(place)?.skillId is not { } skill) return;
        // With both at once the cast is dated back: at 10 s played, he casts at 9 s and fires at
        // 10 s.
        if (isCast) server.NotifyEnemyCast(skill, isFire ? Clock.Played - pullingTime : Clock.Played);
        if (isFire) server.NotifyEnemyFire(skill, HitType.Hit, HitPoint.Body, Clock.Played);
    }

    private static void Choose(int slot)
    {
        var bar = BattleUIManager.BaseScene.SkillSlot;
        // The plain arrow has its own call; the others move down by one, so key 7 (slot 1) clicks
        // 0 and key 0 (slot 4) clicks 3.
        if (slot == 0) bar.ActiveSkill(0);
        else bar.ClickSlot(slot - 1);
    }

    private static void LetPlayerHaveKeys(bool has)
    {
        if (Scenes.First<BattleKeys>() is var keys && keys) keys.HasSlotKeys = has;
    }
}
