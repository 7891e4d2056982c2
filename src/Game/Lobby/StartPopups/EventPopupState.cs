using System.Text.Json;

namespace Game.Lobby;

/// <summary>The last step: once after the start of the program, the offer that the server names; later, the gifts.</summary>
public sealed class EventPopupState(LobbyPopupController controller) : LobbyPopupState(controller)
{
    /// <summary>The server may open no other dialog.</summary>
    private static readonly EPopUpType[] Offers = [EPopUpType.GiftBagPopup, EPopUpType.SuperBoxPopup];

    protected override LobbyPopupController.eLobbyPopup? Next => null;

    /// <summary>None for an answer that is unreadable or names no offer.</summary>
    public static EPopUpType? OfferIn(string? control)
    {
        try
        {
            using var answer = JsonDocument.Parse(control ?? "");
            if (answer.RootElement.ValueKind != JsonValueKind.Object || !answer.RootElement.TryGetProperty("showPopup", out var name))
                return null;
            return Offers.Cast<EPopUpType?>().FirstOrDefault(offer => $"{offer}" == $"{name}");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public override void Run()
    {
        var isTaught = !TutorialManager.I.IsPlaying && TutorialManager.I.CheckTutorial(TutorialCode.ArenaBox);
        if (!LobbyPopupController.HaveAlreadyDone && !NetworkNevlinController.IsOffline && isTaught)
        {
            AuthRpcHelper.GetLobbyEventControl(OnReply);
            return;
        }
        OfferGiftsAfterFirstDuel();
        End();
    }

    /// <summary>Only riders above a certain level have their duels of the day counted.</summary>
    private static void OfferGiftsAfterFirstDuel()
    {
        if (!EventPopupBase.CanOpenPopup(EPopUpType.GiftBagPopup) || Preferences.Number(AchievementUtil.DayArenaCountKey) != 1) return;
        Preferences.Set(AchievementUtil.DayArenaCountKey, 2);
        EventModulePopup.Offer(EventModulePopup.EventTypeEnum.GiftBag);
    }

    private void OnReply(string? control, Exception? failure)
    {
        if (failure is not (null or Orin2Exception)) RpcExceptionHandling.ShowCommonPopup(failure);
        if (!TutorialManager.I.IsPlaying && OfferIn(control) is { } offer && Offers.Any(EventPopupBase.CanOpenPopup))
            EventPopupBase.CreatePopup(offer, End, End);
        else End();
    }
}
