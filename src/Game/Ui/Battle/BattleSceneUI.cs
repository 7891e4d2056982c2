namespace Game.Ui;

/// <summary>
/// The interface of a battle. Whatever happens in the fight reaches the bars, arrows and banners through here. Its parts are templates
/// under "Prefab/Battle/", called like their members of <see cref="E_HUD"/>.
/// </summary>
public partial class BattleSceneUI : BaseFormScene
{
    public enum E_HUD
    {
        Battle_TargetDir, Battle_TargetDir_Weak, Battle_TargetDir_SkillCancle, Battle_SkillCancel, Battle_PVPInfo2, Battle_PVPInfo2_Left,
        Battle_PVEInfo2, Battle_PVEInfo2_Left, Battle_BossRaidPlayerBG, PVP_ArmorBreak, MissionBar2, MissionBar2_Left, BattlePlayerInfo2,
        BattlePlayerInfo2_Left, WaitPlayerNotice, BattlePartBreakGroup, BattlePartBreakGroup_Left, Battle_TargetDir_SmartPing,
        BattleClickTrigger, Survival_BattlePlayerInfo, Survival_BattlePlayerInfo_Left,
    }

    /// <summary>Places in <see cref="BaseFormScene.anchors"/>.</summary>
    private const int Centre = 0, Right = 2, Enemy = 4, Me = 5, Left = 7, LeftLow = 8;

    /// <summary>Arrows and missions; off while the HUD is hidden.</summary>
    public Transform HUD;
    public BattleTimer BattleTimer;
    /// <summary>The player's controls for either hand.</summary>
    public SceneObject LeftMode, RightMode;
    [Filled] private UIBattleSkillSlot? LeftSkillSlot, RightSkillSlot;

    /// <summary>What is shown and hidden together.</summary>
    private readonly List<SceneObject> BattleUIList = [];

    public BattlePartBreakGroup? partsBreakGroup { get; private set; }
    public UIInGameMission? InGameMissionUI { get; private set; }
    public UIBattleSkillSlot SkillSlot => (IsLeftHanded ? LeftSkillSlot : RightSkillSlot)!;
    public string SpecialBuffName => IsLeftHanded ? "Battle_SpecialBuff_Left" : IsRaid ? "Battle_SpecialBuff_Raid" : "Battle_SpecialBuff";
    public string EnemySpecialBuffName => "Battle_SpecialBuff_Enemy";

    private static bool IsLeftHanded => OptionInfo.I.LeftHandMode == 1;

    public override void Initialize() => UIRoot = this.Require<InterfaceRoot>();

    /// <summary>The parts that the fight itself needs, one a frame, behind the loading screen.</summary>
    /// <param name="progress">Where the loading screen's bar stands.</param>
    public IEnumerator AsyncInitialize(float progress)
    {
        Initialize();
        LoadingViewerUtil.SetProgress(progress + 0.01f);
        yield return null;
        PlayerInfo = CreateUIWithComponent<UIPlayerHPBar>(
            SurvivalUtil.bInnerBattle ? E_HUD.Survival_BattlePlayerInfo : E_HUD.BattlePlayerInfo2, anchors[Me], true);
        yield return null;
        if (PlayerInfo) PlayerInfo.Init();
        AddBattleUIList(BattleTimer.Owner);
        partsBreakGroup = CreateUIWithComponent<BattlePartBreakGroup>(E_HUD.BattlePartBreakGroup_Left, anchors[Left], false);
        IsOpen = true;
        ShowBrokenParts(false);
        yield return null;
    }

    /// <summary>The first lesson has no bars and no clock: only the arrow that leads to the opponent.</summary>
    public virtual void ShowHUD(bool isShown)
    {
        var isLesson = BattleTutorial.I.TutorialStart;
        foreach (var part in BattleUIList)
            if (part) part.IsActive = isShown && (!isLesson || part == TargetDir.OrNull()?.Owner);
        if (InGameMissionUI && !InGameMissionUI.beUsed) InGameMissionUI.Hide();
        if (isShown) return;
        SpecialDirect.Hide();
        EnemySpecialDirect.Hide();
    }

    public void UpdateBattleTimerData(float totalTime) => BattleTimer.UpdateTimerData(totalTime);

    public int GetActiveSkillIndex() => SkillSlot.GetActiveSkillIndex();

    public override void OnGameFinish() => BattleSceneManager.Manager!.GotoLobby(false);

    public override void Clear()
    {
        base.Clear();
        foreach (var part in BattleUIList) SceneObjectAllocator.Destroy(part, true);
        BattleUIList.Clear();
        foreach (var banners in new[] { SpecialDirect, EnemySpecialDirect }) banners.Release();
    }

    /// <summary>
    /// A battle is left through its pause panel only; a replay at any moment of its fight. Whatever lies over the result closes; the
    /// result itself has its own ways out.
    /// </summary>
    public override void OnBack()
    {
        if (ReplayManager.I.IsReplayMode && MainStorage.ClientBattleController is { HasResult: false }
            && ClientBattleController.CheckIsBattleState()) BattleSceneManager.Manager!.ForceEndBattle();
        else if (GameStateManager.I.NowState == GameStateManager.GameState.RESULT && !UIManager.I.IsLoadingView() && BackDialog()
            && IsBasePopup()) base.OnBack();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UICamEnable(false);
        PreLoadBattleUI();
        LeftMode.IsActive = IsLeftHanded;
        RightMode.IsActive = !IsLeftHanded;
    }

    protected override void OnDestroyed()
    {
        IsOpen = false;
        Clear();
    }

    private void PreLoadBattleUI()
    {
        mReadyFight = CreateUIWithComponent<UIReadyFight>(E_HUD.WaitPlayerNotice, anchors[Centre], false);
        InGameMissionUI = CreateUIWithComponent<UIInGameMission>(IsLeftHanded ? E_HUD.MissionBar2_Left : E_HUD.MissionBar2, HUD, true);
        SkillCancleUI = CreateUIWithComponent<UISkillCancle>(E_HUD.Battle_SkillCancel, anchors[IsLeftHanded ? LeftLow : Right], true);
        if (SkillCancleUI) SkillCancleUI.SetActive(false);
        TargetDir = CreateUIWithComponent<UITargetDir>(E_HUD.Battle_TargetDir, HUD, true);
        WeakNavigation = CreateUIWithComponent<UITargetDir>(E_HUD.Battle_TargetDir_Weak, HUD, true);
        SkillCancleNavigation = CreateUIWithComponent<UITargetDir>(E_HUD.Battle_TargetDir_SkillCancle, HUD, true);
        SmartPingNavigation = CreateUIWithComponent<UITargetDir>(E_HUD.Battle_TargetDir_SmartPing, HUD, true);
        if (!Cache.Status.IsPVEEctype && SkillSlot) AddBattleUIList(SkillSlot.Owner);
        if (IsRaid)
        {
            InitSmartPingTransform();
            BattleTrigger = CreateUIWithComponent<BattleClickTrigger>(E_HUD.BattleClickTrigger, HUD, true);
        }
        if (BattleTutorial.I.TutorialStart) return;
        SpecialDirect.PreLoad((IsLeftHanded ? LeftMode : RightMode).Transform, SpecialBuffName);
        EnemySpecialDirect.PreLoad(anchors[Enemy], EnemySpecialBuffName);
    }

    private T? CreateUIWithComponent<T>(E_HUD kind, Transform parent, bool isListed) where T : Component
    {
        var made = BattleUIManager.CreateComponent<T>(kind.ToString(), parent);
        if (made && isListed) AddBattleUIList(made.Owner);
        return made;
    }

    private void AddBattleUIList(SceneObject part)
    {
        if (part) BattleUIList.Add(part);
    }

    private void ShowBrokenParts(bool isShown)
    {
        if (partsBreakGroup) partsBreakGroup.ShowBrokenPartStatus(isShown);
    }
}
