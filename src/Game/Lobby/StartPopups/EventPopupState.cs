using System.Text.Json;

namespace Game.Lobby;

/// <summary>The last step: once after the start of the program, the offer that the server names.</summary>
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
        if (LobbyPopupController.HaveAlreadyDone || !Offers.Any(FormCatalogue.Has)) End();
        else AuthRpcHelper.GetLobbyEventControl(OnReply);
    }

    private void OnReply(string? control, Exception? failure)
    {
        if (failure is not (null or Orin2Exception)) RpcExceptionHandling.ShowCommonPopup(failure);
        if (OfferIn(control) is { } offer && LobbyPopupController.MainForm) Show(offer, End);
        else End();
    }
}
