namespace Game.Lobby;

/// <summary>A line of news from a run: who has fallen, and to whom, or how much time is left.</summary>
public sealed class SurvivalLogListItem : UIScrollListBase
{
    /// <summary>A rider who was beaten, one who fell without an opponent, and a notice of the time.</summary>
    public SceneObject obj_Type1, obj_Type2, obj_Type3;
    public Label label_Type1AttackerName, label_Type1VictimName, label_Type2VictimName, label_Message;
    public AlphaTween? tween_Alpha;

    public void InitSurvivalLog(BattleSurvivalMessage message)
    {
        var (isFall, isBeaten) = (message.MsgType == ESurvivalToastMsg.KillMsg, !string.IsNullOrEmpty(message.SenderName));
        (obj_Type1.IsActive, obj_Type2.IsActive) = (isFall && isBeaten, isFall && !isBeaten);
        obj_Type3.IsActive = message.MsgType == ESurvivalToastMsg.TimeMsg;
        label_Type1AttackerName.Text = ForeignText.Line(message.SenderName);
        label_Type1VictimName.Text = label_Type2VictimName.Text = ForeignText.Line(message.TargetName);
        label_Message.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalTimeNotice, message.TargetName ?? "");
        tween_Alpha.OrNull()?.Restart();
    }
}
