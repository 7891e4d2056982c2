namespace Game.Ui;

/// <summary>Slides a side panel in and out, and turns its arrow.</summary>
public class TogglePanel : Component
{
    /// <summary>From hidden to shown.</summary>
    public PositionTween tweener;
    public Sprite arrow;
    public bool IsSelectEquip, IsLobbyChat, IsLeft;
    /// <summary>The panel is out.</summary>
    public bool IsShow = true;

    /// <summary>What must clear a notch of the screen while the panel is out.</summary>
    [Filled] private Transform[] _slideObjects = [];

    public void OnToggle()
    {
        if (IsShow) tweener.PlayReverse();
        else tweener.PlayForward();
        IsShow = !IsShow;
        foreach (var part in _slideObjects) part.LocalPosition += new Vec3(ChinaInitToolManager.I.SafeHeight / (IsShow ? 2 : -2), 0, 0);
        TurnArrow();
        if (IsSelectEquip && EquipSelectLeft.Instance is var picker && picker)
        {
            picker.IsShowUI = IsShow;
            picker.SetSlideArrowActive();
        }
        else if (IsLobbyChat && LobbyChatLeftUI.Instance is var chat && chat)
        {
            chat.IsShow = IsShow;
            chat.SetSlideArrowActive();
        }
    }

    protected override void OnStarted()
    {
        if (!tweener.IsOn) tweener.Factor = IsShow ? 1 : 0;
        TurnArrow();
        QuestHelper.LobbyTogglepanelCallback ??= OnToggle;
        if (QuestHelper.GetCurrentQuestCode() == (int)QuestCode.MakeFriendArranged && UIManager.BaseScene is var root && root)
            QuestHelper.ShowQuestIndicator(root.Owner);
    }

    protected override void OnDestroyed() => (QuestHelper.EnableSlider, QuestHelper.LobbyTogglepanelCallback) = (false, null);

    private void TurnArrow() => arrow.Transform.LocalScale = new Vec3(IsShow == IsLeft ? 1 : -1, 1, 1);
}
