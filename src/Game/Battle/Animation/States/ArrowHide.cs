namespace Game.Battle;

/// <summary>The arrows that a rider shows.</summary>
public sealed class ArrowHide : Component
{
    public List<SceneObject?> arrowAttachObjects = [];

    public void ArrowActive(bool isActive)
    {
        foreach (var arrow in arrowAttachObjects)
            if (arrow) arrow.IsActive = isActive;
    }

    public void OnHideArrow() => ArrowActive(false);
    public void OnShowArrow() => ArrowActive(true);
}
