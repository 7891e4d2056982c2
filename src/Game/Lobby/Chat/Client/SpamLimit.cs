namespace Game.Lobby;

/// <summary>Keeps the player from repeating himself, and from saying too much at once. Counts real seconds.</summary>
/// <param name="tell">Shows him why a line is held back.</param>
public sealed class SpamLimit(Action<SYSTEM_MESSAGE> tell)
{
    private const int MaximumDuplicateMsg = 2;

    private string CurSendMsg = "";
    private int CurSendedMsgCnt, SendingMsgCount;
    private bool IsBustPanalty;
    /// <summary>When the last line passed, and when the penalty began.</summary>
    private double bustTime, panaltyTime;

    private static int ChatBustCount => l_SystemVariable.GetData<int>("ChatBustCount");
    private static int ChatBustTimeLimit => l_SystemVariable.GetData<int>("ChatBustTimeLimit");
    private static int ChatBustPanaltyDelay => l_SystemVariable.GetData<int>("ChatBustPaneltyDelay");

    private bool HasBeenQuiet => Clock.RealNow - bustTime >= ChatBustTimeLimit;
    private bool IsPenaltyServed => Clock.RealNow - panaltyTime >= ChatBustPanaltyDelay;

    /// <summary>A refused repetition counts towards a burst too.</summary>
    public bool Refuses(string text) => CheckDuplicationMsg(text) | CheckBustMsg();

    /// <summary>Each frame; nothing else ends a penalty.</summary>
    public void Step()
    {
        if (HasBeenQuiet || (IsBustPanalty && IsPenaltyServed))
        {
            IsBustPanalty = false;
            bustTime = Clock.RealNow;
            panaltyTime = Clock.RealNow;
            SendingMsgCount = 1;
        }
    }

    private bool CheckDuplicationMsg(string text)
    {
        if (IsBustPanalty) return true;
        if (text != CurSendMsg) (CurSendMsg, CurSendedMsgCnt) = (text, 0);
        if (CurSendedMsgCnt >= MaximumDuplicateMsg)
        {
            tell(SYSTEM_MESSAGE.ChatSystem_Alert_NoRepeat);
            return true;
        }
        CurSendedMsgCnt++;
        return false;
    }

    private bool CheckBustMsg()
    {
        if (IsBustPanalty) return !IsPenaltyServed;
        if (HasBeenQuiet || SendingMsgCount <= ChatBustCount)
        {
            bustTime = Clock.RealNow;
            SendingMsgCount++;
            return false;
        }
        tell(SYSTEM_MESSAGE.ChatSystem_Alert_StopBust);
        (IsBustPanalty, panaltyTime) = (true, Clock.RealNow);
        return true;
    }
}
