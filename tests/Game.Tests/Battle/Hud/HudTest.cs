using Game.Tests.Balance;
using Game.Tests.Ui;

namespace Game.Tests.Battle.Hud;

/// <summary>The screen of a small fight, with the game's own tables.</summary>
public abstract class HudTest : ScreenTest
{
    private readonly ContentTables tables;

    protected HudTest(string root = "BattleRootUI")
    {
        // After the templates, whose build leaves its own tables.
        tables = new();
        UIManager.I.FormScenes[0] = Battle = SceneObjectAllocator.ResAllocate("Prefab/HUD/" + root)!.Require<BattleSceneUI>();
        SmallFight.Enter();
    }

    protected BattleSceneUI Battle { get; }

    public override void Dispose()
    {
        base.Dispose();
        tables.Dispose();
    }
}
