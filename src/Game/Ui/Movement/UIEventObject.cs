namespace Game.Ui;

/// <summary>One step of a <see cref="UIEventStateController"/>.</summary>
public sealed class UIEventObject
{
    /// <summary>Seconds after the step before.</summary>
    public float StartTime;
    public readonly List<SceneObject> ActiveObj = [], InActiveObj = [];
    public readonly List<Action> EventFuncLsit = [];

    public void Fire()
    {
        foreach (var shown in ActiveObj) shown.IsActive = true;
        foreach (var hidden in InActiveObj) hidden.IsActive = false;
        foreach (var callback in EventFuncLsit) callback();
    }
}
