namespace Journeys;

/// <summary>What a player reads who is shut out.</summary>
public sealed class BanSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        UserBan.showBanPopUp(new() { AccountId = 100482, PlayerName = "Maren", Reason = "Insults in the chat", RemainTime = 72 * 3600 });
        yield return Wait.Seconds(0.5f);
    }
}
