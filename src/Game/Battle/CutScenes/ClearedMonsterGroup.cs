namespace Game.Battle;

/// <summary>A great beast's entrance shows a figure for every lesser stage of the chapter that came before it.</summary>
public sealed class ClearedMonsterGroup : Component
{
    private const int GreatBeastStage = 1;

    public SceneObject[] clearedMonsterObjects = [];

    public void StartCutScene()
    {
        if (Cache.Room.BattleMode.IsVersus()) return;
        if (Cache.Room.Stage is not { StageMonsterType: GreatBeastStage } now) return;
        Show(l_Stage.List.Count(stage =>
            stage.ChapterId == now.ChapterId && stage.Id < now.Id && stage.StageMonsterType < GreatBeastStage));
    }

    public void EndCutScene() => Show(0);

    protected override void OnStarted() => EndCutScene();

    private void Show(int count)
    {
        for (var i = 0; i < clearedMonsterObjects.Length; i++) clearedMonsterObjects[i].OrNull()?.IsActive = i < count;
    }
}
