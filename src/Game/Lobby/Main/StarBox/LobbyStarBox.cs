namespace Game.Lobby;

/// <summary>Turns the arena's stars into rewards, step by step: gold, more gold, and a chest. Then it rests for a while.</summary>
public sealed partial class LobbyStarBox : Component
{
    public Countdown _StarBoxTimeLabel;
    /// <summary>Says that a reward is ready.</summary>
    public SceneObject _StarBoxStateLabel;
    public SceneObject _LockObj;
    /// <summary>The chest shakes when all steps are full.</summary>
    public PositionTween _BoxTweenPosition;
    public RotationTween _BoxTweenRotaion;
    public StarGroup[] _StarBoxList = [];
    public Label _StarCurrentNum;

    private static UserCache Me => Cache.Me;
    private static int StarsOfAStep => UIHelper.GetSystemVariable(SystemVariable.ConditionCountGetStarBox);
    private static int Steps => UIHelper.GetSystemVariable(SystemVariable.StarBoxRewardStackCount);
    private static int FullSteps => StarsOfAStep == 0 ? 0 : Math.Min(Me.StarBoxRewardStarCount / StarsOfAStep, Steps);
    private static bool IsResting => Me.StarBoxRewardCoolTimeStamp > ServerClock.Now;
    public static bool IsRewardDue => !IsResting && FullSteps > Me.StarBoxGotRewardCount;

    public void SetStarBoxInfo()
    {
        UpdateStarBox(Me.StarBoxRewardStarCount);
        (_LockObj.IsActive, _StarBoxStateLabel.IsActive) = (IsResting, IsRewardDue);
        if (IsResting) _StarBoxTimeLabel.Run(Me.StarBoxRewardCoolTimeStamp, onEnd: SetStarBoxInfo);
    }

    public void UpdateStarBox(int stars)
    {
        _StarCurrentNum.Text = $"{stars}";
        foreach (var (i, step) in _StarBoxList.Index()) step.Show(i, StarsOfAStep, stars, i < Me.StarBoxGotRewardCount);
        Shake(stars >= StarsOfAStep * _StarBoxList.Length && Me.StarBoxGotRewardCount != Steps);
    }

    public void OnGetStarBox() => OpenStarBox(SetStarBoxInfo);

    /// <summary>Collects all that is due, or tells why nothing is.</summary>
    public void OpenStarBox(Action? ended)
    {
        if (_waitReward) return;
        if (IsRewardDue) StartRoutine(Collect(ended));
        else SimpleToastPopup.Tell(IsResting ? UI_MESSAGE.StarBoxPopup_2 : UI_MESSAGE.StarBoxPopup_1, StarsOfAStep);
    }

    protected override void OnEnabled() => SetStarBoxInfo();

    private void Shake(bool isOn)
    {
        foreach (var tween in new Tween[] { _BoxTweenPosition, _BoxTweenRotaion })
            if (isOn) tween.Restart();
            else tween.IsOn = false;
        if (!isOn) (_BoxTweenPosition.Transform.LocalPosition, _BoxTweenRotaion.Transform.LocalEuler) = (_BoxTweenPosition.From, Vec3.Zero);
    }
}
