/*
 * Handles the chest and the star box within the screen's sequence. SetTimebox and SetStarBox lay
 * out both before anything moves; StartAniamtion later launches the stars and, if wonBox is set,
 * the chest. It then waits on two fields that callbacks here change: EndBoxJump, raised when the
 * chest has jumped, and StarAniCount, raised once per star. OnFrame moves the stars in flight, and
 * OnClose destroys them.
 */
namespace Game.Ui;

/// <summary>The wins that lead to a chest, and the stars that fly into the star box.</summary>
public sealed partial class PVPRewardResultForm
{
    private const float SecondsBetweenStars = 0.3f;

    /// <summary>One for each win that a chest takes.</summary>
    public SceneObject[] TimeboxWinColorObjs = [];
    public Transform TimeboxAnimationPosition;
    public Widget TimeboxDefaultTexture;
    public Label RemainWinCountLabel;
    public SceneObject RemainWinCountDescObj, BoxAlertObj;
    public Slider StartChestSlider;
    /// <summary>Where the stars fly to, and what they are drawn on.</summary>
    public Transform StarSpr, Flights;
    public SceneObject StarLockObj;
    public Countdown StarCoolTimeLabel;

    private readonly BezierEffect stars = new() { TrailRendererSortingorder = 5 };
    private l_Item? wonBox;
    private int StarAniCount;
    /// <summary>
    /// True from the start, so that a duel without a chest has no jump to wait for.
    /// </summary>
    private bool EndBoxJump = true;

    public override void OnClose()
    {
        stars.Destroy();
        StopRoutines();
        base.OnClose();
    }

    protected override void OnFrame() => stars.BezierUpdate();

    private void SetTimebox()
    {
        var needed = UIHelper.GetSystemVariable(SystemVariable.ConditionWinCountGetArenaBox);
        // A result without a reward box counts as no wins.
        var count = ArenaResult.RewardBox?.ArenaBoxRewardBattleCount ?? 0;
        foreach (var (i, mark) in TimeboxWinColorObjs.Index()) mark.IsActive = i < count;
        // Only an exact match fetches the chest; otherwise wonBox is null and the sequence skips
        // it. With 3 wins needed and 2 counted, two marks light up and the label gets 1.
        wonBox = count == needed ? ParentResultForm.GetRewardArenaBox() : null;
        RemainWinCountLabel.Text = wonBox is null ? Text(UI_MESSAGE.ArenaResultTimeLable, needed - count) : Text(UI_MESSAGE.Completed);
        BoxAlertObj.IsActive = count == needed && LobbyArenaBoxUtil.CheckArenaBoxIsFull();
        RemainWinCountDescObj.IsActive = !BoxAlertObj.IsActive;
    }

    private void ShowChest(l_Item box)
    {
        var made = SceneObjectAllocator.AllocatePool("ChestAnimation", SystemResourcePath.ArenaAssetBundle, TimeboxAnimationPosition);
        var chest = made.OrNull()?.Get<ChestAnimation>();
        // Leaving here keeps EndBoxJump true, so a chest that could not be made does not hold up
        // the sequence. Past this point the flag is lowered before the jump starts, and only the
        // jump's callback raises it again.
        if (chest == null) return;
        UIManager.InitializeTransform(chest.Transform);
        (EndBoxJump, TimeboxDefaultTexture.Owner.IsActive) = (false, false);
        chest.SetBoxInfo(box.AssetName, TimeboxDefaultTexture);
        chest.PlayJumpAnimation(() => EndBoxJump = true);
    }

    private void SetStarBox()
    {
        // No star has flown yet, so the slider starts at the count from before the duel.
        ShowStars();
        stars.Parent = Flights;
        stars.SettingBezier(0.8f, 0.5f, 0.5f, 0.5f, 1, 1.3f, "", "FX_StarRun", "FX_StarEnd", SystemResourcePath.CommonUIAssetBundle,
            OnStarRunEffectCallback);
        // Without a reward box the default time lies in the past, and the lock stays off.
        var opens = ArenaResult.RewardBox?.StarBoxRewardCoolTimeStamp ?? default;
        if (StarLockObj.IsActive = opens > ServerClock.Now) StarCoolTimeLabel.Run(opens, onEnd: () => StarLockObj.IsActive = false);
    }

    private IEnumerator StartStartEffect()
    {
        // Launches one star per ClearRank without waiting for it to arrive: three stars leave
        // within 0.6 seconds.
        for (var i = 0; i < ArenaResult.ClearRank; i++)
        {
            SoundController.I.playOneShot("Effect_Battle", "UI_Arena_Result_star", 0);
            stars.StartBezier(Emblem.Transform.Position, StarSpr.Position);
            yield return Wait.Seconds(SecondsBetweenStars);
        }
    }

    /// <summary>
    /// The sequence relies on one call per star: a missing call would keep StarAniCount below
    /// ClearRank and the buttons hidden.
    /// </summary>
    private void OnStarRunEffectCallback()
    {
        StarAniCount++;
        ShowStars();
    }

    private void ShowStars() => StartChestSlider.Value =
        UIHelper.Ratio(ParentResultForm.PrevStarCount + StarAniCount, 0, l_SystemVariable.GetData<int>("ConditionCountGetStarBox"));
}
