namespace Game.Ui;

/// <summary>The one tooltip of a scene. It is shown for a target, and hidden by the target's <see cref="ClickController"/>.</summary>
public sealed partial class ToolTipController : Component
{
    private const float DestroyDelaySeconds = 10;

    /// <summary>The panels, by <see cref="ToolTipType"/>; each hangs from its upper left corner.</summary>
    public Widget[] ToolTipObj = [];

    private SceneObject? target;
    private float targetHiddenSeconds;

    public enum ToolTipType { Equip, Etc, Skill, ItemDetail }

    /// <summary>None before the first one, and when it has gone with its scene or its target.</summary>
    public static ToolTipController? Instance => Live<ToolTipController>.Instance;

    /// <summary>Made when there is none.</summary>
    public static ToolTipController Shared
    {
        get
        {
            if (Instance == null)
                Live<ToolTipController>.Set(SceneObjectAllocator
                    .AllocatePool("ToolTipController", SystemResourcePath.CommonUIAssetBundle, UIManager.BaseScene!.UICam!.Transform)!
                    .Require<ToolTipController>());
            return Instance!;
        }
    }

    public static void Hide() => Instance.OrNull()?.Active(false);

    public void Active(bool isShown) => Owner.IsActive = isShown;

    /// <summary>What items of this kind are and can be.</summary>
    public void SetToolTip(vt_PlayerItem item, SceneObject target, AlignSide align = AlignSide.TopRight)
    {
        if (item.IsEquipment) Show<ToolTipInfo_Equip>(ToolTipType.Equip, target, align, panel => panel.UpdateData(item.Item));
        else Show<ToolTipInfo_ETC>(ToolTipType.Etc, target, align, panel => panel.UpdateData(item));
    }

    public void SetToolTipDirect(
        ToolTipType kind, SceneObject target, string name, string description, AlignSide align = AlignSide.TopRight) =>
        Show<ToolTipInfo_ETC>(kind, target, align, panel => panel.UpdateData(name, description));

    public void SetToolTipDetail(ToolTipType kind, SceneObject target, l_SpecialOption option, AlignSide align = AlignSide.TopRight) =>
        Show<ToolTipInfo_ETC>(kind, target, align, panel => panel.SetText(option));

    public void SetToolTipDetail(ToolTipType kind, SceneObject target, l_StatType stat, AlignSide align = AlignSide.TopRight)
    {
        var texts = LocalSwitch.GetLocalStatOptionMessage(stat.StatType);
        SetToolTipDirect(kind, target, texts.Text, texts.Desc, align);
    }

    /// <summary>What this very piece has.</summary>
    public void SetToolTipItemDetail(SceneObject target, vt_PlayerItem item, BodyType bodyType, AlignSide align = AlignSide.TopRight) =>
        Show<ToolTipInfo_ItemDetail>(ToolTipType.ItemDetail, target, align, panel => panel.SetData(item, bodyType));

    protected override void OnFrame()
    {
        targetHiddenSeconds = target && target.InScene ? 0 : targetHiddenSeconds + Clock.RealFrameTime;
        if (target == null || targetHiddenSeconds >= DestroyDelaySeconds) Owner.DestroyNow();
    }

    private void Show<TPanel>(ToolTipType kind, SceneObject shownFor, AlignSide align, Action<TPanel> fill) where TPanel : Component
    {
        var panel = ToolTipObj[(int)kind];
        foreach (var other in ToolTipObj) other.Owner.IsActive = other == panel;
        (target, targetHiddenSeconds) = (shownFor, 0);
        Active(true);
        if (panel.Get<TPanel>() is var content && content) fill(content);
        Place(panel, shownFor, align, kind == ToolTipType.ItemDetail ? DetailOffset : DefaultOffset);
    }
}
