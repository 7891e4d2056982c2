using Thrift;
using Thrift.Transport;

namespace Game.Net;

using static ContentsErrorCode;

/// <summary>The one place where a failed call becomes something that the player sees.</summary>
public static class RpcExceptionHandling
{
    /// <summary>A sweep that finds no room for its loot fails without a code, under the name of its call.</summary>
    private const string Sweep = "BattlePVEApplyMopUp";

    /// <summary>
    /// Seconds after a failure in which a refusal does not make the main screen ask for everything again: what the lobby refuses each time
    /// would be told as soon as the last message is closed.
    /// </summary>
    private const float Calm = 30;

    /// <summary>
    /// Seconds in which a second call without an answer does not cost the new line as well, while that brings anything else: some calls are
    /// never answered.
    /// </summary>
    private const float Trust = 60;

    private static Popup_LabelOnlyPopup? lastWord;
    private static double calmUntil, trustedUntil;

    /// <summary>The player reads why the game is over for him.</summary>
    internal static bool HasLastWord => lastWord.Alive() && lastWord!.IsShow;

    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    /// <summary>For requests to the lobby.</summary>
    /// <param name="closeCallback">Runs when the failure has been dealt with, unless it ends or restarts the game.</param>
    public static void ShowCommonPopup(Exception? e, Action? closeCallback = null)
    {
        if (e is null)
        {
            closeCallback?.Invoke();
            return;
        }

        // A call at which the lobby itself fails is refused, too. An answer that it leaves out may mean that there is nothing to tell.
        if (e is TApplicationException { Type: not TApplicationException.ExceptionType.MissingResult } && !e.Message.Contains(Sweep))
            e = new Orin2Exception { ErrorCode = UndefinedException };
        if (e is not Orin2Exception || Clock.RealNow >= calmUntil)
        {
            calmUntil = Clock.RealNow + Calm;
            NetOrin2.UiNewDirty();
        }
        if (e is Orin2Exception refusal)
        {
            ShowOrin2ExceptionPopup(refusal, closeCallback);
            return;
        }

        if (e is TTransportException { Type: TTransportException.ExceptionType.TimedOut })
        {
            if (Network.LobbyConnected && Network.Lobby.IsSpeaking && Clock.RealNow < trustedUntil)
            {
                ShowCode(UndefinedException, closeCallback);
                // It may have bought or sold something all the same. After a new line that would be asked.
                InventoryRpcHelper.ReadAgain();
                return;
            }
            trustedUntil = Clock.RealNow + Trust;
            Network.CloseLobby();
        }
        var wasLost = !Network.LobbyConnected;
        if (e.Message.Contains(Sweep)) ShowCode(InventoryIsFull, closeCallback);
        else
            NetworkExceptionPolicyUtil.FireByCommonRpcException(
                (isBack, failure) => AfterReconnect(isBack, wasLost, failure, closeCallback));
    }

    /// <summary>For calls to a battle's server.</summary>
    public static void ShowBattleException(Exception? e)
    {
        // Unlike the lobby, a room says only once that its server is closed, and ends nothing but the fight.
        if (e is Orin2Exception { ErrorCode: var code } && IsClosed(code)) ShowCode(code, null);
        else if (e is Orin2Exception refusal) ShowOrin2ExceptionPopup(refusal, null);
        else if (e is not null) NetworkExceptionPolicyUtil.FireByBattleRpcException();
    }

    public static void ShowOrin2ExceptionPopup(Orin2Exception e, Action? closeCallback)
    {
        switch (e.ErrorCode)
        {
            case InvalidToken or ExpiredAuthorization or DuplicationAccess:
                Network.ForceCloseSocket();
                SoundController.I.StopAllSound(false);
                ShowLastWord(e.ErrorCode, Window.Quit);
                break;
            // It says so again when the fight is over.
            case var code when IsClosed(code) && NetworkExceptionPolicyUtil.IsFightLed:
                closeCallback?.Invoke();
                break;
            case var code when IsClosed(code):
                var isPlaying = Network.CurrentLobbyConnnectionState >= LobbyConnectionState.PlayerSelected;
                Network.ForceCloseSocket();
                if (isPlaying) ShowLastWord(e.ErrorCode, NetworkExceptionPolicyUtil.RestartApplication);
                else closeCallback?.Invoke();
                break;
            case ErrorWithMessage:
                var text = Markup.Neutral(e.Why?.Trim() ?? "");
                GetErrorString((int)e.ErrorCode, ref text, out var title);
                if (text == "") closeCallback?.Invoke();
                else ShowPopup(title, text, (int)e.ErrorCode, closeCallback);
                break;
            case KickPeopleMessage:
                ShowLastWord(e.ErrorCode, Window.Quit);
                break;
            case not NotPopUpThrowOut:
                ShowCode(e.ErrorCode, closeCallback);
                break;
        }
    }

    /// <param name="MsgText">Stays as it is where the server words the failure itself.</param>
    public static void GetErrorString(int code, ref string MsgText, out string MsgTitle)
    {
        if (code == (int)ErrorWithMessage) MsgTitle = LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.ErrorMessageTitle);
        else (_, _, MsgText, MsgTitle) = LocalSwitch.GetLocalErrorMessage(code);
    }

    public static string GetErrorString(int code) => LocalSwitch.GetLocalErrorMessage(code).Text;

    public static bool HasErrorCode(Exception? e, int code) => e is Orin2Exception refusal && (int)refusal.ErrorCode == code;

    internal static bool IsClosed(ContentsErrorCode code) => code is InvalidAuthorization or UnderMaintenance or SilentMaintenance;

    /// <param name="wasLost">Else the main screen stays as it is: it might ask again for what has just failed, and so on for ever.</param>
    private static void AfterReconnect(bool isRestored, bool wasLost, Exception? failure, Action? closeCallback)
    {
        // Who has no rider yet has nothing to come back to, and lobbies may refuse him.
        if (Cache.Me.Account.LastPlayerId == 0 && (isRestored || failure is not null)) NetworkExceptionPolicyUtil.RestartApplication();
        else if (!isRestored)
        {
            Network.CloseLobby();
            ShowCommonPopup(failure, closeCallback);
        }
        else if (wasLost && MainSceneManager.Instance is var lobby && lobby && lobby.IsStanding)
        {
            ChattingManager.I.IsChatOn = false;
            lobby.GotoLobby();
        }
        else closeCallback?.Invoke();
    }

    private static void ShowCode(ContentsErrorCode code, Action? close)
    {
        var error = LocalSwitch.GetLocalErrorMessage((int)code);
        ShowPopup(error.TitleText, error.Text, (int)code, close);
    }

    /// <summary>The same message is shown once; everyone who sent it hears when it has been read.</summary>
    private static void ShowPopup(string title, string text, int code, Action? close)
    {
        var body = $"{text}\n({code})";
        if (UIManager.I.FindLabelOnlyPopup(title, body) is var shown && shown) shown.AddOkAnswer(close);
        else Show(title, body, close);
    }

    /// <summary>
    /// The game cannot go on after it: Back answers it too, behind it nobody signs in again, and it comes back after every other message
    /// and in every scene.
    /// </summary>
    private static void ShowLastWord(ContentsErrorCode code, Action end)
    {
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.TRYRECONNECT, true);
        var error = LocalSwitch.GetLocalErrorMessage((int)code);
        var isRead = false;
        if (TimeScheduler.I.AddTickScheduler(nameof(lastWord), Stand)) Stand();

        bool Stand()
        {
            if (isRead) return false;
            if (UIManager.I.FindLabelOnlyPopup(error.TitleText, error.Text)) return true;
            lastWord = Show(error.TitleText, error.Text, End, E_BUTTONSTYLE.BUTTON_OKONLY);
            lastWord.OrNull()?.IsLastWord = true;
            return true;
        }

        void End()
        {
            isRead = true;
            end();
        }
    }

    private static Popup_LabelOnlyPopup? Show(string title, string text, Action? ok, E_BUTTONSTYLE buttons = E_BUTTONSTYLE.BUTTON_SYSTEM) =>
        UIManager.I.ShowLabelOnlyPopup(title, text, buttons, E_LABELSTYLE.LABEL_ONLY, ok);
}
