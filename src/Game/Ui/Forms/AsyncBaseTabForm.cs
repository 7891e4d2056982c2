namespace Game.Ui;

/// <summary>A screen with pages that take too long to make and show at once: the change is spread over frames, behind the mask.</summary>
public abstract class AsyncBaseTabForm : BaseForm
{
    public Toggle[] toggles = [];
    /// <summary>The pages; with <see cref="TabPrefabs"/> they are made of these templates.</summary>
    [Filled] public BaseTab?[] TabControls = [];
    [Filled] private string[] TabPrefabs = [];
    public Transform? TabRoot;

    /// <summary>With the place of a page that has just been made.</summary>
    public Action<int>? OnCompleteMakeTab;

    public int currentType { get; private set; }

    /// <summary>From its opening until its first page stands.</summary>
    public bool isShow { get; private set; }

    public override void Show()
    {
        base.Show();
        rootMain!.ScreenFade(true, 0);
        isShow = true;
        if (Style == E_STYLE.POPUP)
        {
            rootMain.ShowShadow(true, 0.2f);
            TweenPlay(Owner);
        }
        if (TabPrefabs.Length > 0) TabControls = new BaseTab?[TabPrefabs.Length];
        StartRoutine(SelectTab_Corutine(currentType));
    }

    public IEnumerator SelectTab_Corutine(int index)
    {
        UIManager.I.ShowLoadingView(false);
        try
        {
            yield return null;
            currentType = index;
            if (index < TabPrefabs.Length && TabControls[index] == null)
            {
                MakeTab(index);
                OnCompleteMakeTab?.Invoke(index);
            }
            foreach (var (i, tab) in TabControls.Index())
            {
                yield return null;
                if (tab && i == index) tab.Show();
                else if (tab) tab.Hide();
            }
            OnSelect();
            yield return null;
        }
        finally
        {
            // Also when the screen closes meanwhile: mask and loading view would cover the next one for good.
            if (rootMain) rootMain.ScreenFade(false, 0);
            UIManager.I.HideLoadingView();
            isShow = false;
        }
    }

    public void SetToggleChange(int Index)
    {
        for (var i = 0; i < toggles.Length; i++) toggles[i].Value = i == Index;
        StartRoutine(SelectTab_Corutine(Index));
    }

    /// <summary>The player pressed a tab.</summary>
    public void OnChangeToggle()
    {
        if (Array.FindIndex(toggles, t => t.Value) is var index and >= 0) StartRoutine(SelectTab_Corutine(index));
    }

    public void UpdateData()
    {
        if (TabControls.ElementAtOrDefault(currentType) is var tab && tab) tab.UpdateData();
    }

    public virtual void MakeTab(int i) => TabControls[i] = BaseTab.Make(TabPrefabs[i], TabRoot);

    public virtual void OnSelect() { }

    public override void OnClose()
    {
        var isPopup = Style == E_STYLE.POPUP;
        if (isPopup && rootMain) rootMain.ShowShadow(false, 0.2f);
        base.OnClose();
        if (isPopup) Leave(true);
    }
}
