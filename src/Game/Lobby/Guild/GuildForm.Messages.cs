namespace Game.Lobby;

using static GuildWords;

/// <summary>What the guild has to tell the player, and its refusals.</summary>
public sealed partial class GuildForm
{
    /// <summary>Shows the next of the messages that came with the entrance; each leads on to the one after it.</summary>
    public static void CheckPopupMsgs()
    {
        if (Me.CachedGuildEnterance is not { PopupMsgs.Count: > 0 } entrance) return;
        var (key, value) = (entrance.PopupMsgs[0], ForeignText.Line(entrance.PopupParams?.FirstOrDefault()));
        entrance.PopupMsgs.RemoveAt(0);
        if (entrance.PopupParams is { Count: > 0 }) entrance.PopupParams.RemoveAt(0);
        switch (key)
        {
            case nameof(UI_MESSAGE.GuildAttendenceCheck):
                break;
            case nameof(UI_MESSAGE.GuildPopupExileExplain):
            case nameof(UI_MESSAGE.GuildPopupDelegateExplain):
            case nameof(UI_MESSAGE.GuildPopupViceDelegateExplain):
                Say(Text(Enum.Parse<UI_MESSAGE>(key), value), CheckPopupMsgs);
                break;
            case nameof(UI_MESSAGE.GuildOrin1Guide):
                SimpleToastPopup.CreateSimpleToastPopup(
                    Text(UI_MESSAGE.GuildOrin1Guide, UIHelper.GetMyNationalAthleteName(), value), CheckPopupMsgs);
                break;
            default:
                CheckPopupMsgs();
                break;
        }
    }

    public static void ShowErrorPopup(Orin2Exception refusal, Action? ok = null) => SayError(refusal.ErrorCode, ok);
}
