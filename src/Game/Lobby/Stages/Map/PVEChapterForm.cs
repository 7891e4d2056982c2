namespace Game.Lobby;

/// <summary>The campaign's screen: the map of one chapter, the chosen stage beside it, and the chests for the chapter's stars.</summary>
public sealed partial class PVEChapterForm : BaseForm
{
    public ChapterController ChapterController;
    public Label ChapterInfoLabel;
    public SceneObject LeftArrowObj, RightArrowObj;

    /// <summary>One of these stands beside the map: the way is barred, no stage of this chapter is chosen, or the stage.</summary>
    public SceneObject ChapterLockObj, StageSelectNotiObj, ChapterInfoObj;

    /// <summary>Says that all there is was won.</summary>
    public SceneObject RoadEnd;

    private int _ChapterID = PVEDataHelper.ChapterMin, _ChapterMax = PVEDataHelper.ChapterMax;

    /// <summary>The chapter was chosen from the list of all, so one of its stages is chosen with it.</summary>
    private bool isShowAllStage;

    private bool isCovered;

    public override EFormType Type => EFormType.PVEChapterForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.TopBar_PveChapter;
    protected override bool AsksServer => true;

    /// <summary>Stays while the player looks at other chapters.</summary>
    public l_Stage? SelectStage { get; private set; }

    public int ChapterID
    {
        get => _ChapterID;
        private set => PVEDataHelper.SetSaveChapterID(_ChapterID = Math.Clamp(value, PVEDataHelper.ChapterMin, _ChapterMax));
    }

    private BattlePVESingleChapter? ShownChapter => PVEDataHelper.GetChapterInfo(ChapterID);

    public override void Show()
    {
        base.Show();
        // On the mask, which covers the page until it is filled.
        RequestWaitObj!.Transform.MoveUnder(rootMain!.maskTexture!.Transform, false);
        OffMopUpObj.IsActive = true;
        ChapterInfoObj.IsActive = CenterRewardObj.IsActive = LeftArrowObj.IsActive = RightArrowObj.IsActive = false;
        Init();
        ModelManagerUtil.MyModelSetActive(true);
    }

    public override void OnClose()
    {
        Cover(false);
        RequestWaitObj!.DestroyNow();
        base.OnClose();
        (Cache.Me.DirectGoChapterId, Cache.Me.DirectGoStageId) = (0, 0);
        Cache.Status.IsWorldMapDirectMove = Cache.Status.ChoosesAnew = false;
    }

    public void OnPrevChapter() => Turn(ChapterID - 1, false);
    public void OnNextChapter() => Turn(ChapterID + 1, false);
    public void OpenChapter(int chapterId) => Turn(chapterId, true);

    public void ShowAllChapterUI()
    {
        if (rootMain!.ShowFormType(EFormType.ChooseChapterPopup, true) is ChooseChapterPopup popup) popup.Init(this, ChapterID);
    }

    /// <param name="stage">None, or one that cannot be played yet, leaves the choice as it was.</param>
    public void SetStageData(l_Stage? stage)
    {
        if (stage is not null && IsClearStage(stage)) SelectStage = stage;
        var (isLocked, isHere) = (ChapterID > PVEDataHelper.NextStage.ChapterId, SelectStage?.ChapterId == ChapterID);
        (ChapterLockObj.IsActive, StageSelectNotiObj.IsActive) = (isLocked, !isLocked && !isHere);
        ChapterInfoObj.IsActive = CenterRewardObj.IsActive = isHere;
        if (SelectStage is null) return;
        SetChapterInfo(SelectStage);
        Recommendvalue.Show(SelectStage);
    }

    protected override void OnCreated() => _ChapterMax = l_SystemVariable.GetData(SystemVariable.ChapterOpenLimit, _ChapterMax);

    /// <summary>The stages before it are won.</summary>
    private static bool IsClearStage(l_Stage stage) => stage.Id <= PVEDataHelper.LastClearedStage + 1;

    private void Init()
    {
        Cover(true);
        ModelManager.I.SkeletalObjectDisable();
        if (Cache.Status.IsWorldMapDirectMove) StartDirectly();
        else AskForProgress();
    }

    /// <summary>For a player who stays on the map. After a failure it shows what is known.</summary>
    private void AskForProgress()
    {
        BgmUtil.PlayPveBgm();
        BattlePVESingleRPCHelper.GetLastClearStage((_, _) =>
        {
            if (this) ChooseFirstChapter();
        });
    }

    private void ChooseFirstChapter()
    {
        var wanted = Cache.Me.DirectGoStageId == 0 ? PVEDataHelper.NextStage : l_Stage.Find(Cache.Me.DirectGoStageId);
        if (wanted is not null) ChapterID = wanted.ChapterId;
        SelectStage = wanted is not null && IsClearStage(wanted) ? wanted : null;
        Cache.Me.DirectGoStageId = 0;
        PVEDataHelper.CallChapterDataWithPrev(ChapterID, Refresh, true, Refresh);
    }

    private void Turn(int chapterId, bool choosesStage)
    {
        var before = ChapterID;
        (isShowAllStage, ChapterID) = (choosesStage, chapterId);
        if (ChapterID == before) return;
        Cover(true);
        PVEDataHelper.CallChapterDataWithPrev(ChapterID, Refresh, false, failed: () =>
        {
            if (!this) return;
            ChapterID = before;
            Cover(false);
        });
    }

    private void Refresh()
    {
        if (!this) return;
        var stages = l_Stage.List.Where(stage => stage.ChapterId == ChapterID).OrderBy(stage => stage.Id).ToList();
        SetStageData(isShowAllStage ? stages.Find(PVEDataHelper.IsLastClearStage) ?? stages.FirstOrDefault() : null);
        ChapterInfoLabel.Text = StageTexts.Chapter(ChapterID);
        (LeftArrowObj.IsActive, RightArrowObj.IsActive) = (ChapterID > PVEDataHelper.ChapterMin, ChapterID < _ChapterMax);
        RoadEnd.IsActive = stages is [.., { NextStage: 0 } last] && last.Id == PVEDataHelper.LastClearedStage;
        ChapterController.SetStage(ChapterID, stages);
        ShowStars();
        SetMopUpCount();
        Cover(false);
        if (Cache.Status.ChoosesAnew && SelectStage is not null) OnSettingSkill();
        Cache.Status.ChoosesAnew = false;
    }

    private void Cover(bool isOn)
    {
        if (isOn == isCovered || !rootMain) return;
        RequestWaitObj!.IsActive = isOn;
        rootMain.ScreenFade(isCovered = isOn, 0);
    }
}
