namespace Game.Ui;

/// <summary>A short celebration before a result screen, which waits for its end.</summary>
public abstract class ResultCutScene : Component
{
    protected Action? OnCloseCallback;

    /// <summary>None without a template, or with one of another kind.</summary>
    public static T? Make<T>(SceneObject? template, BaseFormScene root) where T : ResultCutScene
    {
        if (template == null || template.Get<T>() == null) return null;
        var made = SceneObjectAllocator.Allocate(template, root.UICam!.Transform)!;
        UIManager.InitializeTransform(made.Transform);
        return made.Require<T>();
    }

    /// <summary>The end of its clip and a press may come in the same frame: the screen hears of it once.</summary>
    public void OnClose()
    {
        BaseDialog.RunOnce(ref OnCloseCallback);
        if (this) Owner.Destroy();
    }
}
