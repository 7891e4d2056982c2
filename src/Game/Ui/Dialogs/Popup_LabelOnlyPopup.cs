namespace Game.Ui;

/// <summary>
/// The message box. Each scene has one that all messages share: the next message takes the place of the one on the screen, whose answers
/// are then never called. Show it first, then give it a title, the style of its text, and the style of its buttons.
/// </summary>
public partial class Popup_LabelOnlyPopup : BaseDialog
{
    public Label LabelTitle;

    private Action? eventFuncYES, eventFuncNO;
    /// <summary>Back, answering nothing, ends the program: there is nowhere to go.</summary>
    private bool backButtonIsAppClose;
    private bool isOnlyClose;
    /// <summary>Where it stands while no loading screen lies over everything.</summary>
    private Transform? home;
    /// <summary>The frame in which the message came: Enter may have caused it, and must not answer it too.</summary>
    private int shownIn;

    public override EPopUpType Type => EPopUpType.Popup_LabelOnlyPopup;

    /// <summary>Made for one message, it goes with its answer; the shared box is only hidden.</summary>
    public bool IsDisposable { get; set; }

    /// <summary>This message stays when another screen opens.</summary>
    public bool IsLastWord { get; set; }

    public override void Show()
    {
        base.Show();
        isOnlyClose = backButtonIsAppClose = isGotoShop = IsLastWord = false;
        if (m_btnPosSwapped) BtnPosSwap();
        shownIn = Clock.Frame;
        SetTitleLabel(LocalSwitch.GetLocalUIString(UI_MESSAGE.NoResourcesPopup_01));
        SetOkBtnLabel(LocalSwitch.GetLocalUIString(Ok));
        StandBeforeLoading();
    }

    /// <summary>Leaves a loading screen before that ends.</summary>
    public void StandAtHome()
    {
        if (home) Transform.MoveUnder(home, false);
        home = null;
    }

    public void SetTitleLabel(string title) => LabelTitle.Text = title;

    /// <summary>Somebody else waits for the same OK.</summary>
    public void AddOkAnswer(Action? answer) => eventFuncYES += answer;

    /// <summary>The close button answers nothing.</summary>
    public void SetOnlyClose() => isOnlyClose = true;

    public void SetBackButtonIsAppClose() => backButtonIsAppClose = true;

    /// <summary>The same message is on the screen.</summary>
    public bool AlreadyShown(string title, string text) =>
        IsShow && Owner.IsActive && _LableType1.IsActive && LabelTitle.Text == title && Label1Basic.Text == text;

    /// <summary>The Back key. Where OK is the only answer, closing gives it.</summary>
    public override void OnClose() => Answer(ButtonStyle == E_BUTTONSTYLE.BUTTON_OKONLY ? eventFuncYES : null);

    /// <summary>A quest's box only tells: what waits behind it goes on.</summary>
    public override void OnBack()
    {
        if (ButtonStyle == E_BUTTONSTYLE.BUTTON_QUEST) Click_CloseButton();
        else base.OnBack();
    }

    public void Click_ButtonOK() => Answer(eventFuncYES);
    public void Click_ButtonCancel() => Answer(eventFuncNO);
    public void Click_CloseButton() => Answer(isOnlyClose ? null : eventFuncNO);

    /// <summary>Where OK is the only button, Enter presses it.</summary>
    protected override void OnFrame()
    {
        var isNotice = ButtonStyle is E_BUTTONSTYLE.BUTTON_OKONLY or E_BUTTONSTYLE.BUTTON_SYSTEM;
        if (isNotice && shownIn != Clock.Frame && !Input.IsTyping && Input.Went(Key.Return)) Click_ButtonOK();
    }

    private void StandBeforeLoading()
    {
        if (!LoadingViewerUtil.IsBattleLoading || Transform.Parent == LoadingViewer.I.uiRoot) return;
        home = Transform.Parent;
        Transform.MoveUnder(LoadingViewer.I.uiRoot, false);
    }

    /// <summary>Closes first: the answer may show the next message in the same box.</summary>
    private void Answer(Action? answer)
    {
        var isEnd = backButtonIsAppClose && Input.Went(Key.Escape);
        var isOnlyAnswer = ButtonStyle == E_BUTTONSTYLE.BUTTON_OKONLY;
        var isNotice = isOnlyAnswer || eventFuncYES is null;
        eventFuncYES = eventFuncNO = null;
        OnHide();
        StandAtHome();
        if (isOnlyAnswer) answer?.Invoke();
        if (isNotice && !IsShow) ReturnFromLoading();
        if (isEnd) Window.Quit();
        if (!isOnlyAnswer) answer?.Invoke();
        if (IsDisposable && this && !IsShow) Close();
    }

    /// <summary>The player has read why a battle cannot begin: its loading screen gives way to the lobby.</summary>
    private static void ReturnFromLoading()
    {
        if (LoadingViewerUtil.IsBattleLoading && BattleSceneManager.Manager is var battle && battle) battle.GotoLobby(true);
    }
}
