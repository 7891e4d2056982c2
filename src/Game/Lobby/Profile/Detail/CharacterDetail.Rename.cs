namespace Game.Lobby;

using static UI_MESSAGE;

public sealed partial class CharacterDetail
{
    public SceneObject RenameButton;

    private Popup_LabelMessageInput? renamePopup;

    private static int RenamePrice => l_SystemVariable.GetData<int>(SystemVariable.ChangeCharacterNameCashCount);

    public void ClickRename()
    {
        renamePopup = UIManager.BaseScene!.ShowPopUpType<Popup_LabelMessageInput>(EPopUpType.Popup_LabelMessageInput)!;
        renamePopup.SetTitle(Text(ChangeNameTitle));
        renamePopup.SetDesc(Text(ChangeNameDefault));
        renamePopup.SetConfirmAction(RenameRpcCall);
        renamePopup.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Price, RenamePrice);
        renamePopup.SetInputStartingMesasge(Text(InsertName));
        renamePopup.SetSubLabel([Text(InputChatacterNamePopupTip), Text(InputChatacterNamePopupTipKo)]);
    }

    public void RenameRpcCall(string name)
    {
        if (RiderName.Check(name)) AuthRpcHelper.Rename(name, RenamePrice, Renamed);
    }

    private void Renamed(string name)
    {
        LobbyTopHud.Refresh();
        if (!this) return;
        rider.Player.PlayerName = name;
        LeftInfo();
        if (renamePopup && renamePopup.IsShow) renamePopup.OnClose();
        UIManager.I.ShowLabelOnlyPopup(Text(NoResourcesPopup_01), Text(ChangeCharacterNameSuccess, ForeignText.Line(name)),
            E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
    }
}
