using QEL.AssetBundles;

namespace Game.Core;

/// <summary>
/// The screen that covers everything while something loads. It stays when scenes change, so that one scene may open it and the next one
/// close it; callers reach it through <see cref="LoadingViewerUtil"/>.
/// </summary>
public sealed class LoadingViewer : PersistentComponentSingleton<LoadingViewer>
{
    public enum E_TYPE
    {
        None, Common, Patch, Battle, BattleEnd, LobbyInit, Survival, SurvivalEnd,
    }

    private const string LoadingBGPrefabPath = "sa", LoadingLobbyInitPath = "sa2", LoadingPatchPath = "loadingPatch",
        Loading2DPath = "loading2D", Loading3DPath = "loading3D";
    private const float MaskTime = 0.4f;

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

    private ArenaLoading? arenaLoading;
    private SceneObject? loadingBG, hiddenLobby;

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

    /// <param name="type">0 for a picture of the program, else the chapter that it belongs to.</param>
    public void SetImage(int type, string name)
    {
        AlphaTween.Begin(Mask, 0, MaskTime);
        var picture = type == 0
            ? ResourceLoader.Load<Texture>("Image/" + name)
            : ResourceLoader.LoadType<Texture>(name, SystemResourcePath.GetChapterUIAssetBundle(type));
        if (IsPVP && arenaLoading)
        {
            arenaLoading.SetImage(picture);
        }
        else if (loadingBG && loadingBG.Get<Picture>() is var place && place)
        {
            loadingBG.IsActive = true;
            place.Texture = picture;
        }
    }

    /// <summary>The pictures that the patch has brought are shown one after the other.</summary>
    public void SlideStart()
    {
        if (loadingBG && loadingBG.Get<PatchLoadingView>() is var slides && slides) slides.StartSlide();
        ShowProgress(true);
    }

    public void SetPatchInfoState(bool active)
    {
        if (loadingBG && loadingBG.Get<PatchLoadingView>() is var slides && slides) slides.SetPatchInfoState(active);
    }

    /// <summary>Begins the player's run into the arena, which ends a duel's loading. False when there is none.</summary>
    public bool ClosePVPLoading(out float delayTime)
    {
        delayTime = 0;
        if (!IsPVP || arenaLoading == null) return false;
        ShowProgress(false);
        Complete();
        // He rides past where the two were named.
        matchingRoomForm.OrNull()?.Owner.IsActive = false;
        delayTime = arenaLoading.PlayTime;
        arenaLoading.PlayLoadingAnim(delayTime);
        return true;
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

    private void ReleasePatchPictures()
    {
        if (currentType == E_TYPE.Patch) ResourceLoader.UnloadBundle(SystemResourcePath.PatchImageAssetBundle, DeleteMode.Immidiate);
    }

    private void DisplayLoadingBG(E_TYPE type)
    {
        if (loadingBG) loadingBG.DestroyNow();
        var isBattle = type is E_TYPE.Battle or E_TYPE.Survival;
        arenaLoading = isBattle && IsDuel && Make(Loading3DPath, Transform) ? loadingBG!.Require<ArenaLoading>() : null;
        BackGround.IsOn = !arenaLoading;
        LoadingAnim.IsActive = false;
        if (arenaLoading) return;
        if (isBattle || type is E_TYPE.BattleEnd or E_TYPE.SurvivalEnd)
        {
            // Its picture comes later; the mask covers what is there until then.
            if (Make(Loading2DPath, uiRoot)) loadingBG!.IsActive = false;
            return;
        }
        Make(type switch { E_TYPE.Patch => LoadingPatchPath, E_TYPE.LobbyInit => LoadingLobbyInitPath, _ => LoadingBGPrefabPath }, uiRoot);
        LoadingAnim.IsActive = type != E_TYPE.Patch;
        Mask.IsActive = false;
    }

    private bool Make(string background, Transform parent) =>
        loadingBG = SceneObjectAllocator.ResAllocate(SystemResourcePath.LoadingPath + background, parent);
}
