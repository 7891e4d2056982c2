namespace Game.Lobby;

using static ContentsErrorCode;
using static UI_MESSAGE;

/// <summary>Tells or asks something about one other rider.</summary>
public sealed class NoticeFriendPopup : BaseDialog
{
    public Label titleLabel, msgLabel, nickNameLabel, buttonTextLabel, okTextLabel;
    /// <summary>The one that only closes, then OK and cancel.</summary>
    public SceneObject[] buttons = [];

    private Action? okFunc;
    private string nickName = "";

    public override EPopUpType Type => EPopUpType.NoticeFriendPopup;
    public Action? closeFunc { get; set; }
    public ContentsErrorCode errorCode { get; private set; } = UnKnownError;

    public static NoticeFriendPopup? Open(UI_MESSAGE title, UI_MESSAGE message, string? name, UI_MESSAGE? caption = null)
    {
        var notice = Open<NoticeFriendPopup>(EPopUpType.NoticeFriendPopup);
        if (notice) notice.Set(Text(title), Text(message), name, Text(caption));
        return notice;
    }

    public static NoticeFriendPopup? Open(ContentsErrorCode refusal, string? name)
    {
        var notice = Open<NoticeFriendPopup>(EPopUpType.NoticeFriendPopup);
        if (notice) notice.Set(refusal, name);
        return notice;
    }

    /// <param name="name">As it came from the server or the keys.</param>
    /// <param name="caption">Of the button that agrees; empty for a plain OK.</param>
    public void Set(string title, string message, string? name, string caption)
    {
        nickName = name ?? "";
        (titleLabel.Text, msgLabel.Text) = (title == "" ? Text(NoResourcesPopup_01) : title, message);
        nickNameLabel.Text = ForeignText.Line(name);
        okTextLabel.Text = caption == "" ? Text(FriendNoticeOk) : caption;
        buttonTextLabel.Text = Text(FriendNoticeOk);
        ShowButtons(asks: false);
    }

    public void Set(ContentsErrorCode code, string? name)
    {
        errorCode = code;
        UI_MESSAGE? title = code switch
        {
            NotEnoughOppositeFriendList or TargetUserFriendListFull => NoticeFriendPopup_Title_03,
            NotEnoughMyFriendList => NoticeFriendPopup_Title_01,
            _ => null,
        };
        Set(Text(title), Reason(code), name, code == AlreadyInvitedByPlayer ? Text(NoticeFriendPopup_Message_12) : "");
    }

    /// <summary>Makes it a question. A rider who has asked first is looked up among the requests, which may be gone meanwhile.</summary>
    public void AddFunc1(Action<FriendCandidate> agreed, FriendCandidate candidate) => Ask(() =>
    {
        if (errorCode == AlreadyInvitedByPlayer) FindRequest(nickName, agreed);
        else agreed(candidate);
    });

    /// <summary>Makes it a question.</summary>
    public void AddFunc2(Action<vv_Friend> agreed, vv_Friend friend) => Ask(() => agreed(friend));

    /// <summary>Closes first: the answer may be another notice.</summary>
    public void OnOK() => CloseFor(() => okFunc?.Invoke());

    public override void OnClose()
    {
        var closed = closeFunc;
        closeFunc = null;
        base.OnClose();
        closed?.Invoke();
    }

    private static string Text(UI_MESSAGE? id) => id is null ? "" : LocalSwitch.GetLocalUIString(id.Value);

    private static string Reason(ContentsErrorCode code) => code switch
    {
        DoneRequestFriendship => Text(NoticeFriendPopup_Message_10),
        AlreadyFriendship => Text(NoticeFriendPopup_Message_05),
        NotEnoughOppositeFriendList or TargetUserFriendListFull => Text(NoticeFriendPopup_Message_06),
        NotEnoughMyFriendList => Text(NoticeFriendPopup_Message_07),
        FriendDoesNotExist => Text(NoticeFriendPopup_Message_09),
        AlreadyInvitedByPlayer => Text(NoticeFriendPopup_Message_11),
        CantRequestFriendshipToMyself => Text(NoticeFriendPopup_Message_13),
        CantSearchMyself => Text(NoticeFriendPopup_Message_14),
        _ => IErrorMessage.Get((int)code)?.Text ?? $"{code}",
    };

    private static void FindRequest(string name, Action<FriendCandidate> found) =>
        FriendRpcHelper.GetFriendInviteList(0, UIHelper.GetSystemVariable(SystemVariable.RequestFriendsCount), (requests, failure) =>
        {
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else if (requests!.Find(request => request.Player?.PlayerName == name) is { } request) found(request);
            else Open(NotTargetUserRequest, name);
        });

    private void Ask(Action agreed)
    {
        okFunc = agreed;
        ShowButtons(asks: true);
    }

    private void ShowButtons(bool asks)
    {
        foreach (var (i, button) in buttons.Index()) button.IsActive = i > 0 == asks;
    }
}
