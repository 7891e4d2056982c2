namespace Game.Ui;

/// <summary>Flies the pieces of a broken part from the monster to its place in the status.</summary>
public class PartsBreakEffect : ComponentSingleton<PartsBreakEffect>
{
    private const string FX_Partsbirth_FileName = "FX_partsbirth", FX_Partsrun_FileName = "FX_partsrun",
        Bundle = SystemResourcePath.SceneBattleAssetBundle;

    private readonly BreakItem[] breakitems = [new(), new(), new(), new(), new()];

    /// <summary>What breaks while all are on their way has no flight.</summary>
    public void StartBezier(Vec3 startPos, Vec3 endPos, Transform parentTr)
    {
        if (Array.Find(breakitems, i => !i.IsUsing) is not { } item) return;
        if (!item.IsCreated)
        {
            (item.SpawnEffect, item.MoveEffect) = (Make(FX_Partsbirth_FileName, parentTr), Make(FX_Partsrun_FileName, parentTr));
            item.IsCreated = true;
        }
        BreakItem.Restart(item.SpawnEffect, startPos);
        BreakItem.Restart(item.MoveEffect, startPos);
        var game = GameManager.I;
        item.Launch(startPos, endPos, (game.PartsBreakStartPower, game.PartsBreakEndPower), game.PartsBreakAcceleration,
            game.PartsBreakLifeTime, game.PartsBreakStoppedTime);
    }

    public void Destroy()
    {
        foreach (var item in breakitems) item.Release();
    }

    protected override void OnFrame()
    {
        foreach (var item in breakitems)
        {
            if (!item.IsUsing) continue;
            var step = item.Fly();
            if (step == BreakItem.Step.Starts)
            {
                BreakItem.Show(item.SpawnEffect, false);
                SoundController.I.playOneShot("Effect_Battle", "UI_Parts_Trail", 0);
            }
            else if (step == BreakItem.Step.Arrives)
            {
                item.IsUsing = false;
                BreakItem.Show(item.MoveEffect, false);
                if (UIManager.I.GetScene<BattleSceneUI>() is var root && root && root.partsBreakGroup)
                    root.partsBreakGroup.SetBrokenPartsEffect();
            }
        }
    }

    private static Transform? Make(string effect, Transform parent)
    {
        var made = Pools.Spawn(effect, Bundle);
        if (made) made.MoveUnder(parent, true);
        return made;
    }
}
