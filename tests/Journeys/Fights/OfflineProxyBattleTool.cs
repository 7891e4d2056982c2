/*
 * Turns key presses into calls on the offline battle server, the camera and the skill bar, once a
 * frame and only while a battle runs. OnFrame reads the keys and hands over to Attack, Choose or
 * End; End itself uses Attack to let the enemy strike. Nothing is kept between frames but what the
 * game's own objects hold.
 */
namespace Journeys;

/// <summary>A developer's hand in every fight. Its keys are the player's too, so those rest: the bow is drawn with the mouse.</summary>
public sealed class OfflineProxyBattleTool : Component
{
    public const string Keys = """
        1 to 5        the enemy casts and fires his first to fifth skill; with the left Shift he only casts, with the right one only fires
        6             the plain arrow; 7, 8, 9 and 0: what lies in slot 1 to 4
        Q, F7         shake the camera as a blow does, or as a buff does
        F5, F6        the next hit on the enemy wins; the enemy strikes and wins
        F8            the crosshair stops to tell what it covers, or begins again
        """;

    /// <summary>How long ago the enemy has drawn, when he casts and fires at once.</summary>
    private static readonly TimeSpan pullingTime = TimeSpan.FromSeconds(1);
    private static readonly Key[] shots = [Key.D1, Key.D2, Key.D3, Key.D4, Key.D5], slots = [Key.D6, Key.D7, Key.D8, Key.D9, Key.D0];

    private static IBattleOfflineProxyTool Server => Rpc.I.BattleOfflineProxyTool!;

    protected override void OnFrame()
    {
        if (GameStateManager.I.NowState != GameStateManager.GameState.BATTLE) return;
        // Set again in each frame of battle, so a HUD that appears later also loses its slot keys.
        if (Scenes.Find("HUD") is var hud && hud && hud.Get<BattleKeys>() is var keys && keys) keys.HasSlotKeys = false;

        // No Shift gives (true, true), the left one (true, false), the right one (false, true);
        // with both held the left one wins.
        var (isCast, isFire) = (Input.Held(Key.Shift) || !Input.Held(Key.RightShift), !Input.Held(Key.Shift));
        if (Array.FindIndex(shots, Input.Went) is var shot and >= 0) Attack(shot, isCast, isFire);
        if (Array.FindIndex(slots, Input.Went) is var slot and >= 0) Choose(slot);
        if (Input.Went(Key.Q)) CameraEffect.I.StartShakeEx(ShakeStyle.Attack);
        if (Input.Went(Key.F5) || Input.Went(Key.F6)) End(Input.Went(Key.F5));
        if (Input.Went(Key.F7)) CameraEffect.I.DoBuffShake(1);
        if (Input.Went(Key.F8)) CrosshairsPosition.I.EnableHitCollider = !CrosshairsPosition.I.EnableHitCollider;
    }

    private static void Attack(int place, bool isCast, bool isFire)
    {
        if (Cache.Room.Enemy!.SkillList!.ElementAtOrDefault(place)?.skillId is not { } skill) return;
        // A cast that is fired in the same call is dated one second back, so that the bow counts
        // as drawn for that long.
        if (isCast) Server.NotifyEnemyCast(skill, isFire ? Clock.Local - pullingTime : Clock.Local);
        if (isFire) Server.NotifyEnemyFire(skill, HitType.Hit, HitPoint.Body, Clock.Local);
    }

    /// <summary>A stage's fight ends by what health is left, not by what its server says.</summary>
    private static void End(bool isWin)
    {
        if (Rpc.I.BattleLocal is null)
        {
            Server.NotifyBattleEndByPlayerDead(isWin);
            return;
        }
        // With one point of health and no shield left, the next hit decides.
        var loser = (isWin ? Cache.Room.Enemy : Cache.Room.Me)!.Status!;
        (loser.health, loser.shield) = (1, 0);
        if (!isWin) Attack(0, true, true);
    }

    private static void Choose(int slot)
    {
        var bar = BattleUIManager.BaseScene.SkillSlot;
        // The plain arrow is slot 0 here; key 7 arrives as 1 and clicks the bar's slot 0, key 0
        // arrives as 4 and clicks 3.
        if (slot == 0) bar.ActiveSkill(0);
        else bar.ClickSlot(slot - 1);
    }
}
