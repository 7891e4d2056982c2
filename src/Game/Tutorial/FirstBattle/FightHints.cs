namespace Game.Tutorial;

/// <summary>
/// The first battle's hints in a real fight: how a kind of weapon shoots that the player has not been taught, until three good shots, and
/// how he chooses a skill arrow, until he has shot one.
/// </summary>
public sealed class FightHints : Component
{
    private const int ShotsToLearn = 3;
    private const string ArrowsKey = "KnowsSkillArrows";

    public SceneObject Draw, Trigger, Arrows;

    private int goodShots, judged;
    /// <summary>Who has fallen and watches the others has nothing to shoot with.</summary>
    private bool canShoot;

    private static List<c_BattlePlayerSkill> MySkills => Cache.Room.Me?.SkillList ?? [];
    private static bool HasCrossbow => Cache.Room.Me?.Weapon?.weaponCategory.IsCrossbowType() == true;

    /// <summary>A quest has asked for skill arrows, and he has done it.</summary>
    private static bool HasShotArrows =>
        Cache.Me.vQuestList.Exists(static quest => quest is { ActionCode: (int)QuestCode.UseSkillArena, IsReward: true });

    /// <summary>In a fight of his own, not in a replay.</summary>
    public static void ShowIfNew(Transform parent)
    {
        if (ReplayManager.I.IsReplayMode) return;
        if (!Preferences.Has(KeyOf(true)) && !Preferences.Has(KeyOf(false)) && HasShotArrows) NoteEarlierFights();
        if (Preferences.Has(KeyOf(HasCrossbow)) && Preferences.Has(ArrowsKey)) return;
        SceneObjectAllocator.AllocateUI(nameof(FightHints), SystemResourcePath.NewUIAssetBundle, parent, true);
    }

    /// <summary>He was taught how a bow shoots, or a crossbow.</summary>
    public static void NoteTaught(bool isCrossbow) => Preferences.Set(KeyOf(isCrossbow), 1);

    protected override void OnStarted() => Refresh();

    protected override void OnFrame()
    {
        var (room, before) = (Cache.Room, judged);
        for (; judged < room.BattleFiredSkillList.Count; judged++)
            if (room.BattleFiredSkillList[judged] is var shot && room.IsMe(shot.sourceId)) Judge(shot.skillId);
        if (judged != before || canShoot != BattleUIManager.I.mBattleControllerActive) Refresh();
    }

    /// <summary>Whoever began before there were these hints was never noted as taught, and knows the weapon in his hands.</summary>
    private static void NoteEarlierFights()
    {
        NoteTaught(HasCrossbow);
        Preferences.Set(ArrowsKey, 1);
    }

    private static string KeyOf(bool isCrossbow) => isCrossbow ? "KnowsCrossbow" : "KnowsBow";

    private void Judge(int skillId)
    {
        // Provisions are fired as well.
        if (MySkills.Find(row => row.skillId == skillId) is not { isArrow: true } arrow) return;
        if (arrow.slotId > 0) Preferences.Set(ArrowsKey, 1);
        if ((HasCrossbow || BattleTutorial.I.DidFullShot) && ++goodShots == ShotsToLearn) NoteTaught(HasCrossbow);
    }

    private void Refresh()
    {
        (canShoot, var isTaught) = (BattleUIManager.I.mBattleControllerActive, Preferences.Has(KeyOf(HasCrossbow)));
        Draw.IsActive = canShoot && !isTaught && !HasCrossbow;
        Trigger.IsActive = canShoot && !isTaught && HasCrossbow;
        Arrows.IsActive = canShoot && !Preferences.Has(ArrowsKey) && MySkills.Exists(static row => row is { slotId: > 0, isArrow: true });
    }
}
