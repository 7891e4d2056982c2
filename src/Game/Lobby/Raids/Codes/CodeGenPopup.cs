namespace Game.Lobby;

/// <summary>The door of a private raid: the player has a code made for his friends, or types one that he was given.</summary>
public sealed class CodeGenPopup : BaseDialog
{
    /// <summary>A request is on its way, or another dialog stands in this one's place.</summary>
    private bool clickLock;
    private int m_curRaidId;
    private Action<string, int>? CallbackRaidStart;

    public override EPopUpType Type => EPopUpType.CodeGenPopup;

    /// <param name="raidStart">Enters the room of a code, and hears which raid it is for.</param>
    public void ShowFinalize(int raidId, Action<string, int> raidStart)
    {
        m_curRaidId = raidId;
        CallbackRaidStart = raidStart;
        clickLock = true;
        Cache.ClipboardData = "";
        BattleBossRaidRPCHelper.QueryPrivateOwner(this.Then<vPrivateBossRaid>(ShowCode, Return));
    }

    public void GenerateCode()
    {
        if (clickLock) return;
        clickLock = true;
        BattleBossRaidRPCHelper.CreatePrivateKey(m_curRaidId, this.Then<vPrivateBossRaid>(ShowCode, Return));
    }

    public void InputCode()
    {
        if (clickLock) return;
        var input = Open<Popup_LabelMessageInput>(EPopUpType.Popup_LabelMessageInput)!;
        clickLock = true;
        OnHide();
        input.SetTitle(UIHelper.GetLocalSwitchUI(UI_MESSAGE.CodeGenInputTitle));
        input.SetDesc(UIHelper.GetLocalSwitchUI(UI_MESSAGE.CodeGenInputTip));
        input.SetPlaceHolder(Cache.ClipboardData ?? "");
        input.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Close);
        input.SetCloseAction(() =>
        {
            Return();
            return true;
        });
        input.SetConfirmAction(code =>
        {
            input.SetCloseAction(null);
            BattleBossRaidRPCHelper.QueryPrivateCode(code, this.Then<vPrivateBossRaid>(Enter, Return));
        });
    }

    public override void OnClose()
    {
        if (!clickLock) base.OnClose();
    }

    private void ShowCode(vPrivateBossRaid raid)
    {
        if (string.IsNullOrEmpty(raid.Code))
        {
            Return();
            return;
        }
        OnHide();
        Open<CodeRequestPopup>(EPopUpType.CodeRequestPopup).OrNull()?.ShowFinalize(raid.Code, raid.UtcExpire, Return);
    }

    private void Enter(vPrivateBossRaid room)
    {
        if (PackedTime.Left(room.UtcExpire) == TimeSpan.Zero || l_Raid.Find(room.RaidId) is not { } raid)
            Refuse(UIHelper.GetLocalSwitchUI(UI_MESSAGE.CodeGenTitle), UIHelper.GetLocalSwitchUI(UI_MESSAGE.CodeGenNotFound));
        else if (Cache.Me.SelectedPlayer!.TopArenaRank < raid.RaidOpenConditionValue)
            Refuse(LocalSwitch.GetLocalRaidMessage(raid.Id).Name,
                UIHelper.GetLocalSwitchUI(UI_MESSAGE.CodeGenNeedMoveUp, ArenaShowUtil.GetArenaName(raid.RaidOpenConditionValue)));
        else
        {
            (Cache.RaidCodeExpire, clickLock) = (room.UtcExpire, false);
            CallbackRaidStart?.Invoke(room.Code, room.RaidId);
            OnClose();
        }
    }

    /// <summary>Back closes the box without any answer, so this dialog waits behind it.</summary>
    private void Refuse(string title, string text)
    {
        Return();
        UIManager.I.ShowLabelOnlyPopup(title, text, E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
    }

    private void Return()
    {
        clickLock = false;
        if (this && !IsShow) Show();
    }
}
