/*
 * Opens small dialogs and forms that need little or no data, one to a sheet. The DialogSheet ones
 * create their dialog in Ask, through Made or the dialog's own static method; the ScreenSheet ones
 * return the root's loading steps from Open and fill the form in a callback where it needs
 * content. Settling is overridden where the picture depends on how far an animation has run.
 */
namespace Journeys;

public sealed class LevelUpSheet : ScreenSheet<LevelUpPopup>
{
    protected override float Settling => 0.7f;

    /// <summary>
    /// Shown is read only when the callback runs, not when Open is called, so the popup need not
    /// exist yet at this point.
    /// </summary>
    public override IEnumerator Open() =>
        Root.AsyncShowFormType(EFormType.LevelUpPopup, () => Shown.LevelupInfo(BodyType.Normal, 1, null));
}

public sealed class ContentsOpenedSheet : ScreenSheet<ContentsEventPopup>
{
    public override IEnumerator Open() => Root.AsyncShowFormType(EFormType.ContentsEventPopup, () => Shown.Init("Icon_Guild"));
}

public sealed class AgeLimitSheet : DialogSheet<CommonNotice>
{
    public override bool BackLeaves => false;

    protected override void Ask() => Made().AgeLimitPopupSetting(null);
}

public sealed class HandbookSheet : DialogSheet<HelpPopup>
{
    protected override void Ask() => HelpPopup.GoToHelpPopup(GuideCode.Outfit);
}

public sealed class HotTimeSheet : DialogSheet<HotTimePopup>
{
    public override bool IsOnline => true;

    protected override void Ask() => HotTimePopup.CreateHotTimePopup();
}

public sealed class ReviewSheet : DialogSheet<ReviewPopup>
{
    protected override void Ask() => Made();
}

public sealed class SurveySheet : DialogSheet<ServeyPopup>
{
    protected override void Ask() => Made();
}

public sealed class CreditsSheet : DialogSheet<CreditPopup>
{
    protected override void Ask() => Made();
}

/// <summary>The longest thing that anybody says about a quest.</summary>
public sealed class QuestSpeechSheet : DialogSheet<Tutorial_Popup_Dialogue>
{
    protected override float Settling => 10;

    /// <summary>
    /// Compares the translated texts, not their keys, so another language may pick another row; of
    /// equally long texts the first wins.
    /// </summary>
    protected override void Ask() =>
        Tutorial_Popup_Dialogue.CreateTutorialPopupDialogue(
            [l_QuestDialog.List.MaxBy(row => LocalSwitch.GetQuestDialog(row.Text).Length)!], null);
}

public sealed class IntroSheet : ScreenSheet<IntroForm>
{
    protected override float Settling => 3;

    /// <summary>
    /// No iterator: the player is selected as soon as Open is called, before the first step of the
    /// returned loading runs.
    /// </summary>
    public override IEnumerator Open()
    {
        MainSceneManager.SelectPlayerIndex = Cache.Me.SelectedPlayer!.PlayerId;
        return Root.AsyncShowFormType(EFormType.IntroForm, null);
    }
}

/// <summary>Without an address, so that no browser opens.</summary>
public sealed class OperatorPageSheet : DialogSheet<ContractCanclePopup>
{
    protected override void Ask() => Made().ShowWebView("");
}
