namespace Game.Ui;

/// <summary>A screen with pages that are made when they are first chosen.</summary>
public abstract class BaseTabForm : BaseForm
{
    /// <summary>The page on which the next of these screens begins, for whoever opens it. Nobody else leaves one behind.</summary>
    public static int currentType;

    public Toggle[] toggles = [];
    /// <summary>The pages; with <see cref="TabPrefabs"/> they are made of these templates.</summary>
    [Filled] public BaseTab?[] TabControls = [];
    [Filled] private string[] TabPrefabs = [];
    public Transform? TabRoot;

    private bool hasTween;

    /// <summary>The place of the page in view.</summary>
    protected int ShownTab { get; private set; } = -1;

    public override void Show()
    {
        base.Show();
        hasTween = Style == E_STYLE.POPUP && TweenPlay(Owner);
        if (TabPrefabs.Length > 0) TabControls = new BaseTab?[TabPrefabs.Length];
        var wanted = currentType;
        currentType = 0;
        SelectTab(Math.Clamp(wanted, 0, Math.Max(0, Math.Max(toggles.Length, TabControls.Length) - 1)));
    }

    public void SelectTab(int index)
    {
        if (index == ShownTab) return;
        ShownTab = index;
        for (var i = 0; i < toggles.Length; i++) toggles[i].Value = i == index;
        if (index < TabPrefabs.Length && TabControls[index] == null) MakeTab(index);
        for (var i = 0; i < TabControls.Length; i++)
        {
            var tab = TabControls[i];
            if (tab && i == index) tab.Show();
            else if (tab) tab.Hide();
        }
        OnSelect();
    }

    public void SetToggleChange(int Index) => SelectTab(Index);

    /// <summary>The player pressed a tab.</summary>
    public void OnChangeToggle()
    {
        if (Array.FindIndex(toggles, t => t.Value) is var index and >= 0) SelectTab(index);
    }

    public void UpdateData()
    {
        if (TabControls.ElementAtOrDefault(ShownTab) is var tab && tab) tab.UpdateData();
    }

    public void MakeTab(int i)
    {
        var tab = TabControls[i] = BaseTab.Make(TabPrefabs[i], TabRoot);
        if (tab) tab.parentForm = this;
    }

    public virtual void OnSelect() { }

    public override void OnClose()
    {
        base.OnClose();
        if (Style == E_STYLE.POPUP) Leave(hasTween);
    }
}
