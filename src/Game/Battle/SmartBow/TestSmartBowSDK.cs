namespace Game.Battle;

/// <summary>Lets a smart bow shoot in the fight: its string is the bow on the screen, its buttons are the first two slots.</summary>
public sealed class TestSmartBowSDK : Component
{
    private const string BowName = "DragonBone4RampartOfDusk";

    private static UIArrowLoader? Loader => BattleUIManager.I.ArrowLoader;

    /// <summary>What keeps keys from the fight keeps the bow from it too.</summary>
    private static bool IsInFight =>
        UIManager.BaseScene is BattleSceneUI hud && hud && BattleUIManager.I.mBattleControllerActive && !BattleKeys.IsCovered;

    /// <summary>The bow outlives this scene, and is found again in the next.</summary>
    protected override void OnStarted()
    {
        if (DragonBone_RampartOfDusk.Bluetooth is null) return;
        var bow = (Scenes.Find(BowName).OrNull() ?? new SceneObject(BowName)).GetOrAdd<DragonBone_RampartOfDusk>();
        bow.InitBluetooth(() => bow.RegisterCallbacks(OnShoot, OnDraw, static () => UseSkill(0), null, static () => UseSkill(1), null));
    }

    private static void OnDraw()
    {
        if (!IsInFight || Loader is not UIArrowLoaderBow pad || !pad || !pad.CanDraw || BattleUIManager.I.HoldingArrowLoader) return;
        pad.ActiveSmartBowPulling(true);
        pad.InvokeByReplay(ReplayManager.EUiKind.BowPull);
    }

    private static void OnShoot()
    {
        if (ReplayManager.I.IsReplayMode || Loader is not UIArrowLoaderBow pad || !pad || !pad.IsPulling) return;
        pad.ActiveSmartBowPulling(false);
        pad.InvokeByReplay(ReplayManager.EUiKind.BowRelease);
    }

    /// <summary>With a crossbow in hand, a button is its trigger first.</summary>
    private static void UseSkill(int slot)
    {
        if (!IsInFight) return;
        if (Loader is UIArrowLoaderCrossBow crossbow && crossbow)
        {
            if (!crossbow.IsBattleStart) return;
            if (crossbow.CanFire)
            {
                crossbow.Press();
                return;
            }
        }
        BattleUIManager.BaseScene.SkillSlot.ClickSlot(slot);
    }
}
