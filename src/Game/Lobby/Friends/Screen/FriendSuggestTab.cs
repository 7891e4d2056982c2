/*
 * Asks the server for suggestions under the stored country setting, keeps the complete ones in
 * CandidateList and draws a row for each. The setting lives in the preferences alone, so the
 * toggle, the request and the next flip all read the same value.
 */
namespace Game.Lobby;

/// <summary>Riders whom the server suggests, from everywhere or only from the player's country.</summary>
public sealed class FriendSuggestTab : BaseTab
{
    private const string DomesticKey = "DomesticSearch";

    public UIDraggablePanel2 Suggestions;
    public Toggle Domestic;

    private List<FriendCandidate> CandidateList = [];

    private static bool IsDomestic => Preferences.Number(DomesticKey) != 0;

    public override void Show()
    {
        base.Show();
        UpdateData();
    }

    public override void UpdateData()
    {
        Domestic.Value = IsDomestic;
        FriendRpcHelper.GetFriendCandidateList(IsDomestic, this.Then<List<FriendCandidate>>(riders =>
        {
            CandidateList = FriendRow.Whole(riders);
            OnSuccessCandidate();
        }));
    }

    public void OnSuccessCandidate() => Suggestions.Fill<Friend_SuggestItem>(
        CandidateList.Count, (row, i) => row.Show(CandidateList[i], ((FriendForm)parentForm!).ApplyFriendCandidateClick));

    public void OnDomesticSearch()
    {
        // Must be stored before UpdateData, which reads it back for both the toggle and the
        // request.
        Preferences.Set(DomesticKey, IsDomestic ? 0 : 1);
        UpdateData();
    }

    /// <summary>He is asked: the server may have another one for his place.</summary>
    public void Strike(FriendCandidate asked)
    {
        // Takes him out at once, without waiting for the server; the rows read this list by index,
        // so it must shrink before Refill gets the new count.
        CandidateList.RemoveAll(rider => rider.Player.PlayerId == asked.Player.PlayerId);
        Suggestions.Refill(CandidateList.Count);
        UpdateData();
    }
}
