namespace Game.Lobby;

/// <summary>Picks the skill for one of the two slots, from all that can be taken into a battle.</summary>
public sealed class BattleReadySettingPopup : BaseDialog
{
    /// <summary>Where the list stands for each <see cref="ePos"/>.</summary>
    public List<Transform> PosList = [];

    public SceneObject ContentsObj;

    /// <summary>Holds a copy of <see cref="Prefabs"/> for each tab of the tree that has such skills.</summary>
    public Transform Table;

    public SceneObject Prefabs;
    public ScrollView Scrollview;

    /// <summary>What the skill does that he looks at: the one in the slot, until the mouse rests on another.</summary>
    public Label Told;

    private Action? _CloseCallback;

    public enum ePos { Skill, Ready }

    public static BattleReadySettingPopup? Instance => Live<BattleReadySettingPopup>.Instance;
    public static bool IsAlive => Instance != null;
    public override EPopUpType Type => EPopUpType.BattleReadySettingPopup;

    /// <summary>The slot that is filled: 1 or 2.</summary>
    public int EquipId { get; private set; }

    /// <summary>Runs when a skill was put in or taken out.</summary>
    public Action? EquipCallback { get; private set; }

    public override void Show()
    {
        base.Show();
        Live<BattleReadySettingPopup>.Set(this);
    }

    /// <summary>May be called again, for the other slot.</summary>
    public void Init(int slot, ePos position, Action? equipped, Action? closed)
    {
        (EquipId, EquipCallback, _CloseCallback) = (slot, equipped, closed);
        ContentsObj.Transform.MoveUnder(PosList[(int)position], false);
        (ContentsObj.Transform.LocalPosition, ContentsObj.Transform.LocalScale) = (Vec3.Zero, Vec3.One);
        var skills = l_StatOptionGroup.List.FindAll(row => row.UseEquipBtn == 1);
        Tell(PresetDataHelper.GetEquipSkillInfo(SurvivalUtil.bInnerSurvival)[slot - 1]?.StatType ?? (StatOption)skills[0].StatType);
        if (Table.Children.Any()) return;
        foreach (var tab in skills.GroupBy(row => row.Tab))
            SceneObjectAllocator.Allocate(Prefabs, Table)!.Require<BattleSkillGroupListItem>().SetData(tab.Key, [.. tab]);
        Scrollview.ResetPosition();
    }

    /// <summary>One that is not learned tells what its first level brings.</summary>
    public void Tell(StatOption type)
    {
        var level = Math.Max(PresetDataHelper.GetStatData(type, SurvivalUtil.bInnerSurvival).StatOptionLevel, 1);
        var uses = SkillLook.Level(type, level) is { } row ? SkillLook.Value(row) : "";
        var name = UIHelper.GetLocalSwitchUI(UI_MESSAGE.HighlightString, SkillLook.Name(type));
        Told.Text = $"{name}  {LocalSwitch.GetLocalStatOptionMessage((int)type).Desc} {uses}";
    }

    public override void OnClose()
    {
        Live<BattleReadySettingPopup>.Release(this);
        base.OnClose();
        RunOnce(ref _CloseCallback);
    }
}
