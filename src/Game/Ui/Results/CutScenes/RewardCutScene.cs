namespace Game.Ui;

/// <summary>Something that was won falls into the picture.</summary>
public abstract class RewardCutScene : ResultCutScene
{
    /// <summary>The flash as it lands, which those are spared who have switched off the opening of boxes.</summary>
    public SceneObject b;

    protected void Begin(Action? onClose) => (b.IsActive, OnCloseCallback) = (BaseDialog.CanPlayAnim(EPopUpType.ShopGatchyaPopup), onClose);
}
