namespace Game.Ui;

/// <summary>
/// A screen with pages that are made when they are first chosen. Where another screen was left open on a page, the next one begins on the
/// same; one that closes brings back the first page.
/// </summary>
public abstract class BaseTabForm : BaseForm
{
    public static int currentType;

    public Toggle[] toggles = [];
    /// <summary>The pages; with <see cref="TabPrefabs"/> they are made of these templates.</summary>
    [Filled] public BaseTab?[] TabControls = [];
    [Filled] private string[] TabPrefabs = [];
    public Transform? TabRoot;

    private int prevType = -1;
    private bool hasTween;

    public override void Show()
    {
        base.Show();
        hasTween = Style == E_STYLE.POPUP && TweenPlay(Owner);
        if (TabPrefabs.Length > 0) TabControls = new BaseTab?[TabPrefabs.Length];
        SelectTab(Math.Clamp(currentType, 0, Math.Max(0, Math.Max(toggles.Length, TabControls.Length) - 1)));
    }

    public void SelectTab(int index)
    {
        if (index == prevType) return;
        currentType = prevType = index;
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
        if (TabControls.ElementAtOrDefault(currentType) is var tab && tab) tab.UpdateData();
    }

    public void MakeTab(int i)
    {
        var tab = TabControls[i] = BaseTab.Make(TabPrefabs[i], TabRoot);
        if (tab) tab.parentForm = this;
    }

    public virtual void OnSelect() { }

    public override void OnClose()
    {
        currentType = 0;
        base.OnClose();
        if (Style == E_STYLE.POPUP) Leave(hasTween);
    }
}
