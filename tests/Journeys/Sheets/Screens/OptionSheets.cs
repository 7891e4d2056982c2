/*
 * Opens the options at one page and, where needed, presses something on it. A derived sheet gives
 * the page number and the tab type T; Open selects the page, finds the tab and passes it to
 * Change. The coupon sheet borrows a whole visit of the about page, and the language sheet asks
 * only for its dialog.
 */
namespace Journeys;

public abstract class OptionSheet<T>(int page) : ScreenSheet<OptionForm> where T : BaseTab
{
    public override Type[] Shows => [typeof(OptionForm), typeof(T)];

    public override IEnumerator Open()
    {
        ((OptionForm)Root.ShowFormType(EFormType.OptionForm, false)!).SelectTab(page);
        // Looked up after SelectTab, so page and T must belong together; otherwise there may be no
        // such tab to pass on.
        Change(Scenes.First<T>()!);
        yield break;
    }

    protected virtual void Change(T tab) { }
}

public sealed class OptionGameSheet() : OptionSheet<OptionGameTab>(0);

public sealed class OptionControlsSheet() : OptionSheet<OptionPlayTab>(1);

public sealed class OptionAccountSheet() : OptionSheet<OptionAccountTab>(2)
{
    public override bool IsOnline => true;
}

public sealed class OptionAboutSheet() : OptionSheet<OptionServiceTab>(3);

/// <summary>A lone player has pressed Coupon.</summary>
public sealed class OptionNoCouponsSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        // Visit is used instead of Open, so the page has settled before Coupon is pressed.
        yield return new OptionAboutSheet().Visit();
        Scenes.First<OptionServiceTab>()!.OnCoupon();
        yield return Wait.Seconds(0.5f);
    }
}

/// <summary>The account's page of an edition that links to providers.</summary>
public sealed class OptionLinksSheet() : OptionSheet<OptionAccountTab>(2)
{
    protected override void Change(OptionAccountTab tab) => tab.setDefaultButton();
}

public sealed class OptionGmSheet() : OptionSheet<OptionAccountTab>(2)
{
    protected override void Change(OptionAccountTab tab)
    {
        // Switched on before TestGM, so that the call already runs as in a developer build.
        DeveloperBuild.IsOn = true;
        tab.TestGM();
    }
}

public sealed class OptionLanguageSheet : DialogSheet<OptionLanguagePopup>
{
    protected override void Ask() => Made();
}
