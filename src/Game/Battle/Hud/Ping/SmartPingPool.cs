namespace Game.Battle;

/// <summary>The marks that follow a part of the giant for a moment when somebody of the raid has pointed at it.</summary>
public sealed class SmartPingPool : Component
{
    private const int Prepared = 10;
    private const float Seconds = 2;

    private readonly List<SceneObject> pingObject = [];

    public void InitObject()
    {
        while (pingObject.Count < Prepared) Make();
    }

    /// <summary>The mark goes after its time also when the interface has been hidden meanwhile.</summary>
    public void Ping(Transform target) =>
        GameManager.I.StartRoutine(Follow(pingObject.Find(mark => !mark.IsActive).OrNull() ?? Make(), target));

    private SceneObject Make()
    {
        var mark = SceneObjectAllocator.ResAllocate("Prefab/Battle/SmartPingObject", Transform)!;
        mark.IsActive = false;
        pingObject.Add(mark);
        return mark;
    }

    private static IEnumerator Follow(SceneObject mark, Transform target)
    {
        mark.IsActive = true;
        for (var end = Clock.Now + Seconds; mark && Clock.Now < end;)
        {
            if (target && MainCamera.ExistInstance())
            {
                var seen = MainCamera.I.camera.ToScreen(target.Position);
                mark.Transform.Position = BattleUIManager.BaseScene.UICam!.FromScreen(seen) with { Z = 0 };
            }
            yield return null;
        }
        if (mark) mark.IsActive = false;
    }
}
