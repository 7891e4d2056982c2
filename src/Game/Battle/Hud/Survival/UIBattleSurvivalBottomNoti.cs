namespace Game.Battle;

/// <summary>How a survival stands: the time that is left, and how many are still in the saddle.</summary>
public sealed class UIBattleSurvivalBottomNoti : Component
{
    public Label label_SurvivalTimer, label_SurvivalMember;

    private static SurvivalManager Run => SurvivalManager.I;

    public void Initialize()
    {
        onLifeTime(Run.GetSurvivalRemainTime());
        onNotiMessage(Run.GetLastBattleSurvivalMessage());
    }

    public void ShowRemainMemberView() { }

    public void HideRemainMemberView() { }

    protected override void OnStarted() => Initialize();

    protected override void OnEnabled()
    {
        Run.CB_LifeTimer += onLifeTime;
        Run.CB_SurvivalMessage += onNotiMessage;
    }

    protected override void OnDisabled()
    {
        if (!SurvivalManager.ExistInstance()) return;
        Run.CB_LifeTimer -= onLifeTime;
        Run.CB_SurvivalMessage -= onNotiMessage;
    }

    /// <param name="left">Zero as long as no run has begun.</param>
    private void onLifeTime(TimeSpan left)
    {
        if (left != TimeSpan.Zero) label_SurvivalTimer.Text = SurvivalTime.Text(left);
    }

    private void onNotiMessage(BattleSurvivalMessage? last) =>
        label_SurvivalMember.Text = $"{last?.RemainMember ?? Run.DicMatchUser.Count:00}";
}
