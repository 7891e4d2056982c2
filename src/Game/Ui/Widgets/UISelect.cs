namespace Game.Ui;

/// <summary>Shows one of three looks: chosen, plain, or out of use.</summary>
public sealed class UISelect : Component
{
    public SceneObject? Select, Normal, Disable;

    [Filled] private bool isSelect, isEnable = true;

    public bool IsSelect { get => isSelect; set => Show(value, isEnable); }
    public bool IsEnable { get => isEnable; set => Show(isSelect, value); }

    protected override void OnStarted()
    {
        if (this.Get<Collider>() == null) Owner.Add<BoxCollider>();
        Show(isSelect, isEnable);
    }

    private void Show(bool selected, bool enabled)
    {
        (isSelect, isEnable) = (selected, enabled);
        if (Select) Select.IsActive = enabled && selected;
        if (Normal) Normal.IsActive = enabled && !selected;
        if (Disable) Disable.IsActive = !enabled;
    }
}
