namespace Game.Lobby;

/// <summary>The last look before a battle: which page of skills the rider takes, which two arrows, and which two items.</summary>
public sealed partial class BattleSettingPopup : SkillSettingDialog
{
    /// <summary>What is told for each <see cref="eSettingType"/>.</summary>
    public List<SceneObject> InfoList = [];

    /// <summary>What the stars of the stage ask for: it may decide what he takes along.</summary>
    public SceneObject Goals;
    public Label[] GoalTexts = [];
    public Sprite[] GoalStars = [];

    public PVEUseItem UseItems;

    private Action? _StartAction;
    private eSettingType _SettingType;
    private l_Stage? stage;

    public enum eSettingType { PVP, PVE, RAID }

    public static BattleSettingPopup? Instance => Live<BattleSettingPopup>.Instance;
    public static bool IsAlive => Instance != null;
    public override EPopUpType Type => EPopUpType.BattleSettingPopup;

    public override void Show()
    {
        base.Show();
        QuestHelper.ShowQuestIndicator(Owner);
    }

    /// <param name="startAction">Begins the battle; the dialog closes after it.</param>
    /// <param name="stage">Of the campaign.</param>
    public void SetPopup(eSettingType type, Action startAction, l_Stage? stage = null)
    {
        (_SettingType, _StartAction, this.stage) = (type, startAction, stage);
        Goals.IsActive = stage is not null;
        if (stage is not null) StarGoalText.Show(stage, GoalTexts, GoalStars);
        foreach (var (i, info) in InfoList.Index()) info.IsActive = i == (int)type;
        UseItems.OnInit();
        Refresh();
    }

    /// <summary>Whether a star that is still missing asks for the arrow.</summary>
    public bool Wants(StatOption arrow) =>
        stage is not null && l_StatOptionGroup.List.Find(row => row.StatType == (int)arrow) is { } row
        && StarGoalText.Missing(stage).Any(goal => AchievementUtil.Serves(row.SkillId, goal.Code));

    public override void Refresh()
    {
        if (!this) return;
        base.Refresh();
        UseItems.OnRefresh();
        if (_SettingType == eSettingType.PVP) ShowArena();
    }

    public void OnStart()
    {
        if (!IsShow || TeamRoomPopup.Hinders()) return;
        _StartAction?.Invoke();
        if (IsShow) OnClose();
    }

    protected override void OnCreated()
    {
        Live<BattleSettingPopup>.Set(this);
        base.OnCreated();
        WinSlider.Value = 0;
        ArenaShowObj.IsActive = Cache.Me.SelectedPlayer?.ArenaRank is not (0 or null);
    }
}
