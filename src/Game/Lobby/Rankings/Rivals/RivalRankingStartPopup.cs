/*
 * Runs a countdown whose text RivalTime builds from the time left, and sets the number of riders
 * beside the configured maximum. OnCloseCallback, if set, is called once the base class has done
 * its closing.
 */
namespace Game.Lobby;

/// <summary>Tells that a race among rivals has begun.</summary>
public sealed class RivalRankingStartPopup : BasePopupForm
{
    public Countdown RemainTimeLabel;
    public Label PlayerCountLabel;

    public override EFormType Type => EFormType.RivalRankingStartPopup;
    public Action? OnCloseCallback { get; set; }

    public void Init(DateTime remainTime, int totalPlayerCount)
    {
        RemainTimeLabel.Run(remainTime, left => RivalTime.Text(UI_MESSAGE.RivalRanking_Start_Time, left));
        PlayerCountLabel.Text = UIHelper.GetLocalSwitchUI(
            UI_MESSAGE.RivalRanking_Start_Member, totalPlayerCount, l_SystemVariable.GetData<int>("RivalRankingMaxMember"));
    }

    public override void OnClose()
    {
        base.OnClose();
        OnCloseCallback?.Invoke();
    }
}
