namespace Game.Ui;

/// <summary>What the fight against a stage's monster has brought, told one thing after the other, and what comes next.</summary>
public sealed class PVEResultForm : BaseForm
{
    private const float Pause = 0.4f, CountTime = 0.9f;
    private static readonly Colour Won = Colour.Parse("E8EEFC"), Missed = Colour.Parse("9AA8C7");

    public SceneObject Victory, Defeat, LevelUp, TimeUp;
    public Label Experience, Gold, Ahead, Remains;
    public ExperienceView Rider;
    /// <summary>Who has won instead, and what he had left.</summary>
    public GameUITexture Opponent;
    public Slider RemainsBar;
    /// <summary>Each comes with a leap and a sound when it is switched on.</summary>
    public List<SceneObject> Stars = [];
    /// <summary>What each star takes, and the mark of those that were done.</summary>
    public List<Label> Wishes = [];
    public List<SceneObject> Ticks = [];

    public override EFormType Type => EFormType.PVEResultForm;

    public void GoOn() => BattleSceneManager.Manager!.GotoLobby(true);

    public override void Show()
    {
        base.Show();
        var room = Cache.Room;
        (Victory.IsActive, Defeat.IsActive) = (room.isWin, !room.isWin);
        AchievementUtil.BattleResult(null);
        StartRoutine(Tell(room));
    }

    private IEnumerator Tell(ClientRoomCache room)
    {
        if (room.isWin && PlayerManager.I.AnyEnemy?.Creature is TheMonster { CanDissolve: true } beaten) beaten.DissolveEffect();
        if (!room.isWin) ShowRemains(room.Enemy);
        else if (room.Stage is { } stage) yield return Tell(stage, room.PvESingleBattleResult!);
        yield return Wait.RealSeconds(Pause);
        AchievementUtil.ShowAchievementSimpleToastPopup(null, GoOn);
    }

    private IEnumerator Tell(l_Stage stage, BattlePVESingleResult result)
    {
        foreach (var (i, goal) in stage.Goals().Index()) (Wishes[i].Text, Wishes[i].Colour) = (goal.Text, Missed);
        Ahead.Text = l_Stage.Find(stage.NextStage) is { } next
            ? LocalSwitch.GetLocalUIString(UI_MESSAGE.CampAhead).SafeFormat(LocalSwitch.GetLocalMonsterName(next.MonsterId).Name)
            : LocalSwitch.GetLocalUIString(UI_MESSAGE.CampDone);
        ShowGain(result, 0);
        for (var i = 0; i < Stars.Count; i++)
        {
            if (Cache.Me.GetStar[i] != 1) continue;
            yield return Wait.RealSeconds(Pause);
            Stars[i].IsActive = Ticks[i].IsActive = true;
            Wishes[i].Colour = Won;
        }
        yield return Wait.RealSeconds(Pause);
        SoundController.I.playOneShot("UI", "UI_Gold_Up", 0);
        for (var (begin, share) = (Clock.RealNow, 0f); share < 1;)
        {
            yield return null;
            share = Math.Min((Clock.RealNow - begin) / CountTime, 1);
            ShowGain(result, share);
        }
        LevelUp.IsActive = result.IncreaseLevel > 0;
    }

    private void ShowGain(BattlePVESingleResult result, float share)
    {
        var learned = (int)(result.IncreaseExperience * share);
        Experience.Text = $"+{learned:N0}";
        Gold.Text = $"+{(long)(result.IncreaseGoldbar * share):N0}";
        Rider.Show(result.Level, result.Experience, result.IncreaseExperience - learned);
    }

    private void ShowRemains(c_BattlePlayer? enemy)
    {
        TimeUp.IsActive = BattleUIManager.BaseScene.BattleTimer.IsTimeUp;
        if (enemy is not { Status: { } status, Ability: { } ability }) return;
        var percent = Math.Clamp((int)Math.Ceiling(100f * status.health / ability.CalcHealth), 1, 100);
        Remains.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.CampRemains).SafeFormat(percent);
        RemainsBar.Value = percent / 100f;
        if (Cache.Room.Stage is { } stage) UIHelper.ShowImage(Opponent, stage.IconAssetName);
    }
}
