namespace Game.Core;

/// <summary>
/// The screen that covers everything while something loads. It stays when scenes change, so that one scene may open it and the next one
/// close it; callers reach it through <see cref="LoadingViewerUtil"/>.
/// </summary>
public sealed partial class LoadingViewer : PersistentComponentSingleton<LoadingViewer>
{
    public enum E_TYPE
    {
        None, Common, Patch, Battle, BattleEnd, LobbyInit, Survival, SurvivalEnd,
    }

    /// <summary>The first tips explain the controls: a new player sees these in their order.</summary>
    private const int ControlTips = 5;
    private const string TipsSeen = "LoadingTipsSeen";

    /// <summary>
    /// The bar glides after the progress: this share of what is missing in a second, and at least so much of the whole bar.
    /// </summary>
    private const float Glide = 12, LeastSpeed = 0.1f;

    private static string cachedTipMessage = "";

    [Filled] private Slider progressiveSlider;
    [Filled] private Label? loadMsg;
    [Filled] private Label? filePer;
    [Filled] private SceneObject LoadingBar;
    [Filled] private SceneObject LoadingAnim;
    [Filled] private Picture BackGround;
    [Filled] private SceneObject Mask;
    /// <summary>On the way into a duel of a survival, and back: the two who meet there.</summary>
    [Filled] private SurvivalMatchingRoomForm? matchingRoomForm;

    private SceneObject? hiddenLobby;

    /// <summary>Parent of the backgrounds, and of messages that must stand before them.</summary>
    [Filled] public Transform uiRoot;

    public bool isProgressShow { get; private set; }
    public E_TYPE currentType { get; private set; }
    /// <summary>Still before the lobby: the line under the bar tells what happens, no tips.</summary>
    public bool IsLoginLoading { get; set; } = true;
    /// <summary>The progress; the bar and its figure follow it.</summary>
    public float SliderValue { get; set; }

    /// <summary>Two riders wait for each other: the player's own one is seen meanwhile.</summary>
    public bool IsPVP => currentType is E_TYPE.Battle or E_TYPE.Survival && IsDuel;

    private static bool IsDuel => Cache.Status.CurrentBattleMode.IsVersus();

    /// <summary>A type that is shown already keeps its background.</summary>
    public void Show(bool bShow, E_TYPE eType)
    {
        BGMPlayer.I.StopAmSound();
        // A screen that opened before the tables were read has no tip yet.
        if (bShow != isProgressShow || cachedTipMessage == "") InitTipLoadingMessage();
        ShowProgress(bShow);
        SetTipLoadingProgress(0);
        if (eType == currentType) return;
        ReleasePatchPictures();
        DisplayLoadingBG(eType);
        currentType = eType;
        matchingRoomForm.OrNull()?.Init_LoadingView(eType == E_TYPE.Survival);
        if (UIManager.BaseScene is var root && root) root.UICamEnable(false);
        HideLobby();
    }

    public void ShowProgress(bool bShow)
    {
        isProgressShow = bShow;
        MoveBar(SliderValue = 0);
        LoadingBar.IsActive = bShow;
    }

    /// <summary>Never goes back, unless told to.</summary>
    public void SetProgress(float val, bool bReverse = false)
    {
        if (!bReverse && val < SliderValue) return;
        SliderValue = val;
        // The screen closes before a gliding bar would reach its end; and a bar is never ahead of the progress.
        if (val >= 1 || val < progressiveSlider.Value) MoveBar(val);
    }

    public void SetProgressMsg(float val, string msg)
    {
        if (!isProgressShow) return;
        SetLabel(msg);
        SetProgress(val, true);
    }

    public void SetTipLoadingProgress(float val) => SetProgressMsg(val, cachedTipMessage);

    /// <summary>An empty text leaves the last one.</summary>
    public void SetLabel(string msg)
    {
        if (loadMsg && msg != "") loadMsg.Text = msg;
    }

    public void SetPercent(float val)
    {
        if (filePer) filePer.Text = $"{(int)(val * 100)} %";
    }

    public void SetProgressSize(string fileSize)
    {
        if (loadMsg) loadMsg.Text = fileSize;
    }

    /// <summary>Nothing is loading any more; only the background stays.</summary>
    public void Complete()
    {
        if (loadMsg) loadMsg.Owner.IsActive = false;
        if (filePer) filePer.Owner.IsActive = false;
        progressiveSlider.Owner.IsActive = LoadingAnim.IsActive = false;
    }

    /// <summary>Takes another tip; without the table of tips the last one stays.</summary>
    public void InitTipLoadingMessage()
    {
        if (l_TipMessageKo.List is not { Count: > 0 } tips) return;
        var seen = Preferences.Number(TipsSeen);
        if (seen < ControlTips) Preferences.Set(TipsSeen, ++seen);
        else seen = EngineRandom.Range(0, tips.Count) + 1;
        cachedTipMessage = LocalSwitch.GetLocalTipMessage(seen).Text;
    }

    /// <summary>The player touched the screen.</summary>
    public void OnTouchView()
    {
        if (IsLoginLoading) return;
        InitTipLoadingMessage();
        SetLabel(cachedTipMessage);
    }

    public void OnClose()
    {
        ReleasePatchPictures();
        currentType = E_TYPE.None;
        if (hiddenLobby) hiddenLobby.IsActive = true;
        if (UIManager.BaseScene is var root && root) root.UICamEnable(true);
        foreach (var message in uiRoot.AllBelow<Popup_LabelOnlyPopup>()) message.StandAtHome();
        SceneObjectAllocator.Destroy(loadingBG, true);
        SceneObjectAllocator.Destroy(Owner, true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) LoadingBar.IsActive = false;
    }

    protected override void OnFrame()
    {
        var missing = Math.Abs(SliderValue - progressiveSlider.Value);
        var step = Math.Max(missing * Glide, LeastSpeed) * Clock.RealFrameTime;
        if (missing > 0) MoveBar(Maths.MoveTowards(progressiveSlider.Value, SliderValue, step));
    }

    /// <summary>The figure goes with it: a long step of the loading leaves any frame standing on the screen.</summary>
    private void MoveBar(float share)
    {
        progressiveSlider.Value = share;
        SetPercent(share);
    }

    /// <summary>Its routines and popups would go on unseen. The interface of a battle stays: it is built behind this screen.</summary>
    private void HideLobby()
    {
        var root = UIManager.BaseScene;
        if (root == null || UIManager.I.NowScene != SceneType.LobbyNew) return;
        hiddenLobby = root.Owner;
        hiddenLobby.IsActive = false;
    }
}
