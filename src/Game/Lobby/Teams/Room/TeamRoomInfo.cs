namespace Game.Lobby;

/// <summary>One seat of the team's room.</summary>
public sealed class TeamRoomInfo : Component
{
    /// <summary>The states of a member.</summary>
    public const int Ready = 0, NotReady = 1, Disconnected = 2;

    /// <summary>The seat while it is free, and while it is taken.</summary>
    public SceneObject AddObj, NoBodyObj;
    public SceneObject OperateObj, PrepareObj, DisconnectObj, Crown, NoFigure;
    public Label LvLabel, NameLabel;

    public void Show(vPrivateRaidUser? user, bool hasFigure)
    {
        (AddObj.IsActive, NoBodyObj.IsActive) = (user is null, user is not null);
        if (user is null) return;
        var isMe = user.PlayerId == Cache.SelectedPlayerid;
        (OperateObj.IsActive, Crown.IsActive, NoFigure.IsActive) = (!isMe, user.IsOwner(), !hasFigure);
        (LvLabel.Text, NameLabel.Text) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, user.Level), user.ShownName());
        NameLabel.Colour = isMe ? Palette.Gold : Palette.Text;
        ShowState(user);
    }

    public void ShowState(vPrivateRaidUser user) =>
        (PrepareObj.IsActive, DisconnectObj.IsActive) = (user.State == Ready, user.State == Disconnected);
}
