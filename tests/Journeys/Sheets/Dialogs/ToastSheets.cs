/*
 * Shows the messages that appear over the lobby and leave without an answer, and a long tip beside
 * them. The toasts share ToastSheet, which keeps Back from being tested on them; the tip comes
 * from the pool and is placed by hand in ShowInLobby.
 */
namespace Journeys;

/// <summary>It goes by itself, and Back is for what lies below it.</summary>
public abstract class ToastSheet<T> : DialogSheet<T> where T : BaseDialog
{
    public override bool BackLeaves => false;
}

public sealed class ToastTextSheet : ToastSheet<SimpleToastPopup>
{
    protected override void Ask() => SimpleToastPopup.CreateSimpleToastPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.NeedsServerHint));
}

public sealed class ToastItemsSheet : ToastSheet<ToastPopup>
{
    protected override void Ask() => Made().Initialize([Item(2, 1500)], [Item(512, 3)], null);
}

/// <summary>The second reward has come, the first is leaving.</summary>
public sealed class ToastRewardsSheet : ToastSheet<ContinuousToastPopup>
{
    /// <summary>
    /// Picks the moment between two rewards, so it has to follow any change in the toast's timing.
    /// </summary>
    protected override float Settling => 1.55f;

    protected override void Ask() => ContinuousToastPopup.CreateContinuousToastPopup(RewardText.List("2#1500;21023#1;532#5"));
}

public sealed class LongTipSheet : LobbySheet
{
    protected override IEnumerator ShowInLobby()
    {
        var tip = SceneObjectAllocator.AllocatePool("TipsDialog", "commonui.assetbundle", Root.popupPanel)!.Require<TipsDialog>();
        // Tips 1 to 5 are joined into one text, to see how the box copes with great length.
        var tips = Enumerable.Range(1, 5).Select(id => LocalSwitch.GetLocalTipMessage(id).Text);
        tip.Init(string.Join("\n\n", tips), Root.popupPanel.Owner, new(200, -200));
        yield return Wait.RealSeconds(0.3f);
    }
}
