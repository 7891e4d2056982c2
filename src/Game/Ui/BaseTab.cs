/// <summary>A page of a screen with tabs.</summary>
public abstract class BaseTab : Component
{
    public BaseForm? parentForm { get; set; }
    public bool IsShow { get; private set; }

    public virtual void Show()
    {
        // A second call does nothing here, though an override's own code still runs.
        if (IsShow) return;
        IsShow = true;
        Owner.IsActive = true;
    }

    public virtual void Hide()
    {
        if (!IsShow) return;
        // IsShow stays true until the object is off.
        Owner.IsActive = false;
        IsShow = false;
    }

    public virtual void UpdateData() { }
}
