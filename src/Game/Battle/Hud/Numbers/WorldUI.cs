namespace Game.Battle;

/// <summary>Stands in the scene at the point that breaks off a monster's skill, and counts the hits that this still takes.</summary>
public sealed class WorldUI : ComponentSingleton<WorldUI>
{
    [Filled] private PanelSkillCancel scPanel;

    private Transform? textTr;

    public int CurrentSkillCancelCount { get; private set; }

    public void InitializeSkillCancelCount(int count)
    {
        SetCount(count);
        scPanel.Transform.LocalScale = Cache.Room.BattleMode == BattleMode.CType
            ? GameManager.I.CTypeSkillCancelFontScale
            : GameManager.I.DTypeSkillCancelFontScale;
    }

    public void ShowSkillCancelRemainCount(Transform tr)
    {
        textTr = tr;
        scPanel.SetActiveText(true);
    }

    public void HideSkillCancelRemainCount() => scPanel.SetActiveText(false);

    public void DownCountByHit() => SetCount(Math.Max(0, CurrentSkillCancelCount - 1));

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) HideSkillCancelRemainCount();
    }

    /// <summary>Above the mark, wherever that has swung.</summary>
    public void PlaceCount()
    {
        if (textTr == null || !MainCamera.CanGetInstance()) return;
        var text = scPanel.TxtRemainCount.Transform;
        text.Position = textTr.Position + scPanel.Offset;
        text.Rotation = Quat.Look(text.Position - MainCamera.I.camera.Transform.Position);
    }

    protected override void OnLateFrame() => PlaceCount();

    private void SetCount(int count) => (CurrentSkillCancelCount, scPanel.TxtRemainCount.Text) = (count, $"{count}");
}

public sealed class PanelSkillCancel : Component
{
    public Label TxtRemainCount;
    /// <summary>From the point that is followed, in metres.</summary>
    public Vec3 Offset;

    public void SetActiveText(bool active) => TxtRemainCount.IsOn = active;
}
