namespace Game.Ui;

/// <summary>A page of a screen with tabs.</summary>
public abstract class BaseTab : Component
{
    /// <summary>The name of the child that covers a button of a page while it cannot be pressed.</summary>
    public const string cnst_DimmedObj = "FixedDisableBg";

    public BaseForm? parentForm { get; set; }
    public bool IsShow { get; private set; }

    /// <summary>None when the template is missing.</summary>
    public static BaseTab? Make(string template, Transform? parent)
    {
        var made = SceneObjectAllocator.AllocatePool(template, SystemResourcePath.NewUIAssetBundle, parent);
        if (made == null) return null;
        (made.Transform.LocalPosition, made.Transform.LocalScale) = (Vec3.Zero, Vec3.One);
        return made.Require<BaseTab>();
    }

    public virtual void Show()
    {
        if (IsShow) return;
        IsShow = true;
        Owner.IsActive = true;
    }

    public virtual void Hide()
    {
        if (!IsShow) return;
        Owner.IsActive = false;
        IsShow = false;
    }

    public virtual void UpdateData() { }
}
