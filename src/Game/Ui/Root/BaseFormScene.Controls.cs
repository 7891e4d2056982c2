namespace Game.Ui;

/// <summary>Lessons point at controls and block the others by the names of their objects. Only active objects are found.</summary>
public abstract partial class BaseFormScene
{
    /// <summary>The button of the first name that has one.</summary>
    public Button? GetButton(IEnumerable<string> buttonNames) => buttonNames.Select(GetButton).FirstOrDefault(button => button);

    public Button? GetButton(string buttonName) => Named<Button>(buttonName);

    public Button? GetChildButton(string parentName) =>
        this.AllBelow<Button>().FirstOrDefault(button => button.Transform.Parent.OrNull()?.Owner.Name == parentName);

    /// <summary>All with this text in their name.</summary>
    public List<Button> GetButtons(string buttonName) => NamedLike<Button>(buttonName);

    /// <inheritdoc cref="GetButtons"/>
    public List<ClickController> GetClickControllers(string buttonName) => NamedLike<ClickController>(buttonName);

    /// <summary>Leaves only the controls of this name to the player; answers the last of them.</summary>
    public T? GetButtonAndBlock<T>(string buttonName) where T : Component
    {
        T? left = null;
        foreach (var control in this.AllBelow<T>())
            if (control.IsOn = control.Owner.Name == buttonName) left = control;
        return left;
    }

    public void SetButtonEnable<T>(string buttonName) where T : Component
    {
        if (Named<T>(buttonName) is var control && control) control.IsOn = true;
    }

    public void RelieveButtonBlock<T>() where T : Component
    {
        foreach (var control in this.AllBelow<T>()) control.IsOn = true;
    }

    /// <summary>Beside the one that asks.</summary>
    public bool IsExistTutorialMask() => this.AllBelow<TutorialMask>().Count() > 1;

    public void AllRelieveButtonBlock()
    {
        RelieveButtonBlock<Button>();
        RelieveButtonBlock<Toggle>();
    }

    /// <summary>Shows the object with every tween on and below it.</summary>
    public static void ShowTweener(SceneObject go)
    {
        go.IsActive = true;
        foreach (var tween in go.AllBelow<Tween>()) tween.Restart();
    }

    public static void HideTweener(SceneObject go)
    {
        foreach (var tween in go.AllBelow<Tween>()) tween.PlayReverse();
    }

    private T? Named<T>(string name) where T : Component => this.AllBelow<T>().FirstOrDefault(control => control.Owner.Name == name);

    private List<T> NamedLike<T>(string part) where T : Component =>
        [.. this.AllBelow<T>().Where(control => control.Owner.Name.Contains(part))];
}
