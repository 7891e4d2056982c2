/*
 * Builds one sentence from the player's country and the weapon bits of the selected player.
 * CreateNationalAthletePopup opens the popup and hands it the callback, which is held until
 * OnClose runs it.
 */
namespace Game.Lobby;

/// <summary>Tells the player that he rides for his nation, and with which weapons.</summary>
public sealed class Popup_NationalAthletePopup : BaseDialog
{
    /// <summary>By the bits of <see cref="vt_Player.NationalAthlete"/>.</summary>
    private static readonly UI_MESSAGE[] Categories =
    [
        UI_MESSAGE.RankingAllWeapons, UI_MESSAGE.ShortBow, UI_MESSAGE.CompositeBow, UI_MESSAGE.LongBow, UI_MESSAGE.Crossbow,
        UI_MESSAGE.RepeatCrossbow, UI_MESSAGE.HandCrossbow,
    ];

    public Picture Texture_nationFlag;
    public Label Label_Message;

    private Action? _closecallback;

    public override EPopUpType Type => EPopUpType.Popup_NationalAthletePopup;

    public static void CreateNationalAthletePopup(Action? closed) =>
        UIManager.BaseScene!.ShowPopUpType<Popup_NationalAthletePopup>(EPopUpType.Popup_NationalAthletePopup).OrNull()
            ?.InitNationalAthletePopup(closed);

    /// <summary>
    /// Needs a selected player. A country without a row in l_NationalFlag gives an empty nation
    /// name, and the sentence is still shown.
    /// </summary>
    public void InitNationalAthletePopup(Action? closed)
    {
        _closecallback = closed;
        UIManager.I.GetMyPictureAndNationFlag(null, Texture_nationFlag);
        var nation = l_NationalFlag.List.Find(row => row.IsoCode == OptionInfo.I.Country)?.Name ?? "";
        var bits = Cache.Me.SelectedPlayer!.NationalAthlete;
        // The index in Categories is the number of the bit: a value of 5 (binary 101) picks
        // entries 0 and 2, RankingAllWeapons and CompositeBow. Reordering the array would name the
        // wrong weapons.
        var categories = Categories.Where((_, bit) => (bits >> bit & 1) == 1).Select(id => UIHelper.GetLocalSwitchUI(id));
        Label_Message.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RankingRidesFor, nation, string.Join(", ", categories));
    }

    public override void OnClose()
    {
        RunOnce(ref _closecallback);
        base.OnClose();
    }
}
