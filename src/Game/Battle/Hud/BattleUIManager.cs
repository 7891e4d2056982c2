/// <summary>The battle's way to everything that the player sees around the fight.</summary>
public sealed class BattleUIManager : Singleton<BattleUIManager>
{
    public static BattleSceneUI BaseScene => throw new NotImplementedException();

    public event Action? OnPullBowTrigger, OnReleaseBowTrigger;

    public bool LockSkillSlot { get; set; }
    /// <summary>The draw pad stays as it is, whatever the bow asks.</summary>
    public bool HoldingArrowLoader;

    public void PullBowTrigger() => OnPullBowTrigger?.Invoke();
    public void ReleaseBowTrigger() => OnReleaseBowTrigger?.Invoke();
    public void OnMyPlayerIsInserted(c_BattlePlayer? player) => throw new NotImplementedException();
    public void ActiveBattleUI(bool isShown) => throw new NotImplementedException();
    public void ArrowLoaderActive() => throw new NotImplementedException();
    public void ArrowLoaderInActive() => throw new NotImplementedException();
    public void ArrowLoaderDisable() => throw new NotImplementedException();
    public void PullingStart(Curve curve, float pullingTime) => throw new NotImplementedException();
    public void PullingEnd() => throw new NotImplementedException();
    public void MaxAim(float duration) => throw new NotImplementedException();
    public void ReloadAimStart() => throw new NotImplementedException();
    public void ReloadAimEnd() => throw new NotImplementedException();
}
